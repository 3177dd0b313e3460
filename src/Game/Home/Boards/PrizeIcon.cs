using System.Diagnostics.CodeAnalysis;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>One bonus on a sheet. Its states: "Loop" to come, "On" and "On_Loop" stamped now, "Off" and "Off_Loop" taken.</summary>
public sealed class PrizeIcon : View
{
    private LoginBonusData item;

    public PrizeIcon(LoginBonusData row) : base("loginbonus/ui/UI_LB_00020000_BonusPrize") => SetItem(row);

    [MemberNotNull(nameof(item))]
    public void SetItem(LoginBonusData row)
    {
        item = row;
        Need<TextView>("TxtDay").SetText(row.isTimely ? $"{row.num}回目" : $"{row.num}日目");
        Need<RewardIcon>("Reward").Show(row.item);
        Need<TextView>("TxtCount").SetText($"×{Util.NumberString(row.item.count)}");
    }

    public int GetID() => item.id;

    public LoginBonusData GetItem() => item;
}
