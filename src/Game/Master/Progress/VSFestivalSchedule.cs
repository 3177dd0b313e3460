namespace Quorvel.Game.Master;

/// <summary>The player-versus-player events and when they run.</summary>
public sealed class VSFestivalSchedule : DatedRow
{
    public const int FS_KIND_RANK = (int)BattleKind.Ranked;
    public const int FS_KIND_FREE = (int)BattleKind.Free;
    public const int FS_KIND_ROOM = (int)BattleKind.Room;
    public const int FS_KIND_FESTIVAL = (int)BattleKind.Festival;

    private static readonly List<VSFestivalSchedule> vsScheduleList = [];

    public readonly int kind;
    public readonly int id;
    public readonly string name;
    public readonly string banner;
    public readonly int rankingType;

    /// <summary>The highest rank admitted; 0 admits all.</summary>
    public readonly int maxRank;
    public readonly long rewardStart;

    /// <summary>All events rank alike; the table has no priorities.</summary>
    [Vocabulary]
    public readonly int priority;

    /// <summary>The prize list of a won match; 0 for none.</summary>
    public readonly int lottery;
    public readonly StampRallyData? bonus;
    public readonly string url;
    public readonly string rewardUrl;
    public readonly string bgm;

    private VSFestivalSchedule(JSONObject row) : base(row)
    {
        kind = row.Int("kind");
        id = row.Int("id");
        name = row.Text("name");
        banner = row.Text("banner");
        rankingType = row.Int("ranking");
        maxRank = row.Int("maxr");
        rewardStart = row.Date("bstart");
        lottery = row.Int("lottery");
        bonus = StampRallyData.Get(row.Int("bonus"));
        url = row.Text("url");
        rewardUrl = row.Text("rurl");
        bgm = row.Text("bgm");
    }

    public bool IsTournament => kind is (int)BattleKind.Tournament or (int)BattleKind.Cup;

    private bool IsRanked => kind is not (FS_KIND_FREE or FS_KIND_ROOM);

    public static IEnumerable<VSFestivalSchedule> All => vsScheduleList;

    public static void Load(MasterData.onComplete? onComplete)
    {
        vsScheduleList.Clear();
        var rows = MasterFile.Fetch("battle_schedule.json");
        StampRallyData.Load(rows.Childs.Select(row => row.Int("bonus")).Where(id => id != 0), () =>
        {
            MasterFile.ReadRows(rows, row => $"{nameof(VSFestivalSchedule)} {row.Int("id")}", row => vsScheduleList.Add(new(row)));
            onComplete?.Invoke();
        });
    }

    public static VSFestivalSchedule? Get(int id) => vsScheduleList.Find(row => row.id == id);

    [Vocabulary]
    public static VSFestivalSchedule GetAt(int idx) => vsScheduleList[idx];

    [Vocabulary]
    public static int Count() => vsScheduleList.Count;

    /// <summary>The event of a kind that is on, else the one that was on last.</summary>
    public static VSFestivalSchedule? GetFromKind(int kind, long now)
    {
        VSFestivalSchedule? last = null;
        foreach (var row in vsScheduleList.Where(row => row.kind == kind))
        {
            if (row.IsValid(now))
            {
                return row;
            }

            if (last is null || (row.end > last.end && new ValidityWindow(row.start, 0, row.week).Contains(now)))
            {
                last = row;
            }
        }

        return last;
    }

    /// <summary>The ranked event that is on; a festival comes before the rank match.</summary>
    public static VSFestivalSchedule? GetValidRank(long now) => GetValidRankList(now, 0).MaxBy(row => row.kind);

    /// <summary>The ranked events that are on and admit a rank.</summary>
    public static List<VSFestivalSchedule> GetValidRankList(long now, int rank) =>
        vsScheduleList.FindAll(row => row.IsRanked && row.IsValid(now, rank));

    /// <summary>The ranked event that starts next.</summary>
    public static VSFestivalSchedule? GetNextValidRank(long now) =>
        vsScheduleList.Where(row => row.IsRanked && row.start != 0 && row.start >= now).MinBy(row => row.start);

    public bool IsValid(long time, int rank) => IsValid(time) && (maxRank == 0 || maxRank >= rank);
}
