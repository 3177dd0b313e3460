/*
 * Holds the item table in memory and tells the kind of an item from its id. Load empties the table
 * and fills it from item.json; Get then finds a row by id and GetAt by position. The kind tests
 * compare the id with the constants of ItemIds and need no table. An Item keeps the row it found
 * when it was made, so this table has to be loaded before Items are created.
 */
using static Quorvel.Shared.ItemIds;

namespace Quorvel.Game.Master;

/// <summary>The catalogue of everything that can be owned, given or sold. The id tells the kind.</summary>
public sealed class ItemData
{
    private static readonly OrderedDictionary<int, ItemData> list = [];
    /// <summary>
    /// Shared by all unknown ids, so an Item made with one reports id 0, not the id that was asked
    /// for.
    /// </summary>
    private static readonly ItemData dummy = new(0, MasterRow.Empty);

    public readonly int id;
    public readonly string name;
    public readonly string? icon;
    public readonly string desc;
    public readonly string se;

    private ItemData(int id, JSONObject row)
    {
        this.id = id;
        name = row.Text("name");
        icon = row.Name("icon");
        desc = row.Text("desc");
        se = "sound/se/" + row.Text("se");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // A key that is no integer makes int.Parse throw, and MasterFile logs and skips that row;
        // a repeated id replaces the earlier row.
        MasterFile.ReadKeyed("item.json", nameof(ItemData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>The row of an id; an id without one gives an empty row with id 0.</summary>
    public static ItemData Get(int id) => list.GetValueOrDefault(id, dummy);

    public static ItemData GetAt(int idx) => list.GetAt(idx).Value;

    public static int Count() => list.Count;

    // The same tests as functions, for queries over rows.
    [Vocabulary]
    public static bool IsCrystal(ItemData item) => item.IsCrystal();

    [Vocabulary]
    public static bool IsGold(ItemData item) => item.IsGold();

    [Vocabulary]
    public static bool IsMarkCrumb(ItemData item) => item.IsMarkCrumb();

    [Vocabulary]
    public static bool IsMedal(ItemData item) => item.IsMedal();

    [Vocabulary]
    public static bool IsSynthesize(ItemData item) => item.IsSynthesize();

    [Vocabulary]
    public static bool IsSkin(ItemData item) => item.IsSkin();

    [Vocabulary]
    public static bool IsSleeve(ItemData item) => item.IsSleeve();

    public bool IsCrystal() => id == ID_CRYSTAL;

    public bool IsGold() => id == ID_GOLD;

    public bool IsMarkCrumb() => id is >= ID_MAT_MIN and <= ID_MAT_MAX;

    public bool IsMedal() => id == ID_MEDAL;

    public bool IsSynthesize() => id is >= ID_SYNTHESIZE_MIN and <= ID_SYNTHESIZE_MAX;

    /// <summary>
    /// Goes by the range alone, both ends included, while Item.IsSkin asks whether SkinData has a
    /// row, so the two can differ.
    /// </summary>
    public bool IsSkin() => id is >= ID_SKIN_MIN and <= ID_SKIN_MAX;

    public bool IsSleeve() => id is >= ID_SLEEVE_MIN and <= ID_SLEEVE_MAX;
}
