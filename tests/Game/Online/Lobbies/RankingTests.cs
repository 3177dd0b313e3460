/*
 * Checks the screens for past tournaments and for rankings, with and without records of the
 * player's own. Fight puts those records in before the client opens a screen, and the texts shown
 * are compared with its numbers. Past and Running are keys into the player's events as well as the
 * ids by which the rankings are asked for. The ranking data stays loaded in the client, which one
 * test relies on to change it and another to count requests.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Server.Accounts;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class RankingTests
{
    private const int Running = 5;
    private const int Past = 6;

    [Fact]
    public void A_past_tournament_shows_the_own_record_and_leads_to_its_ranking()
    {
        using var host = PlayerHost.At("scene/TournamentResults", prepare: Fight);
        host.Advance(0.5f);
        host.Moment("past-tournaments");
        // 7 wins and 4 losses make 11 battles; the 61 points are shown as they are.
        Assert.Equal(("11", "61"), (host.Text("Text_TotalGameValue"), host.Text("Text_TotalPointValue")));
        // Fight also enters a record for the running event, yet just one button may appear: that
        // event is not past.
        Assert.Single(ScreenObjects.Named("Btn_Ranking"));
        Assert.False(host.IsUsable("Btn_BattleStart"));
        // Kept to be found again in the ranking, where the player's own row must show the same
        // place.
        var place = host.Text("Text_Place01_Value");

        host.Tap("ランキング");
        host.WaitForScreen("Ranking");
        host.Advance(0.5f);
        host.Moment("ranking-around");
        Assert.True(host.Shows(place) && host.CanTouch("あなた"));
        host.Tap("上位・総合");
        host.Moment("ranking-best");
        Assert.Equal("1", host.Text("Text_Place01_Value"));
        host.Tap("Btn_EntryFav");
        host.Answer("リスペクトしました", "閉じる");
        Assert.Equal(1, FollowerDataList.Count);

        // Going back must show the results without asking the server for the rankings a second
        // time.
        Assert.DoesNotContain(
            host.RequestsDuring(() =>
            {
                host.Advance(0.5f);
                host.Press(Key.Escape);
                host.WaitForScreen("TournamentResults");
            }),
            static request => request.Contains("battle_ranking"));
    }

    [Fact]
    public void A_record_that_is_ranked_in_its_class_alone_has_no_overall_place()
    {
        using var host = new PlayerHost(Career.MidGame, Fight);
        host.Await(BattleRankingData.LoadPastTournament);
        var ranking = BattleRankingData.Get(Past);
        // Emptied in the loaded data before the screen opens. The place within the class is left
        // alone, so a dash for the overall place must not take the other values with it.
        ranking.GetRanking(BattleRankingData.TYPE_ALL_SELF).Clear();

        host.Open("scene/TournamentResults");
        Assert.Equal(
            ("-", $"{ranking.GetSelfRanking(BattleRankingData.TYPE_RANK_SELF)}", "11"),
            (host.Text("Text_Place01_Value"), host.Text("Text_Place02_Value"), host.Text("Text_TotalGameValue")));
    }

    [Fact]
    public void Who_has_not_fought_finds_no_record_and_no_place_but_the_best()
    {
        using var host = PlayerHost.At("scene/TournamentResults");
        host.WaitFor("記録はまだありません");
        host.Advance(0.5f);
        host.Moment("past-tournaments-none");

        // No record was prepared for the running event either, so the own part stays empty while
        // the list of the best still begins with place 1.
        host.Open("scene/Ranking", new SceneBase.Intent().Set("kind", Running).Set("btlId", Running));
        host.WaitFor("順位はまだありません");
        host.Advance(0.5f);
        host.Moment("ranking-none");
        Assert.False(host.Sees("ランク内"));
        host.Tap("上位");
        Assert.Equal("1", host.Text("Text_Place01_Value"));
    }

    [Fact]
    public void Rankings_survive_the_random_tapper()
    {
        using var host = PlayerHost.At("scene/TournamentResults", prepare: Fight);
        new RandomTapper(host, 1) { Reopen = () => host.Open("scene/TournamentResults"), Screens = ["TournamentResults", "Ranking"] }.Run(100);
    }

    private static void Fight(IPlayerScope scope)
    {
        scope.Player.Events[Past] = new() { Win = 7, Lose = 4, Point = 61, BestStreak = 6 };
        scope.Player.Events[Running] = new() { Win = 1, Point = 10 };
    }
}
