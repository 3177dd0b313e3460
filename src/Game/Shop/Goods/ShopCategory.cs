namespace Quorvel.Game.Shop;

/// <summary>The parts of the shop, in the order of the entry screen's buttons.</summary>
public enum ShopCategory
{
    Crystals,
    Stamina,
    Sleeves,
    Decks,
    Items,
}
