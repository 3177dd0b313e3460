/*
 * Loads dummy_player.json into a static table keyed by id, each entry holding an npcId; Load
 * empties the table before reading and calls onComplete afterwards, and Get returns null for an id
 * without an entry.
 */
namespace Quorvel.Game.Master;

/// <summary>Which computer opponent plays a stand-in player.</summary>
public sealed class DummyPlayerData
{
    private static readonly OrderedDictionary<int, DummyPlayerData> list = [];

    public readonly int id;
    public readonly int npcId;

    private DummyPlayerData(int id, JSONObject row)
    {
        this.id = id;
        npcId = row.Int("npcId");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("dummy_player.json", nameof(DummyPlayerData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    [Vocabulary]
    public static DummyPlayerData? Get(int id) => list.GetValueOrDefault(id);

    [Vocabulary]
    public static int Count() => list.Count;
}
