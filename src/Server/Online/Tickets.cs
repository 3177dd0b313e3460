namespace Quorvel.Server.Online;

public enum TicketRole
{
    Match,
    Watch,
}

/// <summary>Who may come in, and for what. Rooms have no deck yet, all other kinds of battle no room.</summary>
public sealed record Ticket(int Player, TicketRole Role, BattleKind Kind, int Deck, int Room, int Event = 0);

/// <summary>
/// The addresses of the matching server. A client names nobody when it connects: its address is its only credential, good
/// for one connection within a minute.
/// </summary>
public sealed class Tickets(TimeProvider clock)
{
    public static readonly TimeSpan Lifetime = TimeSpan.FromSeconds(60);

    private readonly ExpiringTokens<Ticket> _tickets = new(clock, Lifetime);

    /// <summary>Where the server listens; known once it does.</summary>
    public Uri? Address { get; set; }

    public string Issue(Ticket ticket) => AddressOf(_tickets.Issue(ticket));

    public string AddressOf(string secret) => $"{Address}?t={secret}";

    /// <summary>The ticket, unless it is unknown, too old or used up.</summary>
    public Ticket? Redeem(string secret) => _tickets.Redeem(secret);
}
