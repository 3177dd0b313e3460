using System.Diagnostics;

namespace Quorvel.Server;

/// <summary>
/// The server that a game plays on: the one that uses the data folder already, or one started in this process. A user's second
/// game thus joins the first one's server, which ends with the first; another user's games have a server of their own.
/// </summary>
public sealed class ServerFinder : IAsyncDisposable
{
    private readonly LocalServer? _own;

    private ServerFinder(Uri address, LocalServer? own)
    {
        Address = address;
        _own = own;
    }

    public Uri Address { get; }

    /// <param name="patience">How long a server may take that another game has begun to start in the same moment.</param>
    /// <exception cref="IOException">There is no server and none can be started; the message says why.</exception>
    public static async Task<ServerFinder> FindOrStartAsync(ServerOptions options, TimeSpan patience)
    {
        var addressFile = new AddressFile(options.DataFolder);
        var begin = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                var server = await LocalServer.StartAsync(options);
                return new ServerFinder(server.Address, server);
            }
            catch (OccupiedException)
            {
                if (addressFile.Read() is { } address && await IsRunningAsync(address))
                {
                    return new ServerFinder(address, null);
                }

                if (Stopwatch.GetElapsedTime(begin) >= patience)
                {
                    throw;
                }

                await Task.Delay(250);
            }
        }
    }

    public async ValueTask DisposeAsync()
    {
        if (_own is not null)
        {
            await _own.DisposeAsync();
        }
    }

    private static async Task<bool> IsRunningAsync(Uri address)
    {
        try
        {
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(1) };
            using var reply = await http.GetAsync(new Uri(address, "/api/current/ping"));
            return reply.Headers.Contains(ApiHeader.Time);
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }
}
