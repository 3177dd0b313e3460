using System.Collections.Concurrent;
using System.Text.Json;
using System.Web;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Quorvel.Game.Online;

/// <summary>
/// One Socket.IO connection, from its opening to its end. The library works on threads of its own; here its events arrive
/// on the main thread in their order, and none after <see cref="Dispose"/>. An address holds a ticket, and the library's
/// exceptions may hold the address, so of these only the kinds are logged.
/// </summary>
public sealed class SocketLink : IDisposable
{
    private static readonly ConcurrentDictionary<SocketLink, bool> Links = new();

    private readonly SocketIO _socket;
    private readonly Action _onLost;
    private Task _sending;
    private bool _isClosed;
    private int _received;

    private SocketLink(Uri address, Action<string, JSONObject> onEvent, Action onLost)
    {
        _onLost = onLost;
        _socket = new SocketIO(address, new SocketIOOptions
        {
            EIO = 4,
            Transport = TransportProtocol.WebSocket,
            Reconnection = false,
            // The library drops the query of the address that it is given.
            Query = [new("t", HttpUtility.ParseQueryString(address.Query)["t"] ?? "")],
        })
        {
            ClientWebSocketProvider = static () => new WholeMessageSocket(),
        };
        _socket.OnAny((name, response) => Receive(response, payload => onEvent(name, payload)));
        _socket.OnPing += (_, _) => Deliver(() => Silence = 0);
        _socket.OnDisconnected += (_, _) => Lose();
        Links[this] = true;
        _sending = Task.Run(() => TryAsync(_socket.ConnectAsync));
    }

    /// <summary>The links that have neither been closed nor lost.</summary>
    public static ICollection<SocketLink> Living => Links.Keys;

    /// <summary>What the server calls this connection, once it has accepted it.</summary>
    public string? Id => _socket.Id;

    /// <summary>How many packets were sent, the entry counting as one.</summary>
    public int Sent { get; private set; } = 1;

    public int Received => Volatile.Read(ref _received);

    /// <summary>Seconds since the server was last heard, as the owner of the link counts them.</summary>
    public float Silence { get; set; }

    /// <summary>Begins to connect; null for an address that is none, or that would carry its ticket in the clear.</summary>
    public static SocketLink? Open(string? url, Action<string, JSONObject> onEvent, Action onLost) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address)
        && (address.Scheme is "https" or "wss" || (address.Scheme is "http" or "ws" && address.IsLoopback))
            ? new SocketLink(address, onEvent, onLost)
            : null;

    public static void Reset()
    {
        foreach (var link in Living)
        {
            link.Dispose();
        }
    }

    /// <summary>Sends an event after all earlier ones. With <paramref name="onAnswer"/> the server is asked for an answer.</summary>
    public void Emit(string name, JSONObject? payload = null, Action<JSONObject>? onAnswer = null)
    {
        object[] values = payload is null ? [] : [JsonElement.Parse(payload.ToString())];
        Sent++;
        Enqueue(() => onAnswer is null
            ? _socket.EmitAsync(name, values)
            : _socket.EmitAsync(name, answer => Receive(answer, onAnswer), values));
    }

    /// <summary>What has been emitted still goes out.</summary>
    public void Dispose()
    {
        if (_isClosed)
        {
            return;
        }

        _isClosed = true;
        Links.TryRemove(this, out _);
        Enqueue(async () =>
        {
            using (_socket)
            {
                await _socket.DisconnectAsync();
            }
        });
    }

    private static JSONObject Read(SocketIOResponse response) => (response.Count > 0 ? response.GetValue(0) : default) switch
    {
        { ValueKind: JsonValueKind.Object or JsonValueKind.Array } value => JSON.Parse(value.GetRawText())!,
        var value => new JSONData(value.ToString()),
    };

    private void Enqueue(Func<Task> work) => _sending = _sending.ContinueWith(_ => TryAsync(work), TaskScheduler.Default).Unwrap();

    private async Task TryAsync(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception fault)
        {
            var kinds = new List<string>();
            for (var cause = fault; cause is not null; cause = cause.InnerException)
            {
                kinds.Add(cause.GetType().Name);
            }

            OutsideWork.Post(() => GameLog.Warning($"A connection failed: {string.Join(" by ", kinds)}"));
            Lose();
        }
    }

    private void Receive(SocketIOResponse response, Action<JSONObject> handle)
    {
        var payload = Read(response);
        Deliver(() => handle(payload));
        Interlocked.Increment(ref _received);
    }

    private void Lose()
    {
        Deliver(() =>
        {
            Dispose();
            _onLost();
        });
        Links.TryRemove(this, out _);
    }

    private void Deliver(Action action) => OutsideWork.Post(() =>
    {
        if (!_isClosed)
        {
            action();
        }
    });
}
