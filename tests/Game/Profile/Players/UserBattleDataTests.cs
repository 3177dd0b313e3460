/*
 * Checks that the client books battle results, rankings and events as the server does. Fight
 * plants a finished battle at the server, reloads the user and lets UserData.FinishBattle collect
 * it, after which the tests read UserData, UserBattleData and BattleRankingData. The class is also
 * the analytics sink, so the events that the booking sends land in a list. The static caches
 * outlive a call, which is why the tests clear them before they compare with the server.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Master;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

public sealed class UserBattleDataTests : IDisposable, IAnalytics
{
    private readonly PlayerHost _host = new();
    private readonly List<string> _events = [];

    /// <summary>
    /// The host's field initializer has run by now, so the sign-up is over before events are
    /// recorded here.
    /// </summary>
    public UserBattleDataTests() => PlatformServices.Analytics = this;

    public void Dispose() => _host.Dispose();

    void IAnalytics.Track(string name, params (string Key, object Value)[] values) => _events.Add($"{name} {values[0].Value}");

    [Fact]
    public void Results_are_booked_as_the_server_does()
    {
        _host.Load();
        _host.Await(UserBattleData.Load);
        Fight(1, BattleKind.Ranked, true, 20, 25);
        Fight(4, BattleKind.Festival, true, 10, 6);
        Fight(4, BattleKind.Festival, false, 3);
        // From the festival before, collected in this one.
        Fight(26054, BattleKind.Festival, true, 10);

        // Ranked points add up to 20 + 25 = 45. The festival has 10 + 6 + 3 = 19 from two games,
        // and the loss resets the streak to 0 while the best stays 1. The late result of event
        // 26054 is left out of these totals, though it sends its own event below.
        Assert.Equal((45, 1), (UserData.GetRankPoint(), UserBattleData.Get(1).GetConsecutiveWin()));
        var festival = UserBattleData.GetFromKind(UserData.BATTLE_FESTA)!;
        var booked = (festival.GetPoint(), festival.GetGameCount(), festival.GetConsecutiveWin(), festival.GetMaxConsecutiveWin());
        Assert.Equal((19, 2, 0, 1), booked);
        Assert.Equal(["USER_RANK_UP E3", "BATTLE_RANK finish", "BATTLE_FES finish", "BATTLE_FES finish", "BATTLE_FES finish"], Told());
        _host.AssertInStep();

        UserBattleData.ClearCache();
        _host.Await(UserBattleData.Load);
        // Clearing the cache calls for a fresh lookup, while booked holds plain numbers and still
        // tells what the client had counted by itself.
        festival = UserBattleData.Get(4);
        Assert.Equal(booked, (festival.GetPoint(), festival.GetGameCount(), festival.GetConsecutiveWin(), festival.GetMaxConsecutiveWin()));
        Assert.Equal((45, 1), (UserData.GetRankPoint(), UserData.GetTotalMaxConsecutiveWin()));
    }

    [Fact]
    public void A_result_counts_even_when_its_event_has_left_the_catalogue()
    {
        _host.Load();
        _host.ChangePlayer(static scope => scope.Player.Result = new(4, BattleKind.Festival, true, [10, 0, 0], 2000000101, false));
        UserData.ClearCache();
        _host.Await(UserData.Load);
        using (var files = new MasterFiles { ["battle_schedule.json"] = "[]" })
        {
            // The load has to run inside the block, while the empty schedule stands in for the
            // real one.
            VSFestivalSchedule.Load(null);
        }

        var points = 0;
        _host.Await(done => UserData.FinishBattle((_, _, point, _, _, _, _, _, _) =>
        {
            points = point.Sum();
            done();
        }));
        Assert.Equal(10, points);
    }

    [Fact]
    public void Rankings_show_the_players_own_place()
    {
        _host.Load();
        Fight(5, BattleKind.Tournament, true, 10);
        _host.Await(done => BattleRankingData.Load([5], done));
        var ranking = BattleRankingData.Get(5);
        var place = ranking.GetSelfRanking(BattleRankingData.TYPE_ALL_SELF);
        Assert.InRange(place, 1, 100);
        // Places count from 1 and the list from 0.
        Assert.Equal("ユイ", ranking.GetRanking(BattleRankingData.TYPE_ALL)[place - 1].GetName());
        Assert.Equal((10, 1), (ranking.GetSelfRankingData(BattleRankingData.TYPE_ALL)!.GetPoint(), ranking.GetRanking(BattleRankingData.TYPE_ALL)[0].GetRanking()));
        Assert.Equal([place, ranking.GetSelfRanking(BattleRankingData.TYPE_RANK_SELF)], UserBattleData.Get(5).GetRanking());


        var places = UserBattleData.Get(5).GetRanking();
        // Planted values that differ from the real places show whether LoadPastTournament writes.
        // It leaves them alone at first, and a repeated call asks the server nothing. Three days
        // later it brings the real places back.
        UserBattleData.Get(5).SetRanking(900, 90);
        _host.Await(BattleRankingData.LoadPastTournament);
        Assert.Equal([900, 90], UserBattleData.Get(5).GetRanking());
        Assert.Empty(_host.RequestsDuring(() => _host.Await(BattleRankingData.LoadPastTournament)));
        _host.Sleep(TimeSpan.FromDays(3));
        _host.Await(UserData.GetLoginBonus);
        _host.Await(BattleRankingData.LoadPastTournament);
        Assert.Equal(places, UserBattleData.Get(5).GetRanking());
    }

    /// <summary>A battle that ended while the client was away.</summary>
    private void Fight(int @event, BattleKind kind, bool isWin, params int[] points)
    {
        // Points are padded with zeros to three entries, so 20 and 25 become 20, 25, 0, and more
        // than three would throw. The cache must go before the load, or the client might not see
        // the new result.
        _host.ChangePlayer(scope => scope.Player.Result = new(@event, kind, isWin, [.. points, .. new int[3 - points.Length]], 2000000101, false));
        UserData.ClearCache();
        _host.Await(UserData.Load);
        Assert.True(UserData.InBattleFinished());
        _host.Await(done => UserData.FinishBattle((type, won, point, _, _, _, rival, _, _) =>
        {
            Assert.Equal(((int)kind, isWin, points.Sum(), 2000000101), (type, won, point.Sum(), rival.GetUid()));
            done();
        }));
    }

    private IEnumerable<string> Told() => _events.Where(static line => !line.StartsWith("profile", StringComparison.Ordinal));
}
