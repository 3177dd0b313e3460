using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;
using Quorvel.Game.Net;
using Quorvel.Server.Api;

namespace Quorvel.Support;

/// <summary>Until it is disposed, the requests of some calls reach the server and their replies are lost.</summary>
public sealed partial class BadLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Uri _server;
    private readonly Func<string, bool> _hits;

    /// <param name="call">The end of its path, such as "booster".</param>
    public BadLine(HeadlessHost host, string call) : this(host, name => name == call)
    {
    }

    /// <param name="host">Whose requests take this line.</param>
    /// <param name="hits">Is asked on another thread, with the name of each call.</param>
    public BadLine(HeadlessHost host, Func<string, bool> hits)
    {
        (_server, _hits) = (host.Server.Address, hits);
        _listener.Start();
        Define.SetServer(new($"http://{_listener.LocalEndpoint}"));
        _ = Task.Run(Serve);
    }

    /// <summary>The call's replies get through from now on.</summary>
    public bool IsMended { get; set; }

    /// <summary>When set, those requests do not reach the server, and this is their answer.</summary>
    public ApiError? Refusal { get; set; }

    /// <inheritdoc/>
    public void Dispose()
    {
        _listener.Dispose();
        Define.SetServer(_server);
    }

    [GeneratedRegex(@"^[A-Z]+ /api/current/(\w+)")]
    private static partial Regex RequestLine();

    private static void Answer(TcpClient client, Reply reply) => client.GetStream().Write(
        [.. Encoding.ASCII.GetBytes($"HTTP/1.1 {reply.Status} No\r\nContent-Length: {reply.Body.Length}\r\nConnection: close\r\n\r\n"), .. reply.Body]);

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
                var isHit = !IsMended && RequestLine().Match(Encoding.ASCII.GetString(request.Span)) is { Success: true } line
                    && _hits(line.Groups[1].Value);
                isLost |= isHit;
                if (isHit && Refusal is { } error)
                {
                    Answer(client, Reply.Failure(error));
                    return false;
                }

                return true;
            }),
            Pass(server, client, _ => !isLost));
    }
}
