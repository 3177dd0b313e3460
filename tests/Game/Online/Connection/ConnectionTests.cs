/*
 * Drives the matching and the battle connection through the calls the screens make, and checks
 * what the listener hears. The class itself is that listener: its callbacks add lines to _heard,
 * which the tests compare as a whole, except onMatch, which stores the battle's address. Queue
 * waits for that address, and Begin goes on from there to a battle that is ready to play. xUnit
 * makes a new instance for each test, so neither field carries over.
 */
using System.Net;
using System.Net.Sockets;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Battle.Rules;
using Quorvel.Server;
using Quorvel.Server.Online;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>The game's own two connections, as its screens use them.</summary>
public sealed class ConnectionTests : MatchingServer.EventListener, MultiBattleManager.EventListener
{
    private const string CannotConnect = "サーバーに接続出来ませんでした";

    private readonly List<string> _heard = [];
    /// <summary>
    /// Null until onMatch runs, which is what Queue waits for. A second Queue within one test would
    /// find the old address and return at once.
    /// </summary>
    private string? _battleUrl;

    [Fact]
    public void A_room_tells_who_comes_gets_ready_and_goes()
    {
        using var host = new PlayerHost();
        var (guest, room) = (new Rival(host, "123"), 0);
        MatchingServer.SetEventListener(this);
        // The wait ends with the connection and not with the creation of the room, because done is
        // handed on to Connect. The id is stored first, so it is there for the guest once the wait
        // is over.
        host.Await(done => UserData.CreateRoom((url, id) =>
        {
            room = id;
            MatchingServer.Connect(url, done);
        }));

        guest.ChangePlayer(static scope =>
        {
            // The five values all differ, so two fields swapped on their way to the other client
            // would show in the comparison below.
            var record = scope.Player.Ranked;
            (record.Point, record.Win, record.Lose, record.Streak, record.BestStreak) = (900, 8, 3, 2, 5);
        });
        guest.JoinRoom(room);
        guest.Ready();
        host.Advance(0);
        var seen = MatchingServer.GetPlayerInfo(MatchingServer.PLAYER_ENEMY)!;
        Assert.Equal(BattleServer.PlayerInfo.STATE_READY, seen.state);
        Assert.Equal((900, 8, 3, 2, 5), (seen.rankPoint, seen.winCount, seen.loseCount, seen.consecutiveWin, seen.consecutiveWinMax));
        Assert.True(MatchingServer.GetPlayerInfo(MatchingServer.PLAYER_SELF)!.isOwner);
        host.Await(MatchingServer.Kick);
        host.Await(MatchingServer.Cancel);

        // The list is compared whole and in order. The 3 in the guest's line is the ready state
        // asserted above.
        Assert.Equal(["enter ユイ", "state ユイ 1", "enter 123", "state 123 3", "exit 123"], _heard);
        Assert.Equal($"exit {guest.Id}", guest.Heard[^1]);
    }

    [Fact]
    public void A_cancel_before_the_server_has_answered_ends_the_wait_at_once()
    {
        using var host = new PlayerHost();
        MatchingServer.SetEventListener(this);
        // Cancel follows Connect within the same callback, and done is given to Cancel, so the
        // wait can end only by way of the cancelled attempt.
        host.Await(done => UserData.EntryBattle(UserData.BATTLE_RANK, 1, url =>
        {
            MatchingServer.Connect(url, () => _heard.Add("authorized"));
            MatchingServer.Cancel(done);
        }, null));

        // Leaves time for a late authorization or error to come in; an attempt that was given up
        // must not be heard of again.
        host.Advance(12);

        Assert.Empty(_heard);
        // The cancel has to reach the server too, where the player must no longer count as busy.
        host.ChangePlayer(static scope => Assert.False(scope.Player.IsBusy));
    }

    [Fact]
    public async Task Every_way_of_not_getting_in_shows_the_same_text_and_a_lost_line_is_told_apart()
    {
        using var host = new HeadlessHost();
        // Listens but never answers, so an attempt to connect to it has to end by the client's own
        // time limit.
        using var mute = new TcpListener(IPAddress.Loopback, 0);
        mute.Start();
        var data = Directory.CreateTempSubdirectory("quorvel-test-");
        var server = await LocalServer.StartAsync(new() { Port = 0, DataFolder = data.FullName });
        MatchingServer.SetEventListener(this);
        void Expect(string heard, bool inRealTime = true)
        {
            // The limit is taken from the wall clock, as the answers of real sockets do not depend
            // on the game's time. Without it a callback that never comes would hang the test.
            var patience = DateTime.UtcNow.AddSeconds(30);
            while (_heard.Count == 0 && DateTime.UtcNow < patience)
            {
                Thread.Sleep(inRealTime ? 20 : 0);
                host.Advance(0);
            }

            // Exactly one callback is allowed for each case. The list is then emptied, or the next
            // wait would end at once on the old entry.
            Assert.Equal([heard], _heard);
            _heard.Clear();
        }

        // In turn: no address at all, a host name that cannot be resolved, a port where no server
        // is expected, and a running server that is shown a ticket it has not issued.
        foreach (var url in (string?[])[null, "http://example.invalid/?t=1", "http://127.0.0.1:1/?t=1", $"{server.Address}?t=1"])
        {
            MatchingServer.Connect(url, null);
            Expect(CannotConnect);
        }

        MatchingServer.Connect($"http://{mute.LocalEndpoint}/?t=1", null);
        // Nothing may be reported after 14.9 seconds; the frames that Expect runs next must bring
        // the error. They need no real pause, because it is the game's clock that runs out.
        host.Advance(14.9f);
        Assert.Empty(_heard);
        Expect(CannotConnect, inRealTime: false);

        var address = "";
        // A ticket issued by the server itself gets the client in, so the shutdown that follows
        // counts as a lost line and not as a failure to connect.
        await server.ChangeAsync(call =>
            address = call.World.Tickets.Issue(new Ticket(101, TicketRole.Watch, BattleKind.Room, 0, call.World.Rooms.Open(1, new()).Id)));
        MatchingServer.Connect(address, () => _heard.Add("authorized"));
        Expect("authorized");
        await server.DisposeAsync();
        Expect("disconnect");
        data.Delete(recursive: true);
    }

