/*
 * Groups the rows of item_pack.json by pack id, so that Item.GetInnerItems can replace a pack with
 * its contents.
 */
namespace Quorvel.Game.Master;

/// <summary>What a pack item holds.</summary>
public sealed class ItemPackData
{
    private static readonly OrderedDictionary<int, ItemPackData> list = [];

    public readonly int id;

    private readonly List<Item> _items = [];

    private ItemPackData(int id) => this.id = id;

    public IReadOnlyList<Item> items => _items;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("item_pack.json", nameof(ItemPackData), row =>
        {
            var id = row.Int("id");
            // Rows with the same id extend one pack: (id 7, iid 20, icount 2) and (id 7, iid 21,
            // icount 1) give pack 7 two entries.
            if (!list.TryGetValue(id, out var pack))
            {
                list[id] = pack = new(id);
            }

            // The Item constructor looks up ItemData and UseItemData, so both tables must be
            // loaded before this one.
            pack._items.Add(new(row.Int("iid"), row.Int("icount")));
        });
        onComplete?.Invoke();
    }

    public static ItemPackData? Get(int id) => list.GetValueOrDefault(id);
}
