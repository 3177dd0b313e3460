using System.Collections.Concurrent;
using System.Security.Cryptography;
using Quorvel.Server.Master;

namespace Quorvel.Server.Online;

public enum TicketRole
{
    Match,
    Watch,
}

/// <summary>Who may come in, and for what. Rooms have no deck yet, all other kinds of battle no room.</summary>
public sealed record Ticket(int Player, TicketRole Role, BattleKind Kind, int Deck, int Room);

/// <summary>
/// The addresses of the matching server. A client names nobody when it connects: its address is its only credential, good
/// for one connection within a minute.
/// </summary>
public sealed class Tickets(TimeProvider clock)
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromSeconds(60);

    private readonly ConcurrentDictionary<string, (Ticket Ticket, DateTimeOffset Expires)> _tickets = new();

    /// <summary>Where the server listens; known once it does.</summary>
    public Uri? Address { get; set; }

    public string Issue(Ticket ticket)
    {
        var secret = RandomNumberGenerator.GetHexString(32, lowercase: true);
        _tickets[secret] = (ticket, clock.GetUtcNow() + Lifetime);
        return $"{Address}?t={secret}";
    }

    /// <summary>The ticket, unless it is unknown, too old or used up.</summary>
    public Ticket? Redeem(string secret) =>
        _tickets.TryRemove(secret, out var issued) && clock.GetUtcNow() < issued.Expires ? issued.Ticket : null;
}
