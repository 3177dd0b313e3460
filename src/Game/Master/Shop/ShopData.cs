namespace Quorvel.Game.Master;

/// <summary>The item shop. The id of a row is the item it sells.</summary>
public class ShopData : DatedRow
{
    private static readonly OrderedDictionary<int, ShopData> list = [];

    public readonly int id;

    /// <summary>The price.</summary>
    public readonly Item? needItem;
    public readonly string desc;
    public readonly bool isShow;

    /// <summary>1: offered only to players who do not own it.</summary>
    public readonly int limit;

    private ShopData(int id, JSONObject row) : this(id, row, "iid", "icount", row.Int("show") == 1, row.Int("limit")) { }

    private protected ShopData(int id, JSONObject row, string priceKey, string amountKey, bool isShow, int limit) : base(row)
    {
        this.id = id;
        needItem = row.Int(priceKey) is var price && price != 0 ? new(price, row.Int(amountKey)) : null;
        desc = row.Text("desc");
        this.isShow = isShow;
        this.limit = limit;
    }

    public static IEnumerable<ShopData> All => list.Values;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("shop.json", nameof(ShopData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    public static ShopData? Get(int id) => list.GetValueOrDefault(id);

    [Vocabulary]
    public static ShopData GetAt(int idx) => list.GetAt(idx).Value;

    [Vocabulary]
    public static int Count() => list.Count;

    public override bool IsValid(long time) => isShow && base.IsValid(time);

    public Item? GetNeedItem() => needItem;

    /// <summary>The picture of the price.</summary>
    [Vocabulary]
    public string? GetImgPath() => needItem?.GetImgPath();

    /// <summary>What is sold.</summary>
    public ItemData GetItemData() => ItemData.Get(id);
}
