/*
 * Lists the past tournaments in which the player has fought. After loading, RecordIn turns the
 * player's own ranking rows into battle records, so that the same list view can show them as for
 * running events.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>How the player did in the tournaments that are over.</summary>
public sealed class SceneTournamentResults : HomeSceneBase
{
    private BattleListView listView = null!;

    protected override void onCreate()
    {
        base.onCreate();
        listView = Need<BattleListView>("Scroll View");
        listView.SetOnItemRankingClickListener((_, _, position) =>
            StartScene("scene/Ranking", BattleListView.MakeRankingIntent(listView.GetItem(position)), 0));
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/RankMatch", null, 0));
        SetBgm("bgm_op_02");
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("過去の大会");
        BattleRankingData.LoadPastTournament(ShowRecords);
    }

    /// <summary>Rankings know only the number of battles, which the record holds as wins.</summary>
    private static UserBattleData? RecordIn(VSFestivalSchedule tournament)
    {
        var ranking = BattleRankingData.Get(tournament.id);
        var overall = ranking.GetSelfRankingData(BattleRankingData.TYPE_ALL_SELF);
        var inClass = ranking.GetSelfRankingData(BattleRankingData.TYPE_RANK_SELF);
        // Battles, streak and points come from the class row if there is one, else from the
        // overall row; a missing place becomes 0. A row with 12 battles is stored as 12 wins and
        // no losses, while no row or no battles gives null.
        return (inClass ?? overall) is { } row && row.GetGameCount() > 0
            ? new(tournament.id, row.GetGameCount(), lose: 0, consecutiveWin: 0, row.GetMaxConsecutiveWin(), row.GetPoint(),
                overall?.GetRanking() ?? 0, inClass?.GetRanking() ?? 0)
            : null;
    }

    private void ShowRecords()
    {
        if (scene.IsLoaded)
        {
            // OfType drops the nulls, so the note for an empty list also appears when there were
            // tournaments but the player fought in none.
            listView.SetList([.. BattleRankingData.GetPastTournaments().Select(RecordIn).OfType<UserBattleData>()]);
            Need<View>("Empty").SetVisible(listView.ItemCount() == 0);
        }
    }
}
