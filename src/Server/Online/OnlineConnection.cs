using Quorvel.Server.Friends;
using Quorvel.Server.Sockets;

namespace Quorvel.Server.Online;

/// <summary>Somebody's connection to the matching server, in a queue or in a room.</summary>
public sealed class OnlineConnection(Peer peer, Ticket ticket, Profile profile, DateTimeOffset since)
{
    public Peer Peer { get; } = peer;

    public Ticket Ticket { get; } = ticket;

    public Profile Profile { get; } = profile;

    public DateTimeOffset Since { get; } = since;

    public int Id => Ticket.Player;

    public bool IsSpectator => Ticket.Role == TicketRole.Watch;

    public Room? Room { get; set; }

    /// <summary>How far a player in a room has come.</summary>
    public string Status { get; set; } = RoomStatus.Entered;

    public int Deck { get; set; } = ticket.Deck;
}
