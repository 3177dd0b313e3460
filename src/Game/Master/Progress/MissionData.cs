namespace Quorvel.Game.Master;

/// <summary>The missions: what to do, how often and for what.</summary>
public sealed class MissionData
{
    public const int TYPE_NORMAL = 0;
    public const int TYPE_DAILY = 1;

    private static readonly OrderedDictionary<int, MissionData> list = [];

    public readonly int id;
    public readonly string desc;
    public readonly int repeatCount;

    /// <summary>The mission that comes before this one; 0 for none.</summary>
    public readonly int parentId;
    public readonly Item rewardItem;
    public readonly int type;

    /// <summary>The place on the mission screen.</summary>
    public readonly int pos;
    public readonly int prio;
    public readonly int tips;

    /// <summary>The screen or address that helps with the mission.</summary>
    public readonly string? link;
    public readonly long start;
    public readonly long end;

    private MissionData(int id, JSONObject row)
    {
        this.id = id;
        desc = row.Text("desc");
        repeatCount = row.Int("repeat");
        parentId = row.Int("parent");
        rewardItem = new(row.Int("iid"), row.Int("icount"));
        type = row.Int("type");
        pos = row.Int("pos");
        prio = row.Int("prio");
        tips = row.Int("tips");
        link = row.Name("scene") is { } scene ? scene.Contains("://") ? scene : "scene/" + scene : null;
        start = row.Date("start");
        end = row.Date("end");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("mission.json", nameof(MissionData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>The row of a mission; an id without one gives an empty mission.</summary>
    public static MissionData Get(int id) => list.TryGetValue(id, out var mission) ? mission : new(id, MasterRow.Empty);

    [Vocabulary]
    public static MissionData GetAt(int idx) => list.GetAt(idx).Value;

    [Vocabulary]
    public static int Count() => list.Count;
}
