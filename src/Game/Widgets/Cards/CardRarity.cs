namespace Quorvel.Game.Widgets;

/// <summary>How rarities are written and marked.</summary>
public static class CardRarity
{
    private static readonly string[] Names = ["N", "C", "UC", "R", "HR", "SR", "UR"];

    public static string NameOf(int rarity) => Names[Math.Clamp(rarity, 0, Names.Length - 1)];

    /// <summary>The mark of a rarity; the lowest has none.</summary>
    public static string? IconOf(int rarity) =>
        rarity < 1 ? null : $"home_common/UI_Cmn_100011{Math.Min(rarity, Names.Length - 1)}0_Reality_{NameOf(rarity)}";
}
