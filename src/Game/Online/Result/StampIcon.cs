using System.Diagnostics.CodeAnalysis;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>One step of a stamp rally. Its states: "Loop" to come, "On" and "On_Loop" stamped now, "Off" and "Off_Loop" taken.</summary>
public sealed class StampIcon : View
{
    private Item item;

    public StampIcon(Item item) : base("loginbonus/ui/UI_LB_00020000_BonusPrize") => SetItem(item);

    [MemberNotNull(nameof(item))]
    public void SetItem(Item item)
    {
        this.item = item;
        Need<RewardIcon>("Reward").Show(item);
        Write("TxtCount", $"×{Util.NumberString(item.count)}");
    }

    public int GetID() => item.GetId();

    public Item GetItem() => item;
}
