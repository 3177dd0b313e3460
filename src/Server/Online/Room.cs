using Quorvel.Server.Battles;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Server.Online;

/// <summary>A private room: its owner, at most one guest, spectators, and friends who were invited.</summary>
public sealed class Room(int id, int owner, DateTimeOffset opened)
{
    public const int MostSpectators = 8;

    private static readonly TimeSpan SeatsKept = TimeSpan.FromMinutes(10);

    private readonly List<OnlineConnection> _present = [];
    private int? _guest;
    private BattleRoom? _battle;

    // Until then the room waits for players who are not there: on the way in, or after the battle.
    private DateTimeOffset _keptUntil = opened + Tickets.Lifetime;

    public int Id { get; } = id;

    public int Owner { get; } = owner;

    public HashSet<int> Invited { get; } = [];

    public bool IsClosed { get; private set; }

    public bool AdmitsSpectator => (_battle?.Spectators ?? _present.Count(connection => connection.IsSpectator)) < MostSpectators;

    /// <summary>The players who are there, the owner first.</summary>
    public List<OnlineConnection> Players => [.. _present.Where(connection => !connection.IsSpectator).OrderBy(player => player.Id != Owner)];

    public bool Admits(int player) => _battle is null && (player == Owner || _guest is null || _guest == player);

    /// <summary>Lets a player or spectator in; false when there is no place.</summary>
    public bool Enter(OnlineConnection connection)
    {
        _present.RemoveAll(other => other.Id == connection.Id);
        if (!(connection.IsSpectator ? AdmitsSpectator : Admits(connection.Id)))
        {
            return false;
        }

        if (_battle is not null)
        {
            connection.Peer.Dismiss(SocketEvent.Redirect, _battle.AddressFor(connection.Id));
            return true;
        }

        connection.Room = this;
        _present.Add(connection);
        if (!connection.IsSpectator && connection.Id != Owner)
        {
            _guest = connection.Id;
            Invited.Remove(connection.Id);
        }

        // A client takes the first news of a player for its entry, whatever status it names.
        foreach (var player in Players.Concat(Players.Where(player => player.Status != RoomStatus.Entered)))
        {
            Announce(player, player.Status);
        }

        return true;
    }

    /// <summary>An owner who invites somebody no longer waits for the last guest.</summary>
    public void Invite(int friend)
    {
        Invited.Add(friend);
        FreeEmptySeat();
    }

    public void SetStatus(OnlineConnection player, string status)
    {
        player.Status = status;
        Announce(player, status);
    }

    public void Leave(OnlineConnection connection)
    {
        if (!_present.Remove(connection) || connection.IsSpectator)
        {
            return;
        }

        Announce(connection, null);
        if (connection.Id == Owner)
        {
            Close();
        }
        else
        {
            _guest = null;
        }
    }

    /// <summary>A player takes back what they have offered; one who is not there also gives up the place kept for them.</summary>
    public void Withdraw(int player)
    {
        if (player == Owner)
        {
            Invited.Clear();
        }

        if (_battle is not null || IsSeated(player))
        {
            return;
        }

        if (player == Owner)
        {
            Close();
        }
        else if (player == _guest)
        {
            _guest = null;
        }
    }

    public void KickGuest()
    {
        if (Players.Find(player => player.Id == _guest) is { } guest)
        {
            guest.Peer.Dismiss(SocketEvent.Kicked);
            Leave(guest);
        }

        _guest = null;
    }

    /// <summary>Sends everybody on to the battle.</summary>
    public void Begin(BattleRoom battle)
    {
        _battle = battle;
        _present.ForEach(connection => connection.Peer.Dismiss(SocketEvent.Redirect, battle.AddressFor(connection.Id)));
        _present.Clear();
    }

    /// <summary>The battle is over; its players may come back.</summary>
    public void Reopen(DateTimeOffset now) => (_battle, _keptUntil) = (null, now + SeatsKept);

    public void Close()
    {
        IsClosed = true;
        _present.ForEach(connection => connection.Peer.Dismiss(SocketEvent.Kicked));
        _present.Clear();
    }

    /// <summary>Gives up the places of those who have not come.</summary>
    public void Tick(DateTimeOffset now)
    {
        if (_battle is not null || now < _keptUntil)
        {
            return;
        }

        FreeEmptySeat();
        if (!IsSeated(Owner))
        {
            Close();
        }
    }

    private bool IsSeated(int? player) => _present.Exists(connection => connection.Id == player && !connection.IsSpectator);

    private void FreeEmptySeat()
    {
        if (_battle is null && !IsSeated(_guest))
        {
            _guest = null;
        }
    }

    // Spectators are never announced: clients would draw them over the guest.
    private void Announce(OnlineConnection player, string? status)
    {
        var news = new Dictionary<string, object?>
        {
            [Player] = Fighter.Show(player.Profile, isHost: player.Id == Owner),
            [Status] = status,
        };
        _present.ForEach(connection => connection.Peer.Emit(SocketEvent.Room, news));
    }
}
