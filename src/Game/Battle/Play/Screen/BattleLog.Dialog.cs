/*
 * Draws the battle log as a scrolling list in a dialog. BattleLog hands over its list through
 * SetList and calls NortifyDataSetChanged after a change; both pass on to the list view and then
 * scroll to the newest line. For a given position the list view picks a row type from the line's
 * class and side, and builds or refills a row of that type.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleLog
{
    /// <summary>Shows the lines with the newest in view, also those that come while it is open.</summary>
    private sealed class Dialog : CommonDialog
    {
        private readonly LogView logView;

        public Dialog() : base("battle/ui/Log/UI_BL_00001000_LogBoard") => logView = Need<LogView>("Scroll View");

        public void SetList(List<Log> list)
        {
            logView.SetList(list);
            // Has to follow the new data, since the end of the list moves with it.
            logView.SetScrollPosition(1, false);
        }

        public void NortifyDataSetChanged()
        {
            logView.NortifyDataSetChanged();
            logView.SetScrollPosition(1, false);
        }
    }

    private sealed class LogView(SceneObject obj) : ListView<Log>(obj)
    {
        private const int TYPE_SELF_HEADER = 0;
        private const int TYPE_ENEMY_HEADER = 1;
        private const int TYPE_SELF_ROW = 2;
        private const int TYPE_ENEMY_ROW = 3;
        private const float IndentOffset = 30;

        /// <summary>
        /// Indexed by the TYPE_ constants, so the order has to match them: TYPE_ENEMY_HEADER is 1
        /// and takes Border_Enemy.
        /// </summary>
        private static readonly string[] Rows =
        [
            "battle/ui/Log/UI_BL_00006000_Border_Player",
            "battle/ui/Log/UI_BL_00007000_Border_Enemy",
            "battle/ui/Log/UI_BL_00003000_Panel_Player",
            "battle/ui/Log/UI_BL_00004000_Panel_Enemy",
        ];

        public override int GetItemType(int position) => GetItem(position) switch
        {
            TurnLog turn => turn.isSelf ? TYPE_SELF_HEADER : TYPE_ENEMY_HEADER,
            var line => line.isSelf ? TYPE_SELF_ROW : TYPE_ENEMY_ROW,
        };

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A reused row keeps the panel it was built with, so this relies on the list to hand
            // back rows of the same item type.
            var row = convertView as ListItem ?? new(Rows[GetItemType(position)]);
            var line = GetItem(position);
            row.SetText(line.GetText());
            if (line is not TurnLog)
            {
                // An indent of 1 moves the panel to 30, any other to -30. Both are set because a
                // reused row may stand at either.
                row.SetOffsetX(line.indent == 1 ? IndentOffset : -IndentOffset);
                row.SetPicture(line.card, line.Icon);
            }

            return row;
        }
    }

    private sealed class ListItem(string path) : View(path)
    {
        public void SetText(string text) => Write("TextMessage", text);

        public void SetOffsetX(float x) => Need<View>("Img_Panel").SetPosX(x);

        public void SetPicture(Card? card, string icon)
        {
            var face = Need<CardIcon>("Face");
            // Face and blank exclude each other, and both are set because a reused row may still
            // show the wrong one.
            face.SetVisible(card is not null);
            var blank = Need<ImageView>("Blank");
            blank.SetVisible(card is null);
            blank.SetImageSource(icon);
            if (card is not null)
            {
                face.SetCard(card);
            }
        }
    }
}
