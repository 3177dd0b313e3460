/*
 * Fills one reward row with name, count and icon. The parts are looked up once, so a list can
 * reuse the row by calling SetData again. A subclass may pass another layout, but it must contain
 * the same three names.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>One reward in a list: its icon, name and count.</summary>
public class MiniItemViewBase : View
{
    private readonly TextView text;
    private readonly TextView possession;
    private readonly RewardIcon icon;

    public MiniItemViewBase() : this("mission/ui/UI_Mi_30001500_Item")
    {
    }

    public MiniItemViewBase(string path) : base(path)
    {
        text = Need<TextView>("Text_ItemName");
        possession = Need<TextView>("Text_ItemSheets");
        icon = Need<RewardIcon>("mtp");
    }

    public virtual void SetData(Item item)
    {
        text.SetText(item.GetName());
        possession.SetText(Util.NumberString(item.count));
        icon.Show(item);
    }
}
