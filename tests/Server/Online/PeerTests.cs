/*
 * Runs a Peer over a real loopback connection whose far end never reads, and checks that sending
 * is not held up and that the loss is told once.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Microsoft.Extensions.Time.Testing;
using Quorvel.Server.Sockets;

namespace Quorvel.ServerTests.Online;

public class PeerTests
{
    [Fact]
    public async Task A_client_that_reads_nothing_holds_nobody_up_and_is_cut_off()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var deaf = new TcpClient();
        await deaf.ConnectAsync((IPEndPoint)listener.LocalEndpoint);
        using var line = await listener.AcceptTcpClientAsync();
        using var socket = WebSocket.CreateFromStream(line.GetStream(), new WebSocketCreationOptions { IsServer = true });
        using var peer = new Peer(socket, new FakeTimeProvider());
        var losses = 0;
        peer.Lost += () => losses++;
        var serving = peer.RunAsync(CancellationToken.None);

        // More than the backlog and the system's buffers hold together.
        var frame = new byte[16 * 1024];
        // The 30,000 sends of 16 KiB come to about 469 MiB, all from one array.
        for (var i = 0; i < 30_000; i++)
        {
            peer.Send(frame);
        }

        // Waits in real time, as the peer's own clock stands still; a peer still running after 30
        // seconds throws here.
        await serving.WaitAsync(TimeSpan.FromSeconds(30));
        Assert.Equal(1, losses);
    }
}
