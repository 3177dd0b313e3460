using System.Net;
using System.Net.Sockets;
using System.Text;
using Quorvel.Game.Net;

namespace Quorvel.Support;

/// <summary>Until it is disposed, the requests of one call reach the server and their replies are lost.</summary>
public sealed class BadLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Uri _server;
    private readonly byte[] _call;

    /// <param name="call">The end of its path, such as "booster".</param>
    public BadLine(HeadlessHost host, string call)
    {
        (_server, _call) = (host.Server.Address, Encoding.ASCII.GetBytes($"/{call} "));
        _listener.Start();
        Define.SetServer(new($"http://{_listener.LocalEndpoint}"));
        _ = Task.Run(Serve);
    }

    /// <summary>The call's replies get through from now on.</summary>
    public bool IsMended { get; set; }

    /// <inheritdoc/>
    public void Dispose()
    {
        _listener.Dispose();
        Define.SetServer(_server);
    }

    private static async Task Pass(TcpClient from, TcpClient to, Func<ReadOnlyMemory<byte>, bool> goesOn)
    {
        var buffer = new byte[16_384];
        while (await from.GetStream().ReadAsync(buffer) is > 0 and var count && goesOn(buffer.AsMemory(0, count)))
        {
            await to.GetStream().WriteAsync(buffer.AsMemory(0, count));
        }
    }

    private async Task Serve()
    {
        while (true)
        {
            _ = Relay(await _listener.AcceptTcpClientAsync());
        }
    }

    private async Task Relay(TcpClient accepted)
    {
        using var client = accepted;
        using var server = new TcpClient(_server.Host, _server.Port);
        var isLost = false;
        await Task.WhenAny(
            Pass(client, server, request =>
            {
                isLost |= !IsMended && request.Span.IndexOf(_call) >= 0;
                return true;
            }),
            Pass(server, client, _ => !isLost));
    }
}
