using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;
using Quorvel.Game.Framework;
using Quorvel.Server.Api;

namespace Quorvel.Support;

/// <summary>Until it is disposed, the requests of some calls reach the server and their replies are lost.</summary>
public sealed partial class BadLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly HeadlessHost _host;
    private readonly Func<string, Fate> _fateOf;
    private Uri _server;

    /// <param name="call">The end of its path, such as "booster".</param>
    public BadLine(HeadlessHost host, string call) : this(host, name => name == call)
    {
    }

    /// <param name="host">Whose requests take this line.</param>
    /// <param name="hits">Is asked on another thread, with the name of each call.</param>
    public BadLine(HeadlessHost host, Func<string, bool> hits) : this(host, path => FateOfCall(path, hits))
    {
    }

    private BadLine(HeadlessHost host, Func<string, Fate> fateOf)
    {
        (_host, _server, _fateOf) = (host, host.Server.Address, fateOf);
        _listener.Start();
        Connect();
        _ = Task.Run(Serve);
    }

    private enum Fate
    {
        Answered,
        ReplyLost,
        NeverArrives,
        ServerFails,
    }

    /// <summary>The call's replies get through from now on.</summary>
    public bool IsMended { get; set; }

    /// <summary>When set, those requests do not reach the server, and this is their answer.</summary>
    public ApiError? Refusal { get; set; }

    /// <summary>A line on which one in so many requests of any kind fails in one of three ways, also after a restart.</summary>
    public static BadLine Flaky(HeadlessHost host, int oneIn, int seed)
    {
        var random = new Random(seed);
        var line = new BadLine(host, _ =>
        {
            lock (random)
            {
                return random.Next(oneIn) > 0 ? Fate.Answered : random.GetItems([Fate.ReplyLost, Fate.NeverArrives, Fate.ServerFails], 1)[0];
            }
        });
        host.Restarted += line.Connect;
        return line;
    }

    /// <summary>Waits until the game has given up, mends the line and has the game try again.</summary>
    public void MendAndRetry()
    {
        _host.WaitFor("サーバーに接続できません");
        IsMended = true;
        _host.Tap("リトライ");
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        _host.Restarted -= Connect;
        _listener.Dispose();
        Define.SetServer(_server);
    }

    [GeneratedRegex(@"^[A-Z]+ (/[^ ?]*)")]
    private static partial Regex RequestLine();

    private static Fate FateOfCall(string path, Func<string, bool> hits) =>
        (path.StartsWith("/api/current/", StringComparison.Ordinal) || path.StartsWith("/store/", StringComparison.Ordinal))
        && hits(path[(path.LastIndexOf('/') + 1)..]) ? Fate.ReplyLost : Fate.Answered;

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

    private void Connect()
    {
        _server = _host.Server.Address;
        Define.SetServer(new($"http://{_listener.LocalEndpoint}"));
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
        var fate = Fate.Answered;
        await Task.WhenAny(Pass(client, server, Arrives), Pass(server, client, _ => fate == Fate.Answered));
        if (fate == Fate.ServerFails || (fate != Fate.Answered && Refusal is not null))
        {
            Answer(client, Reply.Failure(Refusal ?? ApiError.Internal));
        }
        else if (fate != Fate.Answered)
        {
            // After complete silence the web library would send the request again by itself, and the game would notice nothing.
            client.GetStream().Write("HTTP"u8);
        }

        bool Arrives(ReadOnlyMemory<byte> request)
        {
            if (!IsMended && RequestLine().Match(Encoding.ASCII.GetString(request.Span)) is { Success: true } line)
            {
                fate = _fateOf(line.Groups[1].Value);
            }

            return fate == Fate.Answered || (fate == Fate.ReplyLost && Refusal is null);
        }
    }
}
