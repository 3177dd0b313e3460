/*
 * Measures a record's way from one player's socket to the rival's, beside a round trip through a
 * plain echo server. RunAsync enters 200 players, pairs their tickets, follows both queues into
 * the battle and opens one echo socket per battle. PlayAsync then runs for all battles at once and
 * alternates the two timings, so both medians come from the same load. It relies on the order in
 * each battle's array: sender, rival, echo.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using Quorvel.Server.Api;
using Quorvel.Server.Battles;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>A record's way to the other player against a bare WebSocket echo in the same process, while 100 battles run.</summary>
internal static class Relay
{
    private const int Battles = 100;
    private const int Rounds = 200;

    public static void Run() => RunAsync().Wait();

    private static async Task RunAsync()
    {
        using var server = new BenchServer();
        await using var echo = await BareServer.StartAsync(EchoAsync);
        List<string> tickets = [];
        // Each player's callback enters the queue and keeps the url from the reply, so neighbours
        // in the list become a pair below.
        server.AddPlayers(2 * Battles, """{"kind":2, "deck_id":1}""", call =>
            tickets.Add(JSON.Parse(Encoding.UTF8.GetString(Reply.Serialize(BattleCalls.Enter(call))))!["url"].Value));
        List<RawSocket[]> battles = [];
        foreach (var pair in tickets.Chunk(2))
        {
            RawSocket[] queues = [await RawSocket.EnterAsync(pair[0]), await RawSocket.EnterAsync(pair[1])];
            battles.Add([.. await Task.WhenAll(queues.Select(FollowRedirectAsync)), await RawSocket.OpenAsync(new($"ws://{new Uri(echo.Urls.Single()).Authority}"))]);
        }

        var times = (await Task.WhenAll(battles.Select(battle => PlayAsync(battle[0], battle[1], battle[2])))).SelectMany(rounds => rounds).ToList();
        var (relayed, echoed) = (Measure.Median(times.ConvertAll(time => time.Relayed)), Measure.Median(times.ConvertAll(time => time.Echoed)));
        Console.WriteLine($"relay: {relayed * 1000:0.000} ms with {Battles} battles, {relayed / echoed:0.00} times a bare echo (goal: at most 3)");
        battles.SelectMany(battle => battle).ToList().ForEach(socket => socket.Dispose());
    }

    private static async Task<RawSocket> FollowRedirectAsync(RawSocket queue)
    {
        using (queue)
        {
            // After the sync the last event holds the battle's address. The queue's socket is
            // closed only when the battle's has opened.
            await queue.SyncAsync();
            return await RawSocket.EnterAsync(queue.Events[^1].Payload.Value);
        }
    }

    private static async Task<List<(double Relayed, double Echoed)>> PlayAsync(RawSocket sender, RawSocket rival, RawSocket echo)
    {
        var room = sender.Events[0].Payload;
        // The lower uid plays as 0: with uids 7 and 9, a sender with 7 gets 0 and one with 9 gets
        // 1.
        var pid = room["user"]["uid"].AsInt < room["rival"]["uid"].AsInt ? 0 : 1;
        var frame = $$$"""42["broad",{"data":{"pid":{{{pid}}}, "act":"put", "gid":17, "spell":false, "targets":[{"cid":200101, "elv":0}]}}]""";
        List<(double, double)> times = [];
        for (var round = 0; round < Rounds; round++)
        {
            times.Add((await TimeAsync(frame, sender, rival), await TimeAsync(frame, echo, echo)));
            // One message a round is also taken off the sender's own socket, outside the timing,
            // so that it does not pile up there.
            await sender.ReadAsync();
        }

        return times;
    }

    private static async Task<double> TimeAsync(string frame, RawSocket from, RawSocket to)
    {
        // The random pause of 10 to 39 ms keeps the battles from sending in step, and ends before
        // the clock starts.
        await Task.Delay(Random.Shared.Next(10, 40));
        var start = Stopwatch.GetTimestamp();
        await from.SendAsync(frame);
        await to.ReadAsync();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static async Task EchoAsync(WebSocket socket)
    {
        var buffer = new byte[1024];
        // The loop ends at the first message that is not text, such as a close. The bench's frame
        // fits well within the 1024 bytes.
        while (await socket.ReceiveAsync(buffer.AsMemory(), default) is { MessageType: WebSocketMessageType.Text } frame)
        {
            await socket.SendAsync(buffer.AsMemory(0, frame.Count), frame.MessageType, endOfMessage: true, default);
        }
    }
}