    [Fact]
    public void The_slower_client_keeps_its_intro_and_a_surrender_ends_the_battle_once()
    {
        using var host = new PlayerHost();
        var rival = new Rival(host) { Plays = false };
        var battle = Begin(host, rival);
        Assert.False(battle.RequireRecovery());
        Assert.InRange(battle.GetCurrentTime() - host.Time.GetUtcNow().ToUnixTimeMilliseconds(), -1100, 1100);
        // The sides are 0 and 1, so 1 minus the own one is the rival, for whom a client may not
        // surrender.
        Assert.Throws<InvalidOperationException>(() => battle.Surrender(1 - battle.GetSelfPid()));
        rival.Vanish();
        host.Advance(0);
        rival.Return();
        host.Advance(0);

        // A surrender takes effect only once its record has come back, which is why the battle has
        // not ended before the next frames. The repeated call and the end of the pre-turn fall
        // into that gap, and still one result is heard.
        battle.Surrender(battle.GetSelfPid());
        battle.Surrender(battle.GetSelfPid());
        battle.EndPreTurn(battle.GetSelfPid());
        Assert.False(battle.IsEnd());
        host.Advance(1);

        Assert.Equal(["state レン 0", "state レン 5", "result レン"], _heard);
        Assert.Equal(4, rival.Battle!.RecordCount);
        host.Await(done => UserData.FinishBattle((_, isWin, _, _, _, _, _, _, _) =>
        {
            Assert.False(isWin);
            done();
        }));
    }

    /// <summary>
    /// The clock is asked for four times in all: after three slow answers the fourth attempt still
    /// sets it, after four slow ones no attempt is left.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void A_slow_answer_does_not_set_the_clock_and_is_asked_for_three_more_times(int slowAnswers, bool isSet)
    {
        using var host = new PlayerHost();
        Queue(host, new Rival(host) { Plays = false });
        // Connects by hand and not through Begin, since the delays have to start as soon as the
        // line is up.
        BattleServer.Connect(_battleUrl, null);
        host.AdvanceUntil(static () => BattleServer.Connection.IsConnected, "The server never lets the client in.");
        for (var i = 0; i < slowAnswers; i++)
        {
            host.Sleep(TimeSpan.FromSeconds(3));
        }

        host.Advance(1);

        // A clock that was set is compared with the host's time. One that was not has nothing
        // subtracted, so the server time itself must lie within 1100 ms of zero.
        Assert.InRange(BattleServer.GetServerTime() - (isSet ? host.Time.GetUtcNow().ToUnixTimeMilliseconds() : 0), -1100, 1100);
    }

    /// <summary>
    /// Record 1 has been applied by now and 2 would be next, so 1 is a repetition and 3 leaves a
    /// gap.
    /// </summary>
    [Theory]
    [InlineData(1, "duplicated log received 1 last=1")]
    [InlineData(3, "log dropped 3 last=1")]
    public void A_record_out_of_sequence_is_an_error_and_not_applied(int seq, string line)
    {
        using var host = new PlayerHost();
        var rival = new Rival(host) { Plays = false };
        var battle = Begin(host, rival);

        // Handed straight to the client's receiver, past the server, so that the sequence number
        // can be chosen freely. Were the record applied, the battle would be decided.
        battle.onBroad(JSON.Parse($$$"""{"seq":{{{seq}}}, "uid":{{{rival.Id}}}, "data":{"pid":{{{1 - battle.GetSelfPid()}}}, "act":"surrender"}}""")!);

        Assert.Equal(["サーバーとの同期に失敗しました"], _heard);
        Assert.Equal([$"ExecuteLog {line}"], host.Errors);
        Assert.Equal((true, false), (battle.IsError(), battle.IsDecided()));
    }

