/*
 * Follows battles from entry through their result to rankings, tournaments and replays, against a
 * running server. Most tests don't fight: they put an open battle into the player's state and end
 * it at once through FightAsync, or add a finished replay through AddReplayAsync. The client then
 * collects the result with battle_complete, and the test reads it back through other calls. Jumps
 * of the clock and restarts show what outlives a tournament's end or the server itself.
 */
using Microsoft.Data.Sqlite;
using Quorvel.Server.Accounts;
using Quorvel.Server.Battles;
using Quorvel.Server.Master;

namespace Quorvel.ServerTests.Battles;

public class BattleTests
{
    [Fact]
    public async Task A_festival_win_brings_points_lottery_and_stamps()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await FightAsync(server, client, 4, BattleKind.Festival, isWin: true);
        var open = (await client.GetAsync("player_get"))["state"];
        // State 4 means that the battle has ended but its result has not been collected yet;
        // battle_complete below collects it.
        Assert.Equal((4, 4), (open["state"].AsInt, open["detail"]["kind"].AsInt));

        var result = await client.PostAsync("battle_complete");

        // The rival is three ranks above: 10 points and 6 more.
        Assert.Equal("[ 10, 6, 0 ]", result["point"].ToString());
        Assert.Equal((3, 11, 2000000101), (
            result["lottery"][0]["id"].AsInt, result["bonus"][0]["count"].AsInt, result["rival"]["id"].AsInt));
        Assert.Equal(6, result["rank_all"].AsInt);
        // The 11 from the bonus are already in the balance: 5000 + 11.
        Assert.Equal(5011, (await client.GetAsync("player_get"))["gold"].AsInt);
        // A result can be collected only once. Otherwise a client could book the same win again.
        Assert.Equal(62, await client.RefusedAsync("battle_complete", "{}"));

