/*
 * Keeps the products that are bought with money, in the order of purchase.json. Load clears the
 * shared list and fills it again; readers then walk All or go by position, as there is no lookup
 * by id. Position and id are therefore different things, and an index must stay below Count.
 */
namespace Quorvel.Game.Master;

/// <summary>The crystals that the store sells.</summary>
public class PurchaseData
{
    private static readonly List<PurchaseData> list = [];

    public readonly int id;
    public readonly int price;
    public readonly int amount;

    /// <summary>The product's name at the store.</summary>
    public readonly string productId;
    public readonly string name;
    public readonly int iid;
    public readonly int icount;

    /// <summary>How often the product can be bought; 0 for no limit.</summary>
    public readonly int limit;

    /// <summary>
    /// Builds a product from plain values without adding it to the shared list; the constructor for
    /// rows passes through here too.
    /// </summary>
    public PurchaseData(int id, int price, int amount, string productId, string name, int iid, int icount, int limit)
    {
        this.id = id;
        this.price = price;
        this.amount = amount;
        this.productId = productId;
        this.name = name;
        this.iid = iid;
        this.icount = icount;
        this.limit = limit;
    }

    /// <summary>
    /// Two keys differ from their fields: "crystal" fills amount and "google_id" fills productId.
    /// </summary>
    private PurchaseData(int id, JSONObject row) : this(
        id,
        row.Int("price"),
        row.Int("crystal"),
        row.Text("google_id"),
        row.Text("name"),
        row.Int("iid"),
        row.Int("icount"),
        row.Int("limit")) { }

    public static IEnumerable<PurchaseData> All => list;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("purchase.json", nameof(PurchaseData), (id, row) => list.Add(new(id, row)));
        onComplete?.Invoke();
    }

    [Vocabulary]
    public static PurchaseData GetAt(int idx) => list[idx];

    public static int Count() => list.Count;
}
