namespace Quorvel.Game.Widgets;

public static class CardRarity
{
    /// <summary>The mark of a rarity; the lowest has none.</summary>
    public static string? IconOf(int rarity) =>
        rarity < 1 ? null : $"home_common/UI_Cmn_100011{Math.Min(rarity, Rarity.Highest)}0_Reality_{Rarity.NameOf(rarity)}";
}
