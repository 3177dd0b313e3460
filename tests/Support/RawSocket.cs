using System.Net.WebSockets;
using System.Text;

namespace Quorvel.Support;

/// <summary>A client of the matching or battle server that writes its frames by hand, and reads only when it is told to.</summary>
public sealed class RawSocket : IDisposable
{
    private readonly ClientWebSocket _socket = new();
    private readonly byte[] _buffer = new byte[64 * 1024];

    /// <summary>What the server calls this connection.</summary>
    public string Id { get; private set; } = "";

    public bool IsOpen => _socket.State == WebSocketState.Open;

    public bool AnswersPings { get; set; } = true;

    /// <summary>The events that have been read and not yet taken.</summary>
    public List<(string Name, JSONObject Payload)> Events { get; } = [];

    /// <summary>The events in the server's own letters.</summary>
    public List<string> Frames { get; } = [];

    /// <summary>Connects to any WebSocket, without a word.</summary>
    public static async Task<RawSocket> OpenAsync(Uri address)
    {
        var socket = new RawSocket();
        await socket._socket.ConnectAsync(address, CancellationToken.None);
        return socket;
    }

    /// <summary>Connects to an address with a ticket and reads the server's first events.</summary>
    public static async Task<RawSocket> EnterAsync(string url)
    {
        var address = new Uri(url);
        var socket = await OpenAsync(new Uri($"ws://{address.Authority}/socket.io/{address.Query}&EIO=4&transport=websocket"));
        socket.Id = JSON.Parse((await socket.ReadAsync())![1..])!["sid"].Value;
        await socket.SendAsync("40");
        await socket.SyncAsync();
        return socket;
    }

    public Task SendAsync(string frame) => SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text);

    public Task SendAsync(byte[] frame, WebSocketMessageType type) => _socket.SendAsync(frame, type, endOfMessage: true, CancellationToken.None);

    /// <summary>Sends an event and waits until the server has dealt with it.</summary>
    public async Task EmitAsync(string name, string payload = "{}")
    {
        await SendAsync($"""42["{name}",{payload}]""");
        await SyncAsync();
    }

    /// <summary>Reads all that the server has sent so far: it answers a question only after that.</summary>
    public async Task SyncAsync()
    {
        try
        {
            await SendAsync("""420["time"]""");
            while (await ReadAsync() is { } frame && !frame.StartsWith("430[", StringComparison.Ordinal))
            {
                if (frame.StartsWith("42", StringComparison.Ordinal) && JSON.Parse(frame[2..]) is { } packet)
                {
                    Events.Add((packet[0].Value, packet[1]));
                    Frames.Add(frame[2..]);
                }
            }
        }
        catch (WebSocketException)
        {
            // The server has cut the line, which IsOpen tells.
        }
    }

    /// <summary>The next frame but a ping; null when the server has closed.</summary>
    public async Task<string?> ReadAsync()
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        using var frame = new MemoryStream();
        WebSocketReceiveResult part;
        do
        {
            part = await _socket.ReceiveAsync(_buffer, patience.Token);
            frame.Write(_buffer, 0, part.Count);
        }
        while (!part.EndOfMessage);

        if (part.MessageType == WebSocketMessageType.Close)
        {
            await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, patience.Token);
            return null;
        }

        var text = Encoding.UTF8.GetString(frame.ToArray());
        if (text == "2" && AnswersPings)
        {
            await SendAsync("3");
        }

        return text == "2" ? await ReadAsync() : text;
    }

    public void Dispose() => _socket.Dispose();
}
