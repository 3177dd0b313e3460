/*
 * Maps a rarity number to its label by array position, so the order of the labels is the mapping.
 */
namespace Quorvel.Shared;

/// <summary>How rarities are written.</summary>
public static class Rarity
{
    private static readonly string[] Names = ["N", "C", "UC", "R", "HR", "SR", "UR"];

    public static int Highest => Names.Length - 1;

    /// <summary>
    /// Clamping keeps the index valid: -1 gives N and 9 gives UR.
    /// </summary>
    public static string NameOf(int rarity) => Names[Math.Clamp(rarity, 0, Highest)];
}
