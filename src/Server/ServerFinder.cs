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

    /// <exception cref="IOException">There is no server and none can be started; the message says why.</exception>
    public static async Task<ServerFinder> FindOrStartAsync(ServerOptions options)
    {
        var address = new Uri($"http://127.0.0.1:{options.Port}");
        if (await IsRunningAsync(address))
        {
            return new ServerFinder(address, null);
        }

        try
        {
            var server = await LocalServer.StartAsync(options);
            return new ServerFinder(server.Address, server);
        }
        catch (IOException)
        {
            // Another game may have been faster.
            if (await IsRunningAsync(address))
            {
                return new ServerFinder(address, null);
            }

            throw;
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
            using var http = new HttpClient { Timeout = TimeSpan.FromSeconds(1) };
            using var reply = await http.GetAsync(new Uri(address, "/api/current/ping"));
            return reply.Headers.Contains("QV-Time");
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }
}
