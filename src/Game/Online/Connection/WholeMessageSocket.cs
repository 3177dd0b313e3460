/*
 * Carries the WebSocket traffic of a link. ConnectAsync opens the socket and starts a background
 * loop, which joins the pieces of a message and pushes the whole text to the subscribers of
 * TextObservable. The end of that loop, by a close frame or by an exception, reaches them as an
 * error of the same stream. Sending and closing go straight to the inner socket, which must have
 * been connected before.
 */
using System.Buffers;
using System.Net.WebSockets;
using System.Reactive.Subjects;
using System.Text;
using SocketIOClient.Transport;

namespace Quorvel.Game.Online;

/// <summary>
/// The WebSocket below a <see cref="SocketLink"/>. It gathers a message in a buffer that doubles; the library's own copies
/// all that has come with every further piece, which takes minutes for the log of a long battle.
/// </summary>
internal sealed class WholeMessageSocket : IClientWebSocket
{
    private const int PieceSize = 8 * 1024;

    private readonly ClientWebSocket _socket = new();
    private readonly Subject<string> _texts = new();
    private readonly Subject<byte[]> _bytes = new();

    public IObservable<string> TextObservable => _texts;

    /// <summary>The servers speak text alone.</summary>
    public IObservable<byte[]> BytesObservable => _bytes;

    public async Task ConnectAsync(Uri uri, CancellationToken cancellationToken)
    {
        await _socket.ConnectAsync(uri, cancellationToken);
        _ = Task.Run(ListenAsync, CancellationToken.None);
    }

    public Task DisconnectAsync(CancellationToken cancellationToken) =>
        _socket.CloseAsync(WebSocketCloseStatus.NormalClosure, "", cancellationToken);

    public Task SendAsync(byte[] bytes, TransportMessageType type, bool endOfMessage, CancellationToken cancellationToken) =>
        _socket.SendAsync(bytes, (WebSocketMessageType)type, endOfMessage, cancellationToken);

    public void AddHeader(string key, string val) => _socket.Options.SetRequestHeader(key, val);

    public void Dispose()
    {
        _texts.Dispose();
        _bytes.Dispose();
        _socket.Dispose();
    }

    private async Task ListenAsync()
    {
        try
        {
            await ReadMessagesAsync();
            // A close frame ends the reading without an exception, so the error is raised here to
            // let the subscribers learn of the end.
            _texts.OnError(new WebSocketException(WebSocketError.ConnectionClosedPrematurely));
        }
        catch (Exception fault)
        {
            // A disposed subject has no observers and would throw on OnError, so a fault that
            // follows Dispose ends here quietly.
            if (_texts.HasObservers)
            {
                _texts.OnError(fault);
            }
        }
    }

    private async Task ReadMessagesAsync()
    {
        var message = new ArrayBufferWriter<byte>(PieceSize);
        while (await _socket.ReceiveAsync(message.GetMemory(PieceSize), default) is { MessageType: not WebSocketMessageType.Close } piece)
        {
            // Moves the write position on; without it the next piece would overwrite this one.
            message.Advance(piece.Count);
            if (piece.EndOfMessage)
            {
                // Decoded only when complete, as a UTF-8 character may be split between two
                // pieces.
                _texts.OnNext(Encoding.UTF8.GetString(message.WrittenSpan));
                message.ResetWrittenCount();
            }
        }
    }
}
