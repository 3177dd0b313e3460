/*
 * Times a SocketLink that connects to a server in the same process and reads a battle log sent as
 * one Socket.IO event. MedianReading sets the number of records, SendLogAsync reads it for each
 * connection, and Read waits for the event before it closes the link. Readings must therefore
 * follow one another.
 */
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Quorvel.Game.Online;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>How a client reads the log of a battle that it comes back to: a record takes as long in a huge log as in a small one.</summary>
internal static class LogReading
{
    private const int Few = 5_000;
    private const int Many = 80_000;
    private const string Record = """{"seq":12345,"uid":2000000101,"time":1766800000000,"data":{"pid":1,"act":"put","gid":17,"spell":false}}""";

    private static int _records;

    public static void Run()
    {
        using var host = new HeadlessHost();
        var server = BareServer.StartAsync(SendLogAsync).Result;
        var (few, many) = (MedianReading(host, server, Few), MedianReading(host, server, Many));
        // A token that is already cancelled makes the server stop at once instead of waiting for
        // its connections to end.
        server.StopAsync(new CancellationToken(canceled: true)).Wait();
        // The second figure is the time per record: 16 times the records in 16 times the time
        // gives 1.00.
        Console.WriteLine(
            $"log-reading: {many * 1000:0} ms for {Many} records, {many / few * Few / Many:0.00} times as long for each as with {Few} (goal: at most 2)");
    }

    private static double MedianReading(HeadlessHost host, WebApplication server, int records)
    {
        _records = records;
        return Measure.Median([.. Enumerable.Range(0, 7).Select(_ => Measure.Time(() => Read(host, server)))]);
    }

    private static void Read(HeadlessHost host, WebApplication server)
    {
        var isRead = false;
        // The log is the only event that the server sends, so the first one to arrive ends the
        // reading.
        var link = SocketLink.Open(server.Urls.Single(), (_, _) => isRead = true, static () => throw new InvalidOperationException("The line is lost."));
        while (!isRead)
        {
            Thread.Sleep(1);
            host.Advance(0);
        }

        link!.Dispose();
    }

    private static async Task SendLogAsync(WebSocket socket)
    {
        // Put together anew for each connection, so joining and sending the records belong to the
        // measured time as well.
        string[] frames =
        [
            """0{"sid":"1","upgrades":[],"pingInterval":60000,"pingTimeout":60000}""", """40{"sid":"1"}""",
            $$"""42["authorized",{"log":[{{string.Join(',', Enumerable.Repeat(Record, _records))}}]}]""",
        ];
        foreach (var frame in frames)
        {
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, endOfMessage: true, default);
        }

        // The client says that it enters, and later that it leaves.
        while (await socket.ReceiveAsync(new byte[1024].AsMemory(), default) is { MessageType: not WebSocketMessageType.Close })
        {
        }
    }
}
