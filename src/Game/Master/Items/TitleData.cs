namespace Quorvel.Game.Master;

/// <summary>The parts of player titles: a first part followed by a last part.</summary>
public sealed class TitleData
{
    private static readonly OrderedDictionary<int, TitleData> list = [];
    private static readonly TitleData dummy = new(0, MasterRow.Empty);

    public readonly int id;
    public readonly string name;

    /// <summary>1 for a first part, 2 for a last part.</summary>
    public readonly int position;
    public readonly string desc;

    private TitleData(int id, JSONObject row)
    {
        this.id = id;
        name = row.Text("name");
        position = row.Int("position");
        desc = row.Text("desc");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("title.json", nameof(TitleData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>The row of a part; an id without one gives an empty part.</summary>
    public static TitleData Get(int id) => list.GetValueOrDefault(id, dummy);

    [Vocabulary]
    public static int Count() => list.Count;

    public static bool Contains(int id) => list.ContainsKey(id);

    public static int SortIDAsc(TitleData a, TitleData b) => a.id - b.id;
}