    [Fact]
    public void A_restarted_client_rebuilds_its_battle_whatever_the_rival_has_put_into_the_log()
    {
        using var host = new PlayerHost { ServerOutlivesClient = true };
        // Each letter takes three bytes in UTF-8, so the name alone comes to 60,000 bytes.
        var (rival, name) = (new Rival(host), new string('札', 20_000));
        // So long that the frame arrives in pieces, which end within a letter.
        rival.ChangePlayer(scope => scope.Player.Name = name);
        var (battle, random) = (Begin(host, rival), new Random(1));
        // Quotes, backslashes and brackets within a string, nested values and an inner "seq" would
        // mislead a reader that looks for the ends or numbers of records in the plain text.
        string[] odd = [""" "\"}],{\\\/😀" """, """{"a":[[], {}, null, -1.5e300], "seq":0}"""];
        Array.ForEach(odd, value => rival.Line.Broad(JSON.Parse($$"""{"act":"player_state", "x":{{value}}}""")!));
        // The condition itself plays: each check tries a move for this side. It holds only when no
        // move was made and three turns have been counted, so the state is not taken in the middle
        // of a series of moves.
        host.AdvanceUntil(() => !RandomMoves.Make(battle, random) && battle.GetTurnCount() >= 3, "The turns never pass.", 60);
        rival.Plays = false;
        host.Advance(20);
        var (before, left) = (battle.Describe(), battle.GetTurnRemTime());

        host.Restart();
        // The new manager gets nothing but the listener and the old address, so all it knows of
        // the battle must come from the server.
        battle = new MultiBattleManager(this);
        battle.Ready(_battleUrl);
        host.Advance(0.1f);

        Assert.True(battle.RequireRecovery());
        Assert.Equal(before, battle.Describe());
        // The turn's clock has to go on from where it was: it may have run down by up to four
        // seconds, or read one second more.
        Assert.InRange(left - battle.GetTurnRemTime(), -1000, 4000);
        Assert.Equal(name, battle.GetEnemyPlayer()!.name);
        host.CutLines();
        Assert.Equal("サーバーとの接続が切断されました", _heard[^1]);
    }

    [Fact]
    public void The_computer_takes_its_time_and_stops_with_its_connection()
    {
        using var host = new PlayerHost();
        var battle = (MultiNpcBattleManager)Begin(host, rival: null);
        battle.EndPreTurn(battle.GetSelfPid());
        // Brings the battle to the computer's turn: if this side begins, it passes its turn
        // without a move.
        if (battle.IsSelfTurn())
        {
            battle.StartTurn();
            battle.EndTurn();
        }

        var made = battle.GetLogCount();
        // EnemyAction is called on each step from here on. The log must not grow in the first 0.9
        // seconds, nor after the disconnect, although the calls go on.
        host.Stepped += battle.EnemyAction;
        host.Advance(0.9f);
        Assert.Equal((made, true), (battle.GetLogCount(), battle.IsDuringTurn()));
        BattleServer.Disconnect();
        host.Advance(10);
        Assert.Equal(made, battle.GetLogCount());
    }

    void MatchingServer.EventListener.onDisconnect() => _heard.Add("disconnect");

    void MatchingServer.EventListener.onEnter(BattleServer.PlayerInfo player) => _heard.Add($"enter {player.name}");

    void MatchingServer.EventListener.onExit(BattleServer.PlayerInfo? player) => _heard.Add($"exit {player?.name}");

    void MatchingServer.EventListener.onPlayerStateChanged(BattleServer.PlayerInfo player) => _heard.Add($"state {player.name} {player.state}");

    void MatchingServer.EventListener.onMatch(string battleUrl) => _battleUrl = battleUrl;

    void MatchingServer.EventListener.onError(string error) => _heard.Add(error);

    void BattleManager.EventListener.onError(string error) => _heard.Add(error);

    void BattleManager.EventListener.onGameResult(BattleManager.Player player) => _heard.Add($"result {player.name}");

    void MultiBattleManager.EventListener.onStateChanged(BattleManager.Player player, int state) => _heard.Add($"state {player.name} {state}");

    /// <summary>The screens' way into a battle: the queue, a short visit for the versus picture, then the table.</summary>
    private MultiBattleManager Begin(PlayerHost host, Rival? rival)
    {
        Queue(host, rival);
        host.Await(done => BattleServer.Connect(_battleUrl, done));
        BattleServer.Disconnect();
        host.Advance(2);
        // Made after the short visit has ended. Ready then connects with the same address, which
        // therefore has to serve twice.
        var battle = BattleServer.IsNpcBattle() ? new MultiNpcBattleManager(this) : new MultiBattleManager(this);
        battle.Ready(_battleUrl);
        host.Advance(0.2f);
        return battle;
    }

    private void Queue(PlayerHost host, Rival? rival)
    {
        // The rival enters the queue first, to be there when this client comes. With null nobody
        // else is waiting, and the computer is expected as the opponent.
        rival?.Match();
        MatchingServer.SetEventListener(this);
        UserData.EntryBattle(UserData.BATTLE_RANK, 1, static url => MatchingServer.Connect(url, null), null);
        host.AdvanceUntil(() => _battleUrl is not null, "Nobody is found.", 11);
    }
}
