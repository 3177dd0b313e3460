using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Threading.Channels;

namespace Quorvel.Server.Sockets;

/// <summary>One client's connection: Socket.IO over Engine.IO 4 on a WebSocket, in the default namespace, as JSON text.</summary>
public sealed class Peer(WebSocket socket, TimeProvider clock) : IDisposable
{
    /// <summary>A record of 16 KB and what is wrapped around it.</summary>
    private const int LargestFrame = (16 * 1024) + 64;

    /// <summary>Who lets this many frames pile up unread is cut off.</summary>
    private const int LongestBacklog = 25_000;

    private static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan PingTimeout = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan LatePong = TimeSpan.FromSeconds(3);

    /// <summary>A client that has had its last event closes by itself; it would take an earlier close for a failure.</summary>
    private static readonly TimeSpan TimeToLeave = TimeSpan.FromSeconds(10);

    private readonly Channel<byte[]> _outbox = Channel.CreateBounded<byte[]>(new BoundedChannelOptions(LongestBacklog) { SingleReader = true });
    private readonly CancellationTokenSource _end = new();
    private readonly Lock _gate = new();
    private DateTimeOffset _pinged = clock.GetUtcNow();
    private DateTimeOffset? _closesAt = clock.GetUtcNow() + TimeToLeave;
    private bool _awaitsPong;
    private bool _isConnected;
    private bool _isOver;
    private int _received;
    private int _sent;

    /// <summary>Raised once, when the client has entered the namespace.</summary>
    public event Action? Connected;

    public event Action<Packet>? Received;

    public event Action? Lost;

    public string Id { get; } = RandomNumberGenerator.GetHexString(20, lowercase: true);

    /// <summary>What a dismissed connection says no longer counts, and its end is no loss.</summary>
    public bool IsDismissed { get; private set; }

    /// <summary>How fast the connection is read. All connections of a player in a battle share one.</summary>
    public Throttle Throttle { get; set; } = new();

    public bool IsLate
    {
        get
        {
            lock (_gate)
            {
                return _awaitsPong && clock.GetUtcNow() - _pinged > LatePong;
            }
        }
    }

    public Traffic Traffic => new(Id, Volatile.Read(ref _received), Volatile.Read(ref _sent), Volatile.Read(ref _awaitsPong));

    public void Emit(string name, object? payload = null) => Send(Packet.Event(name, payload));

    /// <summary>Never waits, so it may be called under a lock; frames leave in the order of the calls.</summary>
    public void Send(byte[] frame)
    {
        Interlocked.Increment(ref _sent);
        Write(frame);
    }

    /// <summary>Lets the client go, after a last event if there is one.</summary>
    public void Dismiss(string? name = null, object? payload = null)
    {
        if (name is not null)
        {
            Emit(name, payload);
        }

        lock (_gate)
        {
            IsDismissed = true;
            _closesAt ??= clock.GetUtcNow() + TimeToLeave;
        }
    }

    /// <summary>Serves the connection until it ends.</summary>
    public async Task RunAsync(CancellationToken stopping)
    {
        using var registration = stopping.Register(Abort);
        Write(Packet.Frame("0", new Dictionary<string, object>
        {
            ["sid"] = Id,
            ["upgrades"] = Array.Empty<string>(),
            ["pingInterval"] = (int)PingInterval.TotalMilliseconds,
            ["pingTimeout"] = (int)PingTimeout.TotalMilliseconds,
        }));
        var writing = UntilCutOffAsync(WriteFramesAsync());
        try
        {
            await UntilCutOffAsync(ReadFramesAsync());
        }
        finally
        {
            _outbox.Writer.TryComplete();
            Lost?.Invoke();
            await writing;
        }
    }

    /// <summary>Keeps the connection alive, or ends it when its time is over.</summary>
    public void Tick()
    {
        lock (_gate)
        {
            var now = clock.GetUtcNow();
            if (now >= _closesAt + PingTimeout || (_awaitsPong && now >= _pinged + PingTimeout))
            {
                Abort();
            }
            else if (now >= _closesAt)
            {
                _outbox.Writer.TryWrite([.. "41"u8]);
                _outbox.Writer.TryComplete();
            }
            else if (!_awaitsPong && now >= _pinged + PingInterval)
            {
                (_pinged, _awaitsPong) = (now, true);
                Write([.. "2"u8]);
            }
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _isOver = true;
            _end.Dispose();
        }
    }

    private static async Task UntilCutOffAsync(Task work)
    {
        try
        {
            await work;
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            // That is how connections end.
        }
    }

    private void Write(byte[] frame)
    {
        if (!_outbox.Writer.TryWrite(frame) && _outbox.Reader.Count >= LongestBacklog)
        {
            Abort();
        }
    }

    private void Abort()
    {
        lock (_gate)
        {
            if (!_isOver)
            {
                // Not on this thread: the caller may hold a lock that the news of the loss needs.
                _ = _end.CancelAsync();
            }
        }
    }

    private async Task WriteFramesAsync()
    {
        try
        {
            await foreach (var frame in _outbox.Reader.ReadAllAsync(_end.Token))
            {
                await socket.SendAsync(frame, WebSocketMessageType.Text, endOfMessage: true, _end.Token);
            }

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _end.Token);
        }
        catch
        {
            Abort();
            throw;
        }
    }

    private async Task ReadFramesAsync()
    {
        var buffer = new byte[LargestFrame];
        var (length, isTooLong) = (0, false);
        while (await socket.ReceiveAsync(buffer.AsMemory(length), _end.Token) is { MessageType: not WebSocketMessageType.Close } part)
        {
            length += part.Count;
            if (part.EndOfMessage)
            {
                if (!isTooLong && part.MessageType == WebSocketMessageType.Text && !Handle(buffer.AsSpan(0, length)))
                {
                    return;
                }

                (length, isTooLong) = (0, false);
            }
            else if (length == buffer.Length)
            {
                (length, isTooLong) = (0, true);
            }

            await Throttle.PassAsync(_end.Token);
        }
    }

    /// <summary>False when the client says goodbye. What cannot be understood is left out.</summary>
    private bool Handle(ReadOnlySpan<byte> frame)
    {
        switch (frame)
        {
            case [(byte)'1'] or [(byte)'4', (byte)'1']:
                return false;
            case [(byte)'3']:
                Volatile.Write(ref _awaitsPong, false);
                break;
            case [(byte)'4', (byte)'0'] or [(byte)'4', (byte)'0', (byte)'{', ..] when !_isConnected:
                Connect();
                Interlocked.Increment(ref _received);
                break;
            case [(byte)'4', (byte)'2', .. var text]:
                Hear(Packet.Parse(text));
                Interlocked.Increment(ref _received);
                break;
        }

        return true;
    }

    private void Connect()
    {
        lock (_gate)
        {
            (_isConnected, _closesAt) = (true, null);
        }

        Write(Packet.Frame("40", new { sid = Id }));
        Connected?.Invoke();
    }

    // Whoever asks gets an answer, also before the handshake and after a dismissal: clients wait for it.
    private void Hear(Packet? packet)
    {
        if (packet is null)
        {
            return;
        }

        Received?.Invoke(packet);
        if (packet.Number is { } number)
        {
            Send(Packet.Frame($"43{number}", packet.Name == SocketEvent.Time ? [clock.GetUtcNow().ToUnixTimeMilliseconds()] : (long[])[]));
        }
    }
}