        var status = (await client.GetAsync("battle_schedule_status"))["statuses"].Childs.Single(status => status["id"].AsInt == 4);
        // The schedule counts both parts of the points, 10 + 6.
        Assert.Equal((1, 16), (status["win"].AsInt, status["point"].AsInt));
    }

    /// <summary>
    /// The steps are 10 and 30, then every 50 from the last one: 80, 130 and so on, each with the
    /// last step's item. The lower bound is excluded and the upper one included, so a stamp reached
    /// exactly at 80 is given once and not again by the next call, which starts from 80.
    /// </summary>
    [Fact]
    public void Stamps_come_again_at_each_interval_beyond_the_last_step()
    {
        var rally = new StampRally([(10, new Item(1, 1)), (30, new Item(2, 1))], 50);

        Assert.Equal([1, 2, 2, 2], rally.Between(0, 130).Select(item => item.Id));
        Assert.Equal([2], rally.Between(79, 80).Select(item => item.Id));
        Assert.Empty(rally.Between(80, 129));
    }

    [Fact]
    public async Task Ranked_results_are_booked_in_the_profile_and_in_the_ranking()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await FightAsync(server, client, 1, BattleKind.Ranked, isWin: true);
        await client.PostAsync("battle_complete");

        var profile = await client.GetAsync("player_get");
        // The rival is three ranks above, so a ranked win brings 20 points and 5 for each rank:
        // 35.
        Assert.Equal((35, 1, 1), (profile["point"].AsInt, profile["win"].AsInt, profile["win_max"].AsInt));
        var own = (await client.GetAsync("battle_ranking?ids=1"))["ranking"].Childs
            .Where(row => row["rival"]["id"].AsInt == profile["id"].AsInt)
            .Select(row => $"{row["type"].Value} {row["rank"].Value} {row["number"].Value}");
        // Rank 0 marks the ranking of all players, and a higher one that of a class. Each holds
        // the player twice, among the neighbours in the list ("current") and among the best
        // ("all"), with the same number in both.
        Assert.Equal(["current 0 4", "all 0 4", "current 1 1", "all 1 1"], own);
        Assert.Equal(0, (await client.GetAsync("battle_ranking?ids="))["ranking"].Count);
    }

    /// <summary>
    /// The points choose the class, points / 100 with 3 as the highest: 0 gives class 0, 100 gives
    /// class 1, and 999 is cut from 9 to 3.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    [InlineData(999)]
    public async Task A_long_ranking_numbers_players_and_neighbours_as_one_list(int points)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var id = (await client.GetAsync("player_get"))["id"].AsInt;
        List<(int Id, int Point)> all = [];
        await server.ChangeAsync(call =>
        {
            call.FindPlayer(id)!.Player.Ranked.Book(isWin: true, points);
            for (var i = 0; i < 200; i++)
            {
                // Gives 0, 50 and so on up to 300, then starts again. The 200 players share seven
                // values, so ties are frequent and the order by id within them is tested too.
                call.Records.Players.Add(new Player { Id = 1000 + i, Name = "客", Character = 1, Ranked = { Win = 1, Point = i * 50 % 350 } });
            }

            // The expected order is computed from the same records the server holds, players and
            // computer neighbours together, as they are numbered in one list.
            all.AddRange(call.Records.Players.All().Select(player => (player.Id, player.Ranked.Point)));
            all.AddRange(call.Master.Neighbours.All.Select(neighbour => (neighbour.Profile.Id, neighbour.Profile.Ranked.Point)));
        });

        var rows = (await client.GetAsync("battle_ranking?ids=1"))["ranking"].Childs;

        foreach (var isByClass in (bool[])[false, true])
        {
            // The player is let in by id as well, because with 999 points the plain division gives
            // 9, which does not equal the capped class 3.
            var order = all.Where(one => !isByClass || one.Point / 100 == Math.Min(points / 100, 3) || one.Id == id)
                .OrderByDescending(one => one.Point).ThenBy(one => one.Id).Select((one, i) => (Number: i + 1, one.Id)).ToList();
            var own = order.Single(one => one.Id == id).Number;
            // First come up to five rows on either side of the player, then the best hundred. A
            // player may stand in both, so the rows are compared with repeats and in this order.
            Assert.Equal(
                order.Where(one => Math.Abs(one.Number - own) <= 5).Concat(order.Take(100)),
                rows.Where(row => row["rank"].AsInt > 0 == isByClass).Select(row => (row["number"].AsInt, row["rival"]["id"].AsInt)));
        }
    }

    [Fact]
    public async Task A_file_of_the_first_version_gets_its_rankings()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync("古参");
        await server.ChangeAsync(client, scope => scope.Player.Ranked.Book(isWin: true, 999));

        // Runs while the server is down. Dropping the table and setting the version back to 1
        // makes the file look like one from before rankings were stored, so the next start has to
        // build them from the players.
        await server.RestartAsync(meanwhile: () =>
        {
            // Without pooling, disposing the connection really closes the file, so no handle is
            // left over when the server opens it again.
            using var file = new SqliteConnection($"Data Source={Path.Combine(server.DataFolder, "server.db")};Pooling=False");
            using var command = new SqliteCommand("drop table standing; pragma user_version = 1", file);
            file.Open();
            command.ExecuteNonQuery();
        });

        await client.SignInAsync();
        // With 999 points the player leads the list, so the first row must be theirs.
        Assert.Equal("古参", (await client.GetAsync("battle_ranking?ids=1"))["ranking"][0]["rival"]["name"].Value);
    }

    [Fact]
    public async Task The_final_place_in_a_tournament_is_told_until_it_has_arrived()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await FightAsync(server, client, 6, BattleKind.Cup, isWin: true);
        await client.PostAsync("battle_complete");
        // Nothing is told while the tournament still runs.
        Assert.Equal(0, (await client.PostAsync("login"))["ranking"].Count);

        // Goes past the end of the tournament and also past the life of the sign-in, hence the new
        // sign-ins from here on.
        server.Clock.Advance(TimeSpan.FromDays(2));

        // The first reply is lost with the game's end.
        foreach (var _ in (int[])[1, 2])
        {
            await client.SignInAsync();
            await client.GetAsync("player_get");
            Assert.Equal("{\"id\":6, \"rank_all\":6, \"rank\":3}", (await client.PostAsync("login"))["ranking"][0].ToString());
        }

        // A further call under the same sign-in shows that the login reply has arrived. In the
        // loop a new sign-in came between, so the call there proved nothing and the place was told
        // again.
        await client.GetAsync("player_get");
        await client.SignInAsync();
        Assert.Equal(0, (await client.PostAsync("login"))["ranking"].Count);
    }

    [Fact]
    public async Task A_finished_tournament_keeps_the_class_in_which_the_player_has_fought()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await FightAsync(server, client, 6, BattleKind.Cup, isWin: true);
        await client.PostAsync("battle_complete");
        server.Clock.Advance(TimeSpan.FromDays(2));
        await client.SignInAsync();
        // Taken after the end, so from here on the tournament's ranking must not change any more.
        var before = await RankingAsync();

        // At 99 points any ranked win passes 100 and lifts the player into the next class. A
        // ranking that looked up the present class would then list the player elsewhere.
        await server.ChangeAsync(client, scope => scope.Player.Ranked.Point = 99);
        await FightAsync(server, client, 1, BattleKind.Ranked, isWin: true);
        await client.PostAsync("battle_complete");

        Assert.Equal(before, await RankingAsync());

        async Task<string[]> RankingAsync() =>
            [.. (await client.GetAsync("battle_ranking?ids=6"))["ranking"].Childs.Select(row => $"{row["type"].Value} {row["rank"]} {row["number"]} {row["rival"]["id"]}")];
    }

    [Fact]
    public async Task A_battle_without_end_is_forgotten_with_the_server()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await server.ChangeAsync(client, scope => scope.Player.Battle = new OpenBattle(1, BattleKind.Ranked, "http://old", false));
        // State 3 is a battle still being fought, unlike state 4, where the result waits.
        Assert.Equal(3, (await client.GetAsync("player_get"))["state"]["state"].AsInt);

        await server.RestartAsync();
        await client.SignInAsync();

        Assert.Equal(0, (await client.GetAsync("player_get"))["state"]["state"].AsInt);
    }

    /// <summary>
    /// Deck 2 holds a single card and so can be saved but not played. Deck 1 is complete, so the
    /// second case fails for its kind, and the third asks for a room that nobody has opened.
    /// </summary>
    [Theory]
    [InlineData("""{"kind":1, "deck_id":2}""", 62)]
    [InlineData("""{"kind":7, "deck_id":1}""", 62)]
    [InlineData("""{"kind":3, "room_id":1}""", 231)]
    public async Task A_battle_needs_a_complete_deck_or_a_room(string body, int code)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("deck_set", """{"id":2, "name":"半分", "card":[200101]}""");

        Assert.Equal(code, await client.RefusedAsync("battle_enter", body));
    }

    [Fact]
    public async Task An_event_may_be_closed_to_high_ranks()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // The same call succeeds with the points of a new player, so the refusal below can come
        // only from the 200 points.
        await client.PostAsync("battle_enter", """{"kind":5, "deck_id":1}""");

        await server.ChangeAsync(client, scope => scope.Player.Ranked.Point = 200);

        Assert.Equal(221, await client.RefusedAsync("battle_enter", """{"kind":5, "deck_id":1}"""));
    }

    [Fact]
    public async Task A_closed_replay_is_hidden_from_others()
    {
        await using var server = await TestServer.StartAsync();
        var (client, other) = (await server.SignUpAsync(), await server.SignUpAsync());
        var id = await AddReplayAsync(server, client);
        var detail = await other.GetAsync($"battle_detail?id={id}");
        Assert.Equal((77, 62, "put"), (
            detail["seed"].AsInt, detail["players"][0]["deck"]["card"].Count, detail["log"][0]["data"]["act"].Value));
        // The second look by the same player must not count again: view_count stays at 1.
        await other.GetAsync($"battle_detail?id={id}");
        Assert.Equal(1, (await other.GetAsync("battle_list?kind=1"))[0]["view_count"].AsInt);

        var close = $$"""{"id":{{id}}}""";
        // Only the owner may close a replay. Others get the same code as for one that doesn't
        // exist.
        Assert.Equal(241, await other.RefusedAsync("battle_close", close));
        await client.PostAsync("battle_close", close);

        Assert.Equal(243, await client.RefusedAsync("battle_close", close));
        Assert.Equal(241, await other.RefusedAsync($"battle_detail?id={id}"));
        Assert.Equal(0, (await other.GetAsync("battle_list?kind=1")).Count);
        // The owner can still open the closed replay, and this look is not counted either.
        await client.GetAsync($"battle_detail?id={id}");
        var own = (await client.GetAsync("battle_list?kind=2"))[0];
        Assert.Equal((true, 1), (own["closed"].AsBool, own["view_count"].AsInt));
    }

    /// <summary>
    /// A player's own list shows the 50 newest replays. Fifty from another player leave the first
    /// one in it; of the client's own, 49 still leave it as the last entry and the fiftieth pushes
    /// it out. Then no list shows it, and its detail is gone as well.
    /// </summary>
    [Fact]
    public async Task A_replay_is_kept_as_long_as_some_list_shows_it()
    {
        await using var server = await TestServer.StartAsync();
        var (client, other) = (await server.SignUpAsync(), await server.SignUpAsync());
        var first = await AddReplayAsync(server, client);
        foreach (var (player, isKept) in ((TestClient, bool)[])[(other, true), (client, false)])
        {
            for (var i = 0; i < 50; i++)
            {
                // Checked before each addition, so the replay may not disappear too early either.
                Assert.Equal(first, (await client.GetAsync("battle_list?kind=2")).Childs.Last()["id"].AsInt);
                await AddReplayAsync(server, player);
            }

            Assert.Equal(isKept, (await client.GetAsync("battle_list?kind=2")).Childs.Any(replay => replay["id"].AsInt == first));
        }

        Assert.Equal(241, await client.RefusedAsync($"battle_detail?id={first}"));
    }

    private static async Task<int> AddReplayAsync(TestServer server, TestClient client)
    {
        // The id starts at 0 and is set inside the delegate below, so it is valid only after
        // ChangeAsync has been awaited.
        var (player, id) = ((await client.GetAsync("player_get"))["id"].AsInt, 0);
        await server.ChangeAsync(call =>
        {
            var deck = new ReplayDeck(1, "デッキ", 200101, 7000, [.. call.Master.StarterDecks[1].Select(card => new DeckCard(card, 0))]);
            ReplaySide Side(int fighter) => new(call.FindProfile(fighter)!, deck, 100, IsHost: false, IsComputer: false);
            // The number of the replay is the one that Add returns, not the 0 in the record.
            id = call.Records.Replays.Add(
                new Replay(0, BattleKind.Ranked, call.Now, 77, player, false, 0, [Side(player), Side(101)]),
                """[{"seq":0, "uid":101, "time":1, "data":{"act":"put"}}]""");
        });
        return id;
    }

    /// <summary>A battle against a neighbour, as the battle server ends it.</summary>
    private static Task FightAsync(TestServer server, TestClient client, int @event, BattleKind kind, bool isWin) =>
        server.ChangeAsync(client, scope =>
        {
            // Sets up the open battle and ends it in one change, so no call from the client can
            // come between. The result then waits for battle_complete; until that is called, the
            // player has no points from it.
            scope.Player.Battle = new OpenBattle(@event, kind, "http://battle", IsAgainstComputer: true);
            scope.EndBattle(scope.Master.Neighbours.Find(2000000101)!.Profile, isWin);
        });
}
