/*
 * Supplies the small cells that a deck banner creates anew whenever it is filled: one type pairs a
 * race's icon and name with an optional count, the other carries the number of empty slots.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

public partial class DeckListRow
{
    /// <summary>The emblem and name of a race, with the number of its cards or without.</summary>
    public sealed class RaceAtbView(SceneObject obj) : View(obj)
    {
        public RaceAtbView() : this(Inflate("deck/ui/DeckEdit_Common/UI_DE_10007000_AtbSheets"))
        {
        }

        public void SetData(int race, int num, string label) => Show(race, label, $"{num}");

        public void SetData(int race, string label) => Show(race, label, "");

        /// <summary>
        /// Races 0 and 5 share one emblem. A race without an entry, such as 8, gives null, and Show
        /// then leaves the picture as it is while still writing name and count.
        /// </summary>
        private static string? IconOf(int race) => race switch
        {
            0 or 5 => "UI_Cmn_30010000_Atb_None",
            1 => "UI_Cmn_30010100_Atb_God",
            2 => "UI_Cmn_30010200_Atb_Devil",
            3 => "UI_Cmn_30010300_Atb_Fantasy",
            4 => "UI_Cmn_30010400_Atb_Hero",
            6 => "UI_Cmn_30010500_Atb_Immortal",
            7 => "UI_Cmn_30010600_Atb_G",
            16 => "UI_Cmn_30010700_Atb_V",
            _ => null,
        };

        private void Show(int race, string label, string count)
        {
            if (IconOf(race) is { } icon)
            {
                Need<ImageView>("Img_Icon").SetImageSource("home_common/ui/Frame/Textures/" + icon);
            }

            Write("Text_Name", label);
            // Written even when the count is "", so that no earlier text stays beside the name.
            Write("Text_Sheets", count);
        }
    }

    /// <summary>The number of a deck's empty slots.</summary>
    public sealed class RaceNoneView() : View("deck/ui/DeckEdit_Common/UI_DE_10007100_NoneSheets")
    {
        public void SetData(int num) => Write("Text_Sheets", $"{num}");

        /// <summary>Shows the mark without a number.</summary>
        public void SetData() => Write("Text_Sheets", "");
    }
}
