namespace Quorvel.Shared;

/// <summary>What a player can have of one thing.</summary>
public static class Totals
{
    /// <summary>Low enough that two totals, such as paid and free crystals, still add up in the clients' integers.</summary>
    public const int Most = 999_999_999;

    /// <summary>A total stops at its maximum; it never wraps round.</summary>
    public static int Plus(this int total, int gain) => (int)Math.Min(Most, (long)total + gain);
}
