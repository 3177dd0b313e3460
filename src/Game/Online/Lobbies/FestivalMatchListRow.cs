using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>The record in a festival, whose gauge leads to the next stamp of its rally.</summary>
public sealed class FestivalMatchListRow() : RankMatchListRow(Inflate("playerbattle/ui/UI_PB_00042000_BattleFestivalBanner"))
{
    public override void SetData(UserBattleData data)
    {
        base.SetData(data);
        SetProgress(data.GetPrevBonusPoint(), data.GetPoint(), data.GetNextBonusPoint());
        var btnStamp = Need<ButtonView>("Btn_StampRallyCheck");
        btnStamp.SetEnabled(data.GetBonus() is not null);
        btnStamp.SetOnClickListener(_ => DialogController.CreateDialog<StampRallyBoard>().Show(data.GetSchedule()!, data.GetPoint(), 0, null));
    }
}
