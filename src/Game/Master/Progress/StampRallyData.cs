namespace Quorvel.Game.Master;

/// <summary>The rewards along the points of an event. The last step may come round again and again.</summary>
public sealed class StampRallyData
{
    private static readonly Dictionary<int, StampRallyData> stampRallyList = [];

    public readonly int id;

    private readonly List<Bonus> _bonus = [];

    private StampRallyData(int id) => this.id = id;

    public IReadOnlyList<Bonus> bonus => _bonus;

    public static void Load(IEnumerable<int> ids, MasterData.onComplete? onComplete)
    {
        stampRallyList.Clear();
        foreach (var id in ids.Distinct())
        {
            var rally = new StampRallyData(id);
            MasterFile.ReadRows(
                $"battle_point_bonus/battle_point_bonus{id}.json", nameof(StampRallyData), row => rally._bonus.Add(new(row)));
            if (rally._bonus.Count > 0)
            {
                stampRallyList[id] = rally;
            }
        }

        onComplete?.Invoke();
    }

    public static StampRallyData? Get(int id) => stampRallyList.GetValueOrDefault(id);

    /// <summary>The last step reached; -1 before the first.</summary>
    public int GetIdx(int point) => _bonus.FindLastIndex(step => step.point <= point);

    /// <summary>The points of the last step reached, 0 before the first.</summary>
    public int GetPrevPoint(int point)
    {
        var idx = GetIdx(point);
        if (idx < 0)
        {
            return 0;
        }

        return IsBeyondLast(idx) ? point - PastLoop(point) : _bonus[idx].point;
    }

    /// <summary>The points of the next step, 0 when there is none.</summary>
    public int GetNextPoint(int point)
    {
        var idx = GetIdx(point);
        if (idx + 1 < _bonus.Count)
        {
            return _bonus[idx + 1].point;
        }

        return IsBeyondLast(idx) ? point - PastLoop(point) + _bonus[^1].loop : 0;
    }

    private bool IsBeyondLast(int idx) => idx == _bonus.Count - 1 && _bonus[^1].loop != 0;

    private int PastLoop(int point) => (point - _bonus[^1].point) % _bonus[^1].loop;

    public sealed class Bonus
    {
        public readonly int point;

        /// <summary>On the last step: after how many points it comes again; 0 for never.</summary>
        public readonly int loop;
        public readonly Item item;

        internal Bonus(JSONObject row)
        {
            point = row.Int("point");
            loop = row.Int("loop");
            item = new(row.Int("iid"), row.Int("icount"));
        }
    }
}
