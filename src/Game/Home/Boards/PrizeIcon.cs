using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>One bonus on a sheet. Its states: "Loop" to come, "On" and "On_Loop" stamped now, "Off" and "Off_Loop" taken.</summary>
public sealed class PrizeIcon : View
{
    private LoginBonusData item = null!;

    public PrizeIcon() : this(Inflate("loginbonus/ui/UI_LB_00020000_BonusPrize"))
    {
    }

    public PrizeIcon(SceneObject obj) : base(obj)
    {
    }

    public void SetItem(LoginBonusData row)
    {
        item = row;
        Write("TxtDay", row.isTimely ? $"{row.num}回目" : $"{row.num}日目");
        Need<RewardIcon>("Reward").Show(row.item);
        Write("TxtCount", $"×{Util.NumberString(row.item.count)}");
    }

    public int GetID() => item.id;

    public LoginBonusData GetItem() => item;
}
