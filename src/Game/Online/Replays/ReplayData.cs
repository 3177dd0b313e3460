using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>A past battle as the lists of replays show it. The list that was loaded last is kept.</summary>
public sealed class ReplayData(int id, int countView, int time, bool closed, bool nocontest, int winnerID)
{
    public const int KIND_RANK = ReplayList.Ranked;
    public const int KIND_INDIVIDUAL = ReplayList.Own;
    public const int KIND_FRIEND = ReplayList.Friends;
    public const int KIND_FAVORITE = ReplayList.Respected;

    private static readonly List<ReplayData> replay = [];

    /// <summary>The views that the server has told last, by battle: several lists may show it.</summary>
    private static readonly Dictionary<int, int> ViewCounts = [];

    private readonly List<ReplayUserData> user = [];

    /// <summary>Only its two players can see it.</summary>
    public bool isClosed { get; set; } = closed;

    public static IEnumerable<ReplayData> All => replay;

    [Vocabulary]
    public static int Count() => replay.Count;

    public static ReplayData? GetAt(int idx) => replay.ElementAtOrDefault(idx);

    public static ReplayData? Get(int id) => replay.Find(record => record.GetId() == id);

    /// <summary>The callback finds the records of this kind alone, even if a screen that has gone had asked for another.</summary>
    public static void Load(int kind, Action callback)
    {
        replay.Clear();
        ApiRequest.Get(ApiPath.BattleList, new JSONClass { ["kind"] = kind }, response =>
        {
            replay.Clear();
            storeData(response["ret"]);
            callback();
        });
    }

    public static void storeData(JSONObject src) => replay.AddRange(src.Childs.Select(Read));

    /// <summary>Makes an own battle private. A refusal shows the server's message, and nobody is called back.</summary>
    public static void closeBattle(int id, Action callback) => ApiRequest.Post(
        ApiPath.BattleClose,
        new JSONClass { ["id"] = id },
        _ =>
        {
            Get(id)?.isClosed = true;
            callback();
        },
        error => ApiRequest.ShowExpectedError(
            error, null, ErrorCode.BATTLE_NOT_FOUND, ErrorCode.BATTLE_ALREADY_SHARED, ErrorCode.BATTLE_ALREADY_CLOSED));

    /// <summary>The newest battle first, in spite of the name.</summary>
    public static int SortGetTimeAsc(ReplayData a, ReplayData b) => (b.GetTime(), b.GetId()).CompareTo((a.GetTime(), a.GetId()));

    /// <summary>Whoever watches a battle hears how many have done so.</summary>
    public static void NoteViews(int id, int count) => ViewCounts[id] = count;

    public static void Reset()
    {
        replay.Clear();
        ViewCounts.Clear();
    }

    public int GetId() => id;

    /// <summary>-1 when the server does not tell.</summary>
    public int GetViewCount() => ViewCounts.GetValueOrDefault(id, countView);

    public int GetTime() => time;

    public bool IsNoContest() => nocontest;

    public int GetWinnerID() => winnerID;

    public ReplayUserData GetUser(int idx) => user[idx];

    private static ReplayData Read(JSONObject row)
    {
        var (id, count, winner) = (row["id"].AsInt, row["view_count"], row["winner_id"]);
        ViewCounts.Remove(id);
        var record = new ReplayData(
            id, count.IsNothing() ? -1 : count.AsInt, row["time"].AsInt, row["closed"].AsBool, winner.IsNothing(), winner.AsInt);
        record.user.AddRange(new ReplayUserData(row["players"][0]), new ReplayUserData(row["players"][1]));
        return record;
    }
}
