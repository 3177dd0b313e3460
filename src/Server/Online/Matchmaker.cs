/*
 * Brings connected players into battles, through a queue or a private room. Admit registers a
 * connection and either pairs it with somebody waiting or enters it into its room; Hear then
 * handles what a room's players send, and starts the battle when both are ready. Tick clears out
 * dismissed connections and gives those who have waited too long a computer as rival. Each path
 * checks a player's stored deck through SideOf shortly before opening a battle in the arena, then
 * sends the players to their addresses there.
 */
using Quorvel.Server.Api;
using Quorvel.Server.Battles;
using Quorvel.Server.Sockets;
using Quorvel.Server.Storage;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Server.Online;

/// <summary>
/// The matching server: it pairs those who wait for a battle of one kind, and runs the private rooms. All of it happens in
/// the database's turn, so no call sees a pairing half done.
/// </summary>
public sealed class Matchmaker(World world, Database database, Arena arena)
{
    /// <summary>Everybody who is connected, the longest waiting first.</summary>
    private readonly List<OnlineConnection> _connections = [];

    /// <summary>
    /// Dismissed connections stay in the list until the next Tick, so they have to be filtered out
    /// here.
    /// </summary>
    private IEnumerable<OnlineConnection> Queue =>
        _connections.Where(connection => connection.Ticket.Kind != BattleKind.Room && !connection.Peer.IsDismissed);

    public void Admit(Peer peer, Ticket ticket) => database.Hold(() =>
    {
        var connection = new OnlineConnection(peer, ticket, Commit(call => call.FindProfile(ticket.Player)!), world.Timer.GetUtcNow());
        // Must come before the connection is added: Replace looks for a live connection of the
        // same player and would otherwise find, and dismiss, the new one.
        Replace(connection);
        _connections.Add(connection);
        peer.Received += packet => WhileItCounts(connection, () => Hear(connection, packet));
        peer.Lost += () => WhileItCounts(connection, () => Leave(connection));
        peer.Emit(SocketEvent.Authorized);

        if (ticket.Kind != BattleKind.Room)
        {
            Pair(connection);
        }
        else if (world.Rooms.Find(ticket.Room)?.Enter(connection) != true)
        {
            // Reached when the room no longer exists as well as when it does not let the
            // connection in.
            peer.Dismiss(SocketEvent.Kicked);
        }
    });

    public void Tick() => database.Hold(() =>
    {
        _connections.RemoveAll(connection => connection.Peer.IsDismissed);
        world.Rooms.Tick();
        var waitedLongEnough = world.Timer.GetUtcNow() - world.Options.PairWait;
        foreach (var connection in Queue.Where(connection => connection.Since <= waitedLongEnough).ToList())
        {
            if (SideOf(connection) is { } side)
            {
                // The computer's side is made from the player's own, and the battle is open before
                // the player is redirected to it.
                Redirect(arena.Open(connection.Ticket, [side, Commit(call => Fighter.ComputerFor(call, side))]), connection);
            }
            else
            {
                connection.Peer.Dismiss(SocketEvent.NoConnection);
            }
        }
    });

    /// <summary>
    /// Each player gets an address of their own, by which the arena knows whose seat the connection
    /// is for.
    /// </summary>
    private static void Redirect(BattleRoom battle, params OnlineConnection[] players) =>
        Array.ForEach(players, player => player.Peer.Dismiss(SocketEvent.Redirect, battle.AddressFor(player.Id)));

    private static void Leave(OnlineConnection connection)
    {
        connection.Peer.Dismiss();
        connection.Room?.Leave(connection);
    }

    /// <summary>
    /// A connection that was already dismissed is ignored. That keeps a player who was redirected
    /// into a battle, or replaced by a newer connection, from leaving the room when the old line
    /// drops.
    /// </summary>
    private void WhileItCounts(OnlineConnection connection, Action work) => database.Hold(() =>
    {
        if (!connection.Peer.IsDismissed)
        {
            work();
        }
    });

    /// <summary>A player waits in one place at a time. Coming anew to the same place is not leaving it.</summary>
    private void Replace(OnlineConnection connection)
    {
        if (_connections.Find(other => other.Id == connection.Id && !other.Peer.IsDismissed) is not { } old)
        {
            return;
        }

        old.Peer.Dismiss();
        // With an equal ticket the old connection does not leave its room here; Admit then has the
        // new one enter that room.
        if (old.Ticket != connection.Ticket)
        {
            old.Room?.Leave(old);
        }
    }

    private void Hear(OnlineConnection connection, Packet packet)
    {
        // For spectators the room is null, so cancelling is the one message that has an effect for
        // them.
        var room = connection.IsSpectator ? null : connection.Room;
        switch (packet.Name)
        {
            case SocketEvent.Cancel:
                Leave(connection);
                break;
            case SocketEvent.Kick when room?.Owner == connection.Id:
                room.KickGuest();
                break;
            case SocketEvent.ReadyCancel:
                room?.SetStatus(connection, RoomStatus.Choosing);
                break;
            case SocketEvent.Ready when room is not null:
                // A message without a deck id selects deck 0. The deck is set first because
                // SideOf, on the next line, reads it from the connection.
                connection.Deck = packet.Payload.Int(DeckId) ?? 0;
                room.SetStatus(connection, SideOf(connection) is null ? RoomStatus.Choosing : RoomStatus.Ready);
                BeginWhenReady(room);
                break;
        }
    }

    private void Pair(OnlineConnection newcomer)
    {
        if (SideOf(newcomer) is not { } side)
        {
            newcomer.Peer.Dismiss(SocketEvent.NoConnection);
            return;
        }

        // Tries the longest waiting first. Dismissing somebody does not alter the list itself, so
        // the loop can go on past those whose deck no longer fits. If nobody is found, the
        // newcomer stays queued for a later arrival or for Tick.
        foreach (var other in Queue.Where(other => other != newcomer && other.Ticket.Event == newcomer.Ticket.Event))
        {
            if (SideOf(other) is { } otherSide)
            {
                Redirect(arena.Open(newcomer.Ticket, [otherSide, side]), other, newcomer);
                return;
            }

            other.Peer.Dismiss(SocketEvent.NoConnection);
        }
    }

    private void BeginWhenReady(Room room)
    {
        // Matches exactly two players who are both ready; with a guest missing or still choosing,
        // nothing happens.
        if (room.Players is not [{ Status: RoomStatus.Ready } owner, { Status: RoomStatus.Ready } guest])
        {
            return;
        }

        // Both are checked again, since the one who was ready first may have changed their stored
        // deck while waiting for the other.
        switch (SideOf(owner), SideOf(guest))
        {
            case ({ } first, { } second):
                room.Begin(arena.Open(owner.Ticket, [first, second], room));
                break;
            case var (first, _):
                // One player is sent back to choosing. If neither is fit it is the owner, and the
                // guest is checked again once the owner is ready.
                room.SetStatus(first is null ? owner : guest, RoomStatus.Choosing);
                break;
        }
    }

    /// <summary>The player as stored now, which may have changed while waiting; null when that is not fit to fight.</summary>
    private ReplaySide? SideOf(OnlineConnection connection) =>
        Commit(call => Fighter.Of(call.FindPlayer(connection.Id)!, connection.Deck, isHost: connection.Room?.Owner == connection.Id));

    /// <summary>
    /// Runs the work as a call without arguments and hands back its value, so each SideOf is a
    /// commit of its own.
    /// </summary>
    private T Commit<T>(Func<Call, T> work) => database.Commit(records => work(new Call(world, records, Arguments.None)));
}
