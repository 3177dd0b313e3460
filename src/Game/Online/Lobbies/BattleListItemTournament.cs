using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>The record in a tournament, with the player's places and the way to its ranking and its rewards.</summary>
public sealed class BattleListItemTournament() : BattleListItem(Inflate("playerbattle/ui/UI_PB_00044000_LeagueByakko"))
{
    public override void SetData(UserBattleData data)
    {
        base.SetData(data);
        TournamentPlaces.Show(this, data);
        Write("Text_TotalGameValue", Util.NumberString(data.GetGameCount()));
        Write("Text_StaminaValue", $"{RankData.GetData(UserData.GetRankPoint()).stamina}");
        Need<ButtonView>("Btn_Receive").SetOnClickListener(_ => WebDialog.ShowPage(data.GetRewardUrl(), "報酬確認"));
    }

    public override void SetOnRankingClickListener(OnClick? listener) => Need<ButtonView>("Btn_Ranking").SetOnClickListener(listener);
}
