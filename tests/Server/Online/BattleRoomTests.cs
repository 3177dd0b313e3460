/*
 * Plays battles over raw sockets and checks who wins, what each side hears and which state each
 * player is left in. PairAsync brings two players through the queue to their battle sockets, and
 * BeginAsync goes on until both have sent "start_pre_turn", so later records are numbered from 2.
 * HeardAsync gives what has come since it was last asked, so asking also clears the way for the
 * next check. Time passes through PassAsync, usually stopping one second short of a limit before
 * crossing it.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using Quorvel.Server.Online;
using Quorvel.Support;

namespace Quorvel.ServerTests.Online;

public class BattleRoomTests : OnlineTest
{
    /// <summary>
    /// Null means that this side reports nothing. An admitted defeat ends the battle at once, even
    /// if the other side is silent (second case). Two claimed wins contradict each other, and a
    /// claimed win without an answer is left undecided after 20 seconds.
    /// </summary>
    [Theory]
    [InlineData(true, false, 4)]
    [InlineData(null, false, 4)]
    [InlineData(true, true, 0)]
    [InlineData(true, null, 0)]
    public async Task A_defeat_is_believed_and_contradictions_book_nothing(bool? firstWins, bool? secondWins, int state)
    {
        var (first, second) = await BeginAsync();
        await first.ReportAsync(firstWins);
        await second.ReportAsync(secondWins);
        if (secondWins is null)
        {
            // Nothing may be heard after 19 seconds; the twentieth ends the wait for the second
            // report.
            await PassAsync(19);
            Assert.Equal("", await HeardAsync(first.Socket));
            await PassAsync(1);
        }

        Assert.Equal(state == 0 ? "undecided" : "finished", await HeardAsync(first.Socket));
        Assert.Equal((state, state), (await StateAsync(first.Client), await StateAsync(second.Client)));
        // An undecided battle is still listed, but without a winner.
        Assert.Equal(state == 0, (await first.Client.GetAsync("battle_list?kind=2"))[0]["winner_id"].IsNull);
        if (state == 0)
        {
            // Both players are back in state 0, so there is no battle left to complete and no
            // points are given.
            Assert.Equal(62, await first.Client.RefusedAsync("battle_complete", "{}"));
            return;
        }

        Assert.Equal("[ 20, 0, 0 ]", (await first.Client.PostAsync("battle_complete"))["point"].ToString());
        Assert.False((await second.Client.PostAsync("battle_complete"))["win"].AsBool);
    }

    [Fact]
    public async Task A_win_after_the_rivals_surrender_needs_no_second_word()
    {
        var (first, second) = await BeginAsync();
        await second.SendAsync("surrender");
        // A win claimed alone would wait 20 seconds. The surrender already on record confirms it,
        // so the battle finishes without the clock moving.
        await first.ReportAsync(true);

        Assert.Equal("2 surrender, finished", await HeardAsync(first.Socket));
    }

    [Fact]
    public async Task Who_is_lost_may_come_back_for_ninety_seconds()
    {
        var (first, second) = await BeginAsync();
        await DropAsync(second.Socket);
        await first.SendAsync("end_pre_turn");
        await PassAsync(89);
        second.Socket = await ConnectAsync(second.Url);
        // The log holds the two "start_pre_turn" records and the "end_pre_turn" sent while this
        // side was away, so the returning client can catch up.
        Assert.Equal(3, second.Socket.Events.Single().Payload["log"].Count);
        Assert.Equal("ESTABLISHED>DISCONNECTING, 2 end_pre_turn, DISCONNECTING>ESTABLISHED", await HeardAsync(first.Socket));

        // A connection that was replaced neither speaks nor is missed.
        var replaced = second.Socket;
        second.Socket = await ConnectAsync(second.Url);
        // Had this defeat been believed, the battle would be over; the records 3 and 4 that follow
        // show that it goes on.
        await replaced.EmitAsync("finish", """{"win":false}""");
        await DropAsync(replaced);
        await second.SendAsync("end_pre_turn");
        await first.SendAsync("start_turn");
        Assert.Equal("3 end_pre_turn, 4 start_turn", await HeardAsync(first.Socket));

        await DropAsync(second.Socket);
        // The rival is away, so this claim is not settled after the usual 20 seconds. At 89
        // seconds the battle is still open, and the ninetieth decides it.
        await first.ReportAsync(true);
        await PassAsync(89);
        Assert.Equal(3, await StateAsync(second.Client));
        await PassAsync(1);
        Assert.Equal("ESTABLISHED>DISCONNECTING, DISCONNECTING>DISCONNECT, exit, finished", await HeardAsync(first.Socket));
        // State 5 goes to the side that the server put out and 4 to the one that stayed.
        Assert.Equal((4, 5), (await StateAsync(first.Client), await StateAsync(second.Client)));
        Assert.Equal("authorized, finished", await HeardAsync(await ConnectAsync(second.Url)));
        // The result can be fetched with the old address for a while; a minute after the end, the
        // address leads nowhere.
        await PassAsync(60);
        Assert.Equal("noconnection", await HeardAsync(await ConnectAsync(second.Url)));
    }

    [Fact]
    public async Task A_line_that_answers_no_ping_is_unstable_and_then_lost()
    {
        var (first, second) = await BeginAsync();
        second.Socket.AnswersPings = false;
        await PassAsync(5);
        await PassAsync(4);
        // This is a pong in Engine.IO, sent by hand because automatic answers are off. It comes at
        // nine seconds and makes the unstable line established again.
        await second.Socket.SendAsync("3");
        await second.Socket.SyncAsync();
        await PassAsync(1);
        await PassAsync(10);
        await NoticedAsync(second.Socket);

        // The pattern leaves open whether "UNSTABLE" is heard once more before the line is given
        // up, and fixes only the first two changes and the last.
        Assert.Matches("^ESTABLISHED>UNSTABLE, UNSTABLE>ESTABLISHED, .*>DISCONNECTING$", await HeardAsync(first.Socket));
    }

    [Theory]
    [InlineData(true, "authorized, 0 start_pre_turn, exit, finished", 4, 5)]
    [InlineData(false, "authorized, undecided", 0, 0)]
    public async Task Who_never_reaches_the_table_is_gone_after_a_minute(bool firstArrives, string heard, int firstState, int secondState)
    {
        var (first, second) = await PairAsync();
        await DropAsync(second.Socket);
        // Sending "start_pre_turn" is what counts as arriving. If one side did so, it wins after
        // the minute; if neither did, the battle is undecided. The limit here is 60 seconds, not
        // the 90 given to those who are lost in mid-battle.
        await (firstArrives ? first.SendAsync("start_pre_turn") : Task.CompletedTask);
        await PassAsync(60);

        Assert.Equal(heard, await HeardAsync(first.Socket));
        Assert.Equal((firstState, secondState), (await StateAsync(first.Client), await StateAsync(second.Client)));
    }

    [Fact]
    public async Task Stalling_loses_whatever_records_are_sent_out_of_turn()
    {
        var (first, second) = await BeginAsync();
        await first.SendAsync("end_pre_turn");
        await second.SendAsync("end_pre_turn");
        await first.SendAsync("end_turn");
        await first.SendAsync("start_turn");
        // The time runs out just after TurnSeconds + 30. The "start_turn" sent at the last moment
        // must not renew it, so one more second loses the battle.
        await PassAsync(BattleFigures.TurnSeconds + 30);
        await first.SendAsync("start_turn");
        Assert.Equal(3, await StateAsync(first.Client));

        await PassAsync(1);

        Assert.Equal((5, 4), (await StateAsync(first.Client), await StateAsync(second.Client)));
    }

    [Fact]
    public async Task The_computer_waits_ten_minutes_and_takes_the_players_word()
    {
        var client = await Server.SignUpAsync();
        var queue = await QueueAsync(client);
        // Ten seconds alone in the queue bring the computer as rival.
        await PassAsync(10);
        var url = await RedirectAsync(queue);
        var socket = await ConnectAsync(url);
        // One socket speaks for both pids, since against the computer the player's client sends
        // the records of both sides.
        await new Side(client, url, 0) { Socket = socket }.SendAsync("start_pre_turn");
        await new Side(client, url, 1) { Socket = socket }.SendAsync("start_pre_turn");
        await DropAsync(socket);
        await PassAsync(599);
        socket = await ConnectAsync(url);
        Assert.Equal(2, socket.Events.Single().Payload["log"].Count);
        // With the 599 seconds before the return this passes the ten minutes, which shows that
        // coming back stops the count.
        await PassAsync(20);
        // There is no rival to confirm the win, and it is believed at once.
        await socket.EmitAsync("finish", """{"win":true}""");

        Assert.True((await client.PostAsync("battle_complete"))["win"].AsBool);
    }

    [Fact]
    public async Task Garbage_gets_no_number_and_a_flood_is_only_slowed()
    {
        var (first, second) = await BeginAsync();
        var (other, _) = await BeginAsync();
        string Broad(string data) => $$"""42["broad",{"data":{{data}}}]""";
        string[] garbage =
        [
            "", "4", "40", "42", "42[", "42[]", "42[1]", "42{}", """42["\ud800"]""", "42-1[null]", "4299999999999[]", "42/x,[]", "9", "2probe",
            """42["broad"]""", """42["finish",{"win":0}]""", "42" + new string('[', 10_000),
            Broad("1"), Broad("""{"\ud800":1}"""), Broad("""{"act":"put"}"""), Broad($$"""{"pid":{{first.Pid}}, "act":"continue"}"""),
            Broad($$"""{"pid":{{second.Pid}}, "act":"surrender"}"""), Broad($$"""{"pid":{{first.Pid}}, "act":"\ud800"}"""),
            Broad($$"""{"pid":{{second.Pid}}, "act":"surrender", "pid":{{first.Pid}}}"""),
            Broad($$"""{"pid":{{first.Pid}}, "act":"surrender", "\ud800":1}"""),
            Broad($$"""{"pid":{{first.Pid}}, "act":"stamp", "id":"{{new string('x', 100_000)}}"}"""),
        ];
        foreach (var frame in garbage)
        {
            await first.Socket.SendAsync(frame);
        }

        await first.Socket.SendAsync([0xff, 0, 1], WebSocketMessageType.Binary);
        await first.Socket.EmitAsync("broad", """{"data":{"act":"player_state", "player":[1, {"uid":"x"}, null]}}""");
        // The two "start_pre_turn" records were 0 and 1, so number 2 proves that the garbage used
        // none.
        Assert.Equal("2 player_state", await HeardAsync(second.Socket));

        var watch = Stopwatch.StartNew();
        for (var i = 0; i < 600; i++)
        {
            // The connection is replaced at 0, 200 and 400. Syncing first lets what was sent on
            // the old one be dealt with, since a replaced connection is no longer heard.
            if (i % 200 == 0)
            {
                await first.Socket.SyncAsync();
                first.Socket = await ConnectAsync(first.Url);
            }

            await first.Socket.SendAsync(Broad($$"""{"pid":{{first.Pid}}, "act":"stamp"}"""));
        }

        // Another room answers while the flood is still being worked off.
        await other.SendAsync("stamp");
        Assert.Equal("2 stamp", await HeardAsync(other.Socket));
        await first.Socket.SyncAsync();
        // Real time is measured here, as the slowing does not follow the server's movable clock.
        Assert.True(watch.Elapsed.TotalSeconds > 0.4, "A new connection brings a new allowance.");
        // All 600 stamps arrive, slowed but not dropped: they follow record 2 and so run from 3 to
        // 602.
        Assert.EndsWith("601 stamp, 602 stamp", await HeardAsync(second.Socket));
    }

    [Fact]
    public async Task Who_fills_the_log_has_lost()
    {
        var (first, second) = await BeginAsync();
        await DropAsync(second.Socket);
        // 8000 ones with their commas make about 16,000 bytes, which is the divisor below; ten
        // further records push the log past its limit.
        var ids = string.Join(',', Enumerable.Repeat(1, 8000));
        for (var i = 0; i < (BattleLog.MostBytes / 16_000) + 10; i++)
        {
            await first.Socket.SendAsync($$$"""42["broad",{"data":{"pid":{{{first.Pid}}},"act":"select_targets","gid":[{{{ids}}}]}}]""");
        }

        await first.Socket.SyncAsync();
        second.Socket = await ConnectAsync(second.Url);
        // The first frame after connecting carries the whole log, so its length shows that the log
        // stopped growing within about one record of the limit.
        Assert.InRange(second.Socket.Frames[0].Length, BattleLog.MostBytes, BattleLog.MostBytes + 20_000);
        await PassAsync(1);

        Assert.EndsWith("exit, finished", await HeardAsync(second.Socket));
        Assert.Equal((5, 4), (await StateAsync(first.Client), await StateAsync(second.Client)));
    }

    [Fact]
    public async Task After_a_restart_in_mid_battle_both_can_fight_again()
    {
        var (first, second) = await BeginAsync();

        await Server.RestartAsync();

        // The battle did not survive the restart. Both sign in before they queue again, and being
        // redirected shows that the old battle no longer holds them.
        await first.Client.SignInAsync();
        await second.Client.SignInAsync();
        await QueueAsync(first.Client);
        Assert.Equal("authorized, redirect", await HeardAsync(await QueueAsync(second.Client)));
    }

    /// <summary>Two players at the battle server, the one who starts first.</summary>
    private async Task<(Side First, Side Second)> PairAsync()
    {
        TestClient[] clients = [await Server.SignUpAsync(), await Server.SignUpAsync()];
        RawSocket[] queues = [await QueueAsync(clients[0]), await QueueAsync(clients[1])];
        var sides = new Side[2];
        foreach (var (client, queue) in clients.Zip(queues))
        {
            var url = await RedirectAsync(queue);
            var socket = await ConnectAsync(url);
            var room = socket.Events[0].Payload;
            // The lower uid has pid 0, whatever the order of signing up or queueing.
            var pid = room["user"]["uid"].AsInt < room["rival"]["uid"].AsInt ? 0 : 1;
            // The parity of the seed decides who starts. With an even seed pid 0 goes to index 0;
            // with an odd one 0 ^ 1 puts it at index 1, and pid 1 starts.
            sides[pid ^ (room["room"]["seed"].AsInt % 2)] = new Side(client, url, pid) { Socket = socket };
        }

        return (sides[0], sides[1]);
    }

    /// <summary>As <see cref="PairAsync"/>, with both in their pre-turn.</summary>
    private async Task<(Side First, Side Second)> BeginAsync()
    {
        var (first, second) = await PairAsync();
        await first.SendAsync("start_pre_turn");
        await second.SendAsync("start_pre_turn");
        // Both sides must have heard the same, and reading it here leaves only later events for
        // the test that follows.
        Assert.Equal(await HeardAsync(first.Socket), await HeardAsync(second.Socket));
        return (first, second);
    }

    private sealed record Side(TestClient Client, string Url, int Pid)
    {
        /// <summary>
        /// Settable because a reconnect brings a new socket while client, address and pid stay the
        /// same.
        /// </summary>
        public required RawSocket Socket { get; set; }

        public Task SendAsync(string act) => Socket.EmitAsync("broad", $$$"""{"data":{"pid":{{{Pid}}}, "act":"{{{act}}}"}}""");

        /// <summary>
        /// Null sends nothing at all, which stands for a side that stays silent.
        /// </summary>
        public Task ReportAsync(bool? isWin) =>
            isWin is { } win ? Socket.EmitAsync("finish", win ? """{"win":true}""" : """{"win":false}""") : Task.CompletedTask;
    }
}
