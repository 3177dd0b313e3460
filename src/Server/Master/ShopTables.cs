namespace Quorvel.Server.Master;

/// <summary>An item on sale. A limit is how many a player may own; 0 for any number.</summary>
public sealed record ShopOffer(Item Price, bool IsShown, int Limit, ValidityWindow Window);

/// <summary>Crystals sold for money through the phone store.</summary>
public sealed record CrystalPack(int Id, string Product, int Yen, int Crystals, Item Extra, int Limit);

/// <summary>A deck on sale, with its cards and their evolution levels.</summary>
public sealed record PrebuiltDeck(string Name, Item Price, ValidityWindow Window, IReadOnlyList<(int Card, int Evolution)> Cards);

/// <summary>What the shop sells besides boosters.</summary>
public sealed class ShopTables(TableFolder master)
{
    public IReadOnlyDictionary<int, ShopOffer> Items { get; } = master.Keyed("shop.json").ToDictionary(
        row => row.Id,
        row => new ShopOffer(
            new Item(row.Row["iid"].AsInt, row.Row["icount"].AsInt),
            row.Row["show"].AsInt == 1,
            row.Row["limit"].AsInt,
            row.Row.Window()));

    public IReadOnlyDictionary<int, CrystalPack> CrystalPacks { get; } = master.Keyed("purchase.json").ToDictionary(
        row => row.Id,
        row => new CrystalPack(
            row.Id,
            row.Row["google_id"].Value,
            row.Row["price"].AsInt,
            row.Row["crystal"].AsInt,
            new Item(row.Row["iid"].AsInt, row.Row["icount"].AsInt),
            row.Row["limit"].AsInt));

    public IReadOnlyDictionary<int, PrebuiltDeck> PrebuiltDecks { get; } = master.Keyed("prebuilt_deck.json").ToDictionary(
        row => row.Id,
        row => new PrebuiltDeck(
            row.Row["name"].Value,
            new Item(row.Row["need"].AsInt, row.Row["amount"].AsInt),
            row.Row.Window(),
            [.. master.Rows($"prebuilt_deck_card/prebuilt_deck_card{row.Id}.json")
                .Select(card => (card["cardId"].AsInt, card["elv"].AsInt))]));
}
