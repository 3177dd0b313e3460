using Quorvel.Support;

namespace Quorvel.ServerTests.Online;

/// <summary>A server and people who speak to its sockets by hand.</summary>
public abstract class OnlineTest : IAsyncLifetime
{
    private readonly List<RawSocket> _sockets = [];

    protected TestServer Server { get; private set; } = null!;

    public async Task InitializeAsync() => Server = await TestServer.StartAsync();

    public async Task DisposeAsync()
    {
        _sockets.ForEach(socket => socket.Dispose());
        await Server.DisposeAsync();
        Assert.DoesNotContain(Server.Log, line => line.Contains("failed") || line.Contains("t="));
    }

    /// <summary>What a socket has been told since it was last asked, in a few words for each event.</summary>
    protected static async Task<string> HeardAsync(RawSocket socket)
    {
        await socket.SyncAsync();
        var heard = string.Join(", ", socket.Events.Select(heard => heard switch
        {
            ("room", var news) => $"{news["player"]["name"].Value} {news["status"].Value}",
            ("server", var news) => $"{news["data"]["before"].Value}>{news["data"]["after"].Value}",
            ("broad", var record) => $"{record["seq"].Value} {record["data"]["act"].Value}",
            ("finished", var result) when result["winner"].IsNull => "undecided",
            _ => heard.Name,
        }));
        socket.Events.Clear();
        return heard;
    }

    protected static async Task<string> RedirectAsync(RawSocket socket)
    {
        await socket.SyncAsync();
        return socket.Events.Single(heard => heard.Name == "redirect").Payload.Value;
    }

    protected static async Task<int> StateAsync(TestClient client) => (await client.GetAsync("player_get"))["state"]["state"].AsInt;

    protected async Task<RawSocket> ConnectAsync(JSONObject url)
    {
        _sockets.Add(await RawSocket.EnterAsync(url.Value));
        return _sockets[^1];
    }

    protected async Task<RawSocket> QueueAsync(TestClient client, int kind = 1) =>
        await ConnectAsync((await client.PostAsync("battle_enter", $$"""{"kind":{{kind}}, "deck_id":1}"""))["url"]);

    /// <summary>Cuts the line and waits until the server knows.</summary>
    protected Task DropAsync(RawSocket socket)
    {
        socket.Dispose();
        return NoticedAsync(socket);
    }

    /// <summary>Waits until the server is done with a connection.</summary>
    protected async Task NoticedAsync(RawSocket socket)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        while (Server.Traffic.Any(traffic => traffic.Id == socket.Id))
        {
            await Task.Delay(1, patience.Token);
        }
    }

    /// <summary>Lets time pass in one leap, after which everybody answers the server's ping.</summary>
    protected async Task PassAsync(int seconds)
    {
        Server.Clock.Advance(TimeSpan.FromSeconds(seconds));
        foreach (var socket in _sockets.Concat(_sockets).Where(socket => socket.IsOpen))
        {
            await socket.SyncAsync();
        }
    }
}
