using System.Buffers;
using System.Net;

namespace Quorvel.Engine.Web;

/// <summary>
/// One HTTP exchange. Its receiver is called on the thread that carries the transfer, one call at a time; the request is
/// done in a later frame of the main thread.
/// </summary>
public sealed class WebRequest(string method, string url) : AsyncOperation, IDisposable
{
    private const int ChunkSize = 65536;

    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        MaxConnectionsPerServer = 16,
        PooledConnectionIdleTimeout = TimeSpan.FromSeconds(30),
        UseCookies = false,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
        DefaultRequestVersion = HttpVersion.Version11,
    };

    private readonly CancellationTokenSource _abort = new();
    private readonly List<(string Name, string Value)> _headers = [];

    // For all of the process: web sockets, which only open after a request, go by the same rule.
    static WebRequest() => HttpClient.DefaultProxy = new OutwardProxy(HttpClient.DefaultProxy);

    /// <summary>The address.</summary>
    public string Url { get; } = url;

    /// <summary>What is sent with the request; null for nothing.</summary>
    public byte[]? Body { get; set; }

    /// <summary>Takes the reply's body; without one it is dropped.</summary>
    public WebReceiver? Receiver { get; set; }

    /// <summary>Why the exchange failed; null when a reply of any status arrived whole.</summary>
    public string? Error { get; private set; }

    /// <summary>The reply's status, 0 without a reply.</summary>
    public int Status { get; private set; }

    /// <summary>The reply's headers; null without a reply.</summary>
    public Dictionary<string, string>? ResponseHeaders { get; private set; }

    /// <summary>Adds a header as it stands.</summary>
    public void SetHeader(string name, string value) => _headers.Add((name, value));

    /// <summary>Starts the exchange.</summary>
    public void Send() => OutsideWork.Run(Exchange, Finish, failure => Finish(failure.Message));

    /// <summary>Ends the exchange as failed.</summary>
    public void Abort() => _abort.Cancel();

    /// <summary>Releases a request that is done.</summary>
    public void Dispose() => _abort.Dispose();

    private async Task<string?> Exchange()
    {
        try
        {
            using var request = CreateMessage();
            using var response = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _abort.Token)
                .ConfigureAwait(false);
            Status = (int)response.StatusCode;
            ResponseHeaders = ReadHeaders(response);
            return await ReceiveBody(response.Content).ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            return "Request aborted";
        }
    }

    private HttpRequestMessage CreateMessage()
    {
        var address = new Uri(Url);
        if (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback)
        {
            throw new HttpRequestException("Addresses on other machines need https.");
        }

        var request = new HttpRequestMessage(new(method), address);
        if (Body is not null)
        {
            request.Content = new ByteArrayContent(Body);
        }

        foreach (var (name, value) in _headers)
        {
            if (!request.Headers.TryAddWithoutValidation(name, value))
            {
                request.Content?.Headers.TryAddWithoutValidation(name, value);
            }
        }

        return request;
    }

    private async Task<string?> ReceiveBody(HttpContent content)
    {
        if (content.Headers.ContentLength is { } length)
        {
            Receiver?.ReceiveContentLength((int)Math.Min(length, int.MaxValue));
        }

        var buffer = ArrayPool<byte>.Shared.Rent(ChunkSize);
        try
        {
            using var body = await content.ReadAsStreamAsync(_abort.Token).ConfigureAwait(false);
            int count;
            while ((count = await body.ReadAsync(buffer, _abort.Token).ConfigureAwait(false)) > 0)
            {
                if (Receiver?.ReceiveData(buffer.AsSpan(0, count)) == false)
                {
                    return "The received data could not be used";
                }
            }
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }

        Receiver?.CompleteContent();
        return null;
    }

    private static Dictionary<string, string> ReadHeaders(HttpResponseMessage response) =>
        response.Headers.Concat(response.Content.Headers).ToDictionary(
            header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);

    private void Finish(string? error)
    {
        Error = error;
        Complete();
    }
}
