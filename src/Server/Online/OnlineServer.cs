using System.Collections.Concurrent;
using Quorvel.Server.Sockets;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Online;

/// <summary>
/// The one door to the matching server and the battle server: a client's ticket says where it belongs. It also beats the
/// time by which every wait behind it is measured.
/// </summary>
public sealed class OnlineServer : IDisposable
{
    private static readonly TimeSpan Beat = TimeSpan.FromMilliseconds(250);

    private readonly ConcurrentDictionary<string, Peer> _peers = new();
    private readonly CancellationTokenSource _stopping = new();
    private readonly Lock _ticking = new();
    private readonly World _world;
    private readonly Arena _arena;
    private readonly Matchmaker _matchmaker;
    private readonly ITimer _timer;

    public OnlineServer(World world, Database database)
    {
        _world = world;
        _arena = new Arena(world, database);
        _matchmaker = new Matchmaker(world, database, _arena);
        _timer = world.Clock.CreateTimer(_ => Tick(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        _timer.Change(Beat, Timeout.InfiniteTimeSpan);
    }

    public IEnumerable<Traffic> Traffic => _peers.Values.Select(peer => peer.Traffic);

    public async Task AcceptAsync(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest || context.Request.Query["EIO"] != "4")
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            await context.Response.WriteAsJsonAsync(new { code = 0, message = "Only Engine.IO 4 over WebSocket is spoken here." });
            return;
        }

        var secret = context.Request.Query["t"].ToString();
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        using var peer = new Peer(socket, _world.Timer);
        peer.Connected += () => Admit(peer, secret);
        _peers[peer.Id] = peer;
        try
        {
            await peer.RunAsync(_stopping.Token);
        }
        catch (Exception e)
        {
            _world.Options.Report($"A connection failed: {e}");
        }
        finally
        {
            _peers.TryRemove(peer.Id, out _);
        }
    }

    /// <summary>Stops the time and cuts every connection.</summary>
    public void Dispose()
    {
        lock (_ticking)
        {
            _timer.Dispose();
            _stopping.Cancel();
        }
    }

    // A bad ticket is told as an event, since a refused handshake would look like a lost connection.
    private void Admit(Peer peer, string secret)
    {
        if (_world.Tickets.Redeem(secret) is { } ticket)
        {
            _matchmaker.Admit(peer, ticket);
        }
        else if (!_arena.Admit(peer, secret))
        {
            peer.Dismiss(SocketEvent.NoConnection);
        }
    }

    private void Tick()
    {
        lock (_ticking)
        {
            if (_stopping.IsCancellationRequested)
            {
                return;
            }

            Action[] ticks =
            [
                .. _peers.Values.Select(peer => (Action)peer.Tick),
                .. _arena.Battles.Select(battle => (Action)battle.Tick),
                _arena.Tick,
                _matchmaker.Tick,
            ];
            Array.ForEach(ticks, Guard);
            // Set anew each time, so that a clock which leaps brings one beat and not all that it has skipped.
            _timer.Change(Beat, Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>One room's failure must not stop the time of the others.</summary>
    private void Guard(Action tick)
    {
        try
        {
            tick();
        }
        catch (Exception e)
        {
            _world.Options.Report($"A timer failed: {e}");
        }
    }
}
