using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

/// <summary>The boosters and the numbers of packs in which they are sold.</summary>
public sealed class BoosterData
{
    private const int PlainPack = 1000;

    private static readonly OrderedDictionary<int, BoosterData> boosterList = [];

    public readonly int id;
    public readonly string name;
    public readonly string banner;
    public readonly string description;

    /// <summary>The cards that the booster advertises.</summary>
    public readonly IReadOnlyList<int> pickup;

    /// <summary>The look of the pack.</summary>
    public readonly int pack;
    public readonly int emblem;

    /// <summary>Listed only while the player can pay for one of its options.</summary>
    public readonly bool displayBuyPossible;
    public readonly bool showEndDate;

    private readonly List<Quantity> _quantity = [];

    private BoosterData(int id, JSONObject row)
    {
        this.id = id;
        name = row.Text("name");
        banner = row.Text("banner");
        description = row.Text("description");
        pickup = row.Text("pickup").Length > 0 ? row.Ints("pickup") : [];
        pack = row.Int("pack") is var look && look != 0 ? look : PlainPack;
        emblem = row.Int("emblem") is var mark && mark != 0 ? mark : PlainPack;
        displayBuyPossible = row.Int("dispp") == 1;
        showEndDate = row.Int("showe") == 1;
    }

    public IReadOnlyList<Quantity> quantity => _quantity;

    public static IEnumerable<BoosterData> All => boosterList.Values;

    public static void Load(MasterData.onComplete? onComplete)
    {
        boosterList.Clear();
        MasterFile.ReadRows("booster.json", nameof(BoosterData), row =>
        {
            var id = row.Int("id");
            if (!boosterList.TryGetValue(id, out var booster))
            {
                boosterList[id] = booster = new(id, row);
            }

            booster._quantity.Add(new(row.Int("repeat"), new(row.Int("need"), row.Int("amount"))));
        });
        onComplete?.Invoke();
    }

    public static BoosterData? Get(int id) => boosterList.GetValueOrDefault(id);

    public static BoosterData GetAt(int idx) => boosterList.GetAt(idx).Value;

    public static int Count() => boosterList.Count;

    /// <summary>The page about the booster's contents; null while it is not on sale.</summary>
    public string? GetInfoUrl(long time) => BoosterSchedule.Get(id, time) is { } sale ? Define.WEB_SRV_URL + sale.url : null;

    public Quantity? GetQuantity(int quantity) => _quantity.Find(option => option.quantity == quantity);

    /// <summary>One way to buy: so many packs for such a price.</summary>
    public sealed record Quantity(int quantity, Item needItem);
}
