using System.Diagnostics;

namespace Quorvel.Server;

/// <summary>
/// The server that a game on this machine plays on: one that runs already, or one started in this process. A second game
/// thus joins the first one's server, which ends with the first.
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
        var address = new Uri($"http://127.0.0.1:{options.Port}");
        var begin = Stopwatch.GetTimestamp();
        while (!await IsRunningAsync(address))
        {
            try
            {
                var server = await LocalServer.StartAsync(options);
                return new ServerFinder(server.Address, server);
            }
            catch (OccupiedException) when (Stopwatch.GetElapsedTime(begin) < patience)
            {
                await Task.Delay(250);
            }
        }

        return new ServerFinder(address, null);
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
            using var http = new HttpClient { Timeout = TimeSpan.FromSeconds(1) };
            using var reply = await http.GetAsync(new Uri(address, "/api/current/ping"));
            return reply.Headers.Contains(ApiHeader.Time);
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }
}
