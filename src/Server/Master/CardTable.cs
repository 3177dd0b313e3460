namespace Quorvel.Server.Master;

/// <summary>A card at one evolution level.</summary>
public sealed record CardLevel(
    int Number, int Suit, int Type, int Rarity, int Race,
    int ChancePerCopy, int MaxChance, int MaxChanceBonus, int SynthesisGold, int Skin, IReadOnlyList<Item> Yield)
{
    public int Luck(int chance) => GrowthFormula.Luck(chance, MaxChance, MaxChanceBonus);
}

/// <summary>What the step to the next evolution level takes.</summary>
public sealed record Evolution(int Chance, int Gold, IReadOnlyList<Item> Items);

public sealed class Card(int id, string name)
{
    private readonly List<CardLevel> _levels = [];

    public int Id { get; } = id;

    public string Name { get; } = name;

    /// <summary>Every player has it from the start, such as the Joker: it neither grows nor goes nor comes in boosters.</summary>
    public bool IsInEveryDeck => Id >= CardCodes.JOKER;

    /// <summary>The step to level 1 first.</summary>
    public List<Evolution> Evolutions { get; } = [];

    /// <summary>The place of the card in a deck.</summary>
    public int Slot => DeckSlot.Of(_levels[0].Number, _levels[0].Suit);

    /// <summary>The row of the evolution level, or the highest one when the card has no such level.</summary>
    public CardLevel At(int level) => _levels[Math.Min(level, _levels.Count - 1)];

    internal void Add(CardLevel level) => _levels.Add(level);
}

/// <summary>All cards by id, with their growth.</summary>
public sealed class CardTable
{
    private readonly Dictionary<int, Card> _cards = [];

    public CardTable(TableFolder tables)
    {
        foreach (var row in tables.Rows("card.json").OrderBy(row => row["elv"].AsInt))
        {
            var id = row["id"].AsInt;
            if (!_cards.TryGetValue(id, out var card))
            {
                _cards.Add(id, card = new Card(id, row["name"].Value));
            }

            card.Add(new CardLevel(
                row["number"].AsInt, row["suit"].AsInt, row["type"].AsInt, row["rare"].AsInt, row["race"].AsInt,
                row["cup"].AsInt, row["cmax"].AsInt, row["cmaxb"].AsInt, row["sgold"].AsInt, row["sid"].AsInt,
                Items(row, ("fid1", "fcount1"), ("fid2", "fcount2"), ("fid3", "fcount3"))));
        }

        foreach (var row in tables.Rows("evolve.json"))
        {
            Find(row["id"].AsInt)?.Evolutions.Add(new Evolution(
                row["ch"].AsInt, row["gold"].AsInt, Items(row, ("niid0", "nic0"), ("niid1", "nic1"), ("niid2", "nic2"))));
        }
    }

    public IReadOnlyCollection<Card> All => _cards.Values;

    public Card this[int id] => Find(id) ?? throw new KeyNotFoundException($"There is no card {id}.");

    public Card? Find(int id) => _cards.GetValueOrDefault(id);

    private static Item[] Items(JSONObject row, params ReadOnlySpan<(string Id, string Count)> pairs)
    {
        var items = new List<Item>();
        foreach (var (id, count) in pairs)
        {
            if (row[id].AsInt != 0)
            {
                items.Add(new Item(row[id].AsInt, row[count].AsInt));
            }
        }

        return [.. items];
    }
}
