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
    private readonly List<Visitor> _visitors = [];

    private IEnumerable<Visitor> Queue =>
        _visitors.Where(visitor => visitor.Ticket.Kind != BattleKind.Room && !visitor.Peer.IsDismissed);

    public void Admit(Peer peer, Ticket ticket) => database.Hold(() =>
    {
        var visitor = new Visitor(peer, ticket, Commit(call => call.FindProfile(ticket.Player)!), world.Timer.GetUtcNow());
        Replace(visitor);
        _visitors.Add(visitor);
        peer.Received += packet => WhileItCounts(visitor, () => Hear(visitor, packet));
        peer.Lost += () => WhileItCounts(visitor, () => Leave(visitor));
        peer.Emit(SocketEvent.Authorized);

        if (ticket.Kind != BattleKind.Room)
        {
            Pair(visitor);
        }
        else if (world.Rooms.Find(ticket.Room)?.Enter(visitor) != true)
        {
            peer.Dismiss(SocketEvent.Kicked);
        }
    });

    public void Tick() => database.Hold(() =>
    {
        _visitors.RemoveAll(visitor => visitor.Peer.IsDismissed);
        world.Rooms.Tick();
        var waitedLongEnough = world.Timer.GetUtcNow() - world.Options.PairWait;
        foreach (var visitor in Queue.Where(visitor => visitor.Since <= waitedLongEnough).ToList())
        {
            if (SideOf(visitor) is { } side)
            {
                Redirect(arena.Open(visitor.Ticket, [side, Commit(call => Fighter.ComputerFor(call, side))]), visitor);
            }
            else
            {
                visitor.Peer.Dismiss(SocketEvent.NoConnection);
            }
        }
    });

    private static void Redirect(BattleRoom battle, params Visitor[] players) =>
        Array.ForEach(players, player => player.Peer.Dismiss(SocketEvent.Redirect, battle.AddressFor(player.Id)));

    private static void Leave(Visitor visitor)
    {
        visitor.Peer.Dismiss();
        visitor.Room?.Leave(visitor);
    }

    private void WhileItCounts(Visitor visitor, Action work) => database.Hold(() =>
    {
        if (!visitor.Peer.IsDismissed)
        {
            work();
        }
    });

    /// <summary>A player waits in one place at a time. Coming anew to the same place is not leaving it.</summary>
    private void Replace(Visitor visitor)
    {
        if (_visitors.Find(other => other.Id == visitor.Id && !other.Peer.IsDismissed) is not { } old)
        {
            return;
        }

        old.Peer.Dismiss();
        if (old.Ticket != visitor.Ticket)
        {
            old.Room?.Leave(old);
        }
    }

    private void Hear(Visitor visitor, Packet packet)
    {
        var room = visitor.IsSpectator ? null : visitor.Room;
        switch (packet.Name)
        {
            case SocketEvent.Cancel:
                Leave(visitor);
                break;
            case SocketEvent.Kick when room?.Owner == visitor.Id:
                room.KickGuest();
                break;
            case SocketEvent.ReadyCancel:
                room?.SetStatus(visitor, RoomStatus.Choosing);
                break;
            case SocketEvent.Ready when room is not null:
                visitor.Deck = packet.Payload.Int(DeckId) ?? 0;
                room.SetStatus(visitor, SideOf(visitor) is null ? RoomStatus.Choosing : RoomStatus.Ready);
                BeginWhenReady(room);
                break;
        }
    }

    private void Pair(Visitor newcomer)
    {
        if (SideOf(newcomer) is not { } side)
        {
            newcomer.Peer.Dismiss(SocketEvent.NoConnection);
            return;
        }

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
        if (room.Players is not [{ Status: RoomStatus.Ready } owner, { Status: RoomStatus.Ready } guest])
        {
            return;
        }

        switch (SideOf(owner), SideOf(guest))
        {
            case ({ } first, { } second):
                room.Begin(arena.Open(owner.Ticket, [first, second], room));
                break;
            case var (first, _):
                room.SetStatus(first is null ? owner : guest, RoomStatus.Choosing);
                break;
        }
    }

    /// <summary>The player as stored now, which may have changed while waiting; null when that is not fit to fight.</summary>
    private ReplaySide? SideOf(Visitor visitor) =>
        Commit(call => Fighter.Of(call.FindPlayer(visitor.Id)!, visitor.Deck, isHost: visitor.Room?.Owner == visitor.Id));

    private T Commit<T>(Func<Call, T> work) => database.Commit(records => work(new Call(world, records, Arguments.None)));
}
