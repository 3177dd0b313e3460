/*
 * Runs a LocalServer inside the test process and hands out clients for it. StartAsync builds the
 * options once, and RestartAsync starts a new LocalServer from them, so data folder, clock and log
 * outlive each restart. SignInAsync gives a client with a device but no player, and SignUpAsync
 * goes on to create the player. GiveAsync and ChangeAsync alter the state inside the server,
 * without a request that a game could send. Disposal stops the server and deletes the folder.
 */
using System.Collections.Concurrent;
using Microsoft.Extensions.Time.Testing;
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Items;
using Quorvel.Server.Sockets;

namespace Quorvel.ServerTests;

/// <summary>The real server on a free port, with a small catalogue, a clock that the test steps and its own data folder.</summary>
public sealed class TestServer : IAsyncDisposable
{
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("quorvel-server-");
    private readonly ServerOptions _options;
    private LocalServer _server = null!;

    /// <summary>
    /// The change receives the finished options and returns those to use; they also hold for later
    /// restarts. Port 0 has the system choose a free port, so servers of several tests can run side
    /// by side.
    /// </summary>
    private TestServer(Func<ServerOptions, ServerOptions>? change)
    {
        var content = Path.Combine(AppContext.BaseDirectory, "Fixture");
        var options = new ServerOptions
        {
            Port = 0,
            DataFolder = _data.FullName,
            ContentFolder = content,
            AssetFolder = content,
            Clock = Clock,
            RandomSeed = 1,
            Log = Log.Enqueue,
            Report = Log.Enqueue,
        };
        _options = change is null ? options : change(options);
    }

    /// <summary>It is a Monday, 10:00 in Japan.</summary>
    public FakeTimeProvider Clock { get; } = new(new DateTimeOffset(2026, 6, 1, 1, 0, 0, TimeSpan.Zero));

    public long Now => Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>
    /// The server may write from several threads while a test reads, hence the concurrent queue. It
    /// takes both Log and Report and is not emptied by a restart.
    /// </summary>
    public ConcurrentQueue<string> Log { get; } = [];

    public string DataFolder => _data.FullName;

    public Uri Address => _server.Address;

    public IEnumerable<Traffic> Traffic => _server.Traffic;

    public static async Task<TestServer> StartAsync(Func<ServerOptions, ServerOptions>? change = null)
    {
        var server = new TestServer(change);
        server._server = await LocalServer.StartAsync(server._options);
        return server;
    }

    /// <summary>
    /// The action runs after the old server has been disposed and before the new one starts, the
    /// only time when a test can change the files without a server using them. Reset counts for
    /// this start alone, since the stored options stay as they are.
    /// </summary>
    public async Task RestartAsync(bool reset = false, Action? meanwhile = null)
    {
        await _server.DisposeAsync();
        meanwhile?.Invoke();
        _server = await LocalServer.StartAsync(_options with { Reset = reset });
    }

    /// <summary>A new device that has signed in.</summary>
    public async Task<TestClient> SignInAsync()
    {
        // The client gets a function instead of a fixed address, so it still finds the server
        // after a restart on another port.
        var client = new TestClient(() => Address);
        await client.SignInAsync((await client.GetAsync("uuid_get")).Value);
        return client;
    }

    /// <summary>A new player.</summary>
    public async Task<TestClient> SignUpAsync(string name = "ユイ")
    {
        var client = await SignInAsync();
        // The name is put into the JSON text as it is, so it must not contain quotation marks or
        // backslashes.
        await client.PostAsync("gamestart", $$"""{"character_id":1, "name":"{{name}}"}""");
        return client;
    }

    /// <summary>Gives things as the game would, without having to earn them.</summary>
    public Task GiveAsync(TestClient client, params Item[] items) =>
        ChangeAsync(client, scope => Array.ForEach(items, item => scope.Grant(item, new Source("テスト"))));

    public async Task ChangeAsync(TestClient client, Action<IPlayerScope> change)
    {
        // The id comes from the server's own reply, so the client must be signed in and have a
        // player.
        var id = (await client.GetAsync("player_get"))["id"].AsInt;
        await _server.ChangeAsync(call => change(call.FindPlayer(id)!));
    }

    public Task ChangeAsync(Action<Call> change) => _server.ChangeAsync(change);

    public async ValueTask DisposeAsync()
    {
        // The server has to let go of its database before the folder can be deleted.
        await _server.DisposeAsync();
        _data.Delete(recursive: true);
    }
}
