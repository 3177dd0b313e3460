/*
 * Sells decks by the rules of ShopData, but from a table of its own that Load fills from
 * prebuilt_deck.json. The static members hide those of the base class, so the class named in a
 * call decides which table is searched.
 */
namespace Quorvel.Game.Master;

/// <summary>The ready-made decks of the shop.</summary>
public sealed class PrebuiltDeckData : ShopData
{
    private static readonly OrderedDictionary<int, PrebuiltDeckData> list = [];

    public readonly string name;
    public readonly string icon;

    /// <summary>
    /// With isShow fixed to true, the dates alone decide whether a deck is valid; a "need" of 0
    /// leaves it without a price.
    /// </summary>
    private PrebuiltDeckData(int id, JSONObject row) : base(id, row, "need", "amount", isShow: true, limit: 0)
    {
        name = row.Text("name");
        icon = row.Text("icon");
    }

    public static new IEnumerable<PrebuiltDeckData> All => list.Values;

    public static new void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("prebuilt_deck.json", nameof(PrebuiltDeckData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    public static new PrebuiltDeckData? Get(int id) => list.GetValueOrDefault(id);

    public static new PrebuiltDeckData GetAt(int idx) => list.GetAt(idx).Value;

    [Vocabulary]
    public static new int Count() => list.Count;
}
