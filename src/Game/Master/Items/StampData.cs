namespace Quorvel.Game.Master;

/// <summary>The pictures that players send each other in battle.</summary>
public sealed class StampData
{
    private static readonly OrderedDictionary<int, StampData> list = [];

    public readonly int id;
    public readonly int tab;
    public readonly string? imgPath;

    private StampData(int id, JSONObject row)
    {
        this.id = id;
        tab = row.Int("tab");
        imgPath = row.Name("img");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("stamp.json", nameof(StampData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>The row of a stamp; an id without one gives a stamp without picture.</summary>
    public static StampData Get(int id) => list.TryGetValue(id, out var stamp) ? stamp : new(id, MasterRow.Empty);

    public static bool Contains(int id) => list.ContainsKey(id);
}
