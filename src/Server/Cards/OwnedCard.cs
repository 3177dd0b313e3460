namespace Quorvel.Server.Cards;

/// <summary>All copies of one card that a player has. They grow together.</summary>
public sealed class OwnedCard
{
    public required int Id { get; init; }

    public int Count { get; set; }

    public int Chance { get; set; }

    public int Evolution { get; set; }

    /// <summary>When the last copy came.</summary>
    public long Time { get; set; }

    public bool IsNew { get; set; }

    public bool IsLocked { get; set; }

    public int BuddyPoints { get; set; }
}
