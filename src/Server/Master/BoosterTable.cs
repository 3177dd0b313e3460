namespace Quorvel.Server.Master;

/// <summary>A time in which a booster is on sale, and the item that comes with it then, 0 for none.</summary>
public sealed record BoosterSale(ValidityWindow Window, int Bonus);

/// <summary>A card that may be in a booster. Of two cards the one with twice the weight comes twice as often.</summary>
public sealed record BoosterCard(Card Card, int Weight, bool IsFeatured);

/// <summary>A booster: the price for each number of packs, and the cards that may be in them.</summary>
public sealed class Booster(string name, IReadOnlyList<BoosterSale> sales, IReadOnlyList<BoosterCard> cards)
{
    private readonly int _totalWeight = cards.Sum(card => card.Weight);

    public string Name { get; } = name;

    public IReadOnlyList<BoosterSale> Sales { get; } = sales;

    public IReadOnlyList<BoosterCard> Cards { get; } = cards;

    public Dictionary<int, Item> Prices { get; } = [];

    public BoosterSale? SaleAt(long time) => Sales.FirstOrDefault(sale => sale.Window.Contains(time));

    /// <summary>How likely it is that a drawn card is one of these.</summary>
    public double ChanceOf(IEnumerable<BoosterCard> these) => (double)these.Sum(card => card.Weight) / _totalWeight;

    public int Draw(Random random)
    {
        var ticket = random.Next(_totalWeight);
        return Cards.First(card => (ticket -= card.Weight) < 0).Card.Id;
    }
}

public sealed class BoosterTable
{
    private const int PickupFactor = 3;

    // Chances of the rarities 1 to 5 in per mille, unless a booster has its own.
    private static readonly int[] Chances = [500, 270, 150, 60, 20];

    private readonly Dictionary<int, Booster> _boosters = [];

    public BoosterTable(TableFolder master, TableFolder own, CardTable cards)
    {
        var odds = own.Keyed("boosters.json").ToDictionary(row => row.Id, row => row.Row);
        var sales = master.Rows("booster_schedule.json")
            .ToLookup(row => row["id"].AsInt, row => new BoosterSale(row.Window(), row["bonus"].AsInt));

        foreach (var row in master.Rows("booster.json"))
        {
            var id = row["id"].AsInt;
            if (!_boosters.TryGetValue(id, out var booster))
            {
                var pickup = row["pickup"].Value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToHashSet();
                var content = Weigh(cards, odds.GetValueOrDefault(id) ?? new JSONClass(), pickup);
                _boosters.Add(id, booster = new Booster(row["name"].Value, [.. sales[id]], content));
            }

            booster.Prices[row["repeat"].AsInt] = new Item(row["need"].AsInt, row["amount"].AsInt);
        }
    }

    /// <summary>All times of sale, for the mark of something new.</summary>
    public IEnumerable<ValidityWindow> Windows => _boosters.Values.SelectMany(booster => booster.Sales).Select(sale => sale.Window);

    public Booster? Find(int id) => _boosters.GetValueOrDefault(id);

    /// <summary>Shares the chance of each rarity among its cards, the featured ones getting more.</summary>
    private static List<BoosterCard> Weigh(CardTable cards, JSONObject odds, HashSet<int> pickup)
    {
        const int scale = 100_000;
        var race = odds["race"].AsInt;
        int[] chances = odds["rarity"] != null ? [.. odds["rarity"].Childs.Select(chance => chance.AsInt)] : Chances;
        int Share(Card card) => pickup.Contains(card.Id) ? PickupFactor : 1;

        var content = new List<BoosterCard>();
        foreach (var group in cards.All
            .Where(card => !card.IsInEveryDeck && (race == 0 || card.At(0).Race == race || pickup.Contains(card.Id)))
            .GroupBy(card => card.At(0).Rarity))
        {
            var shares = group.Sum(Share);
            content.AddRange(group
                .Select(card => new BoosterCard(card, chances[group.Key - 1] * scale / shares * Share(card), pickup.Contains(card.Id)))
                .Where(card => card.Weight > 0));
        }

        return content;
    }
}
