namespace Quorvel.Game.Master;

/// <summary>The hints on loading screens and beside missions.</summary>
public sealed class TipsData
{
    private static readonly OrderedDictionary<int, TipsData> list = [];

    public readonly int id;
    public readonly string title;
    public readonly string contents;
    public readonly string icon;

    /// <summary>The lowest player level that sees the hint on loading screens.</summary>
    public readonly int level;

    /// <summary>0 keeps the hint off loading screens.</summary>
    public readonly int show;

    public TipsData(int id, string title, string contents, string icon, int level, int show)
    {
        this.id = id;
        this.title = title;
        this.contents = contents;
        this.icon = icon;
        this.level = level;
        this.show = show;
    }

    private TipsData(int id, JSONObject row)
        : this(id, row.Text("title"), row.Text("contents"), row.Text("icon"), row.Int("level"), row.Int("show")) { }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("tips.json", nameof(TipsData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>The hint of an id; one that the table lacks is empty and never shown.</summary>
    public static TipsData Get(int id) => list.TryGetValue(id, out var tips) ? tips : new(id, MasterRow.Empty);

    public static TipsData GetAt(int index) => list.GetAt(index).Value;

    public static int Count() => list.Count;
}
