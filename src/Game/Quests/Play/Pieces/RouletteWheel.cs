using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The face of a roulette: 36 slots, coloured by the pocket that covers them, and an icon for each pocket.</summary>
public sealed class RouletteWheel : View
{
    public const int POCKET_NUM = RouletteData.POCKET_MAX;
    public const int POCKET_ANGLE = 360 / POCKET_NUM;
    public const int POCKET_MAT_NUM = 12;

    private readonly PocketView[] pocketView;
    private readonly List<ItemView> items = [];

    private RouletteData? roulette;

    public RouletteWheel(SceneObject obj) : base(obj)
    {
        pocketView = [.. Enumerable.Range(0, POCKET_NUM).Select(static slot => new PocketView(slot))];
        Array.ForEach(pocketView, AddView);
        // Upon the colours, below what the pockets hold.
        AddView(new View("board/roulette/Gloss"));
    }

    /// <summary>The pocket that lies under the pointer as the wheel stands now.</summary>
    public RouletteData.Pocket? PointedPocket =>
        pocketView[(int)MathF.Round((720 - GetRotationZ()) / POCKET_ANGLE) % POCKET_NUM].Pocket;

    /// <summary>The table itself says which pocket covers a slot, so that wheel and rules cannot disagree.</summary>
    public void SetRouletteData(RouletteData roulette)
    {
        if (this.roulette == roulette)
        {
            return;
        }

        this.roulette = roulette;
        items.ForEach(static item => item.Destroy());
        items.Clear();
        foreach (var (index, slots) in Enumerable.Range(0, POCKET_NUM).GroupBy(roulette.GetPocket).Index())
        {
            foreach (var slot in slots)
            {
                pocketView[slot].SetPocket(slots.Key, index % POCKET_MAT_NUM);
            }

            if (slots.Key is { } pocket)
            {
                var item = new ItemView(pocket, slots.Count());
                item.SetRotationZ((float)slots.Average() * POCKET_ANGLE);
                items.Add(item);
                AddView(item);
            }
        }
    }

    /// <summary>Lights up all slots of the pocket under the pointer.</summary>
    public void Flash(Action callback)
    {
        var hit = PointedPocket;
        foreach (var (index, slot) in pocketView.Where(slot => slot.Pocket == hit).Index())
        {
            slot.Flash(index == 0 ? callback : null);
        }
    }

    internal static (string? Icon, string Number) LookOf(RouletteData.Pocket pocket) => BoardItem.Of(pocket) is var (type, count)
        ? (BoardItem.GetIconPath(type), NumberOf(type, count))
        : ($"board/roulette/Textures/Icn_Cmn_00001{pocket.args[0] * 10:000}_Rlt_Number{pocket.args[0]:00}", "");

    /// <summary>A single box or opponent needs no number.</summary>
    private static string NumberOf(int type, int count) =>
        count > 1 || type is BoardItem.TYPE_GOLD or BoardItem.TYPE_ITEM or BoardItem.TYPE_HEAL ? Util.NumberString(count) : "";

    private sealed class PocketView : View
    {
        private readonly ImageView back;
        private readonly View flash;

        public PocketView(int slot) : base("board/roulette/Pocket")
        {
            SetName($"Pocket_{slot + 1:00}");
            SetRotationZ(slot * POCKET_ANGLE);
            back = Need<ImageView>("Image_Pocket");
            flash = Need<View>("Flash");
            flash.SetVisible(false);
        }

        public RouletteData.Pocket? Pocket { get; private set; }

        public void SetPocket(RouletteData.Pocket? pocket, int colorIdx)
        {
            Pocket = pocket;
            back.SetColor(Palette.Of(this, colorIdx));
        }

        public void Flash(Action? callback) => flash.PlayOnce(callback);
    }

    private sealed class ItemView : View
    {
        // A narrower pocket gets a smaller icon.
        private const float SlotsOfFullIcon = 3.4f;

        public ItemView(RouletteData.Pocket pocket, int slots) : base("board/roulette/RouletteItemView")
        {
            var (icon, number) = LookOf(pocket);
            var picture = Need<ImageView>("Icon");
            picture.SetImageSource(icon);
            picture.SetScale(Math.Min(1, slots / SlotsOfFullIcon));
            Write("TxtNumber", number);
            Need<View>("Edge").SetRotationZ(slots * POCKET_ANGLE / -2f);
        }
    }
}
