/*
 * Keeps the server's list of the player's missions and takes their rewards. Load fills the static
 * list once and from then on only runs the callback, until ClearCache or Reset makes the next call
 * ask again. Each row is joined with its entry in MissionData, and its state is worked out from
 * two times in the row. GetReward changes a mission only once the server has answered: it books
 * the item through UserItemData and moves the state on, so no reload is needed.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>How far the player is with a mission.</summary>
public sealed class UserMissionData
{
    public const int STATE_NONE = 0;
    /// <summary>
    /// Achieved and the reward taken. The numbers do not follow a mission's course, which runs 0,
    /// 2, 1, so test states for equality and not by order.
    /// </summary>
    public const int STATE_FINISH = 1;

    /// <summary>Achieved, with the reward still to be taken.</summary>
    public const int STATE_COMPLETE = 2;

    private static readonly List<UserMissionData> missions = [];

    private static bool enableCache;

    public readonly MissionData missionData;

    private readonly int progress;
    private readonly int rewardGetId;

    private UserMissionData(JSONObject row)
    {
        missionData = MissionData.Get(row["id"].AsInt);
        progress = row["progress"].AsInt;
        rewardGetId = row["achievement_get_id"].AsInt;
        // Without time_complete the mission is open, whatever time_reward holds; with
        // time_complete alone the reward waits; with both it is taken.
        state = row["time_complete"].IsNothing() ? STATE_NONE
            : row["time_reward"].IsNothing() ? STATE_COMPLETE
            : STATE_FINISH;
    }

    public int state { get; private set; }

    public static IEnumerable<UserMissionData> All => missions;

    public static void Load(Action? callback)
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.AchievementList, response =>
        {
            missions.Clear();
            missions.AddRange(response["ret"].Childs.Select(static row => new UserMissionData(row)));
            enableCache = true;
            callback?.Invoke();
        });
    }

    /// <summary>
    /// Leaves the old rows readable until the next answer replaces them; Reset drops them at once.
    /// </summary>
    public static void ClearCache() => enableCache = false;

    [Vocabulary]
    public static int Count() => missions.Count;

    [Vocabulary]
    public static UserMissionData GetAt(int index) => missions[index];

    public static UserMissionData? Get(int id) => missions.Find(mission => mission.GetId() == id);

    /// <summary>The rewards that wait to be taken, by the numbers under which the server pays them.</summary>
    public static List<int> GetWaitingRewards() => [.. missions.Where(static mission => mission.IsComplete()).Select(static mission => mission.rewardGetId)];

    /// <summary>Some reward waits to be taken.</summary>
    public static bool IsNotReceived() => missions.Exists(static mission => mission.IsComplete());

    /// <summary>Takes the reward of a mission.</summary>
    public static void GetReward(int id, Action callback)
    {
        var mission = Get(id)!;
        var body = new JSONClass { ["achievement_get_id"] = mission.rewardGetId };
        ApiRequest.Post(ApiPath.AchievementRequest, body, _ =>
        {
            // Booked here because the list and the inventory are both cached: without these two
            // lines the reward would still seem to wait.
            UserItemData.Add(mission.GetRewardItem());
            mission.state = STATE_FINISH;
            callback();
        }, static error => ApiRequest.ShowExpectedError(error, null, ErrorCode.ITEM_FULL));
    }

    [Vocabulary]
    public static int SortPriorityAsc(UserMissionData a, UserMissionData b) => a.missionData.prio.CompareTo(b.missionData.prio);

    public static void Reset()
    {
        missions.Clear();
        enableCache = false;
    }

    public int GetId() => missionData.id;

    public string GetDescription() => missionData.desc;

    public Item GetRewardItem() => missionData.rewardItem;

    public int GetPosition() => missionData.pos;

    public bool IsVisible() => true;

    public bool IsComplete() => state == STATE_COMPLETE;

    /// <summary>The progress as a text; empty once the reward is taken.</summary>
    public string GetProgress() => state == STATE_FINISH ? "" : $"{Done}/{missionData.repeatCount}";

    /// <summary>
    /// The cast comes before the division, so 3 of 4 gives 0.75 and not 0.
    /// </summary>
    public float GetProgressAmount() => state == STATE_FINISH ? 1 : (float)Done / missionData.repeatCount;

    /// <summary>
    /// Capped at the goal: 7 counted of 5 shows as 5/5.
    /// </summary>
    private int Done => Math.Min(progress, missionData.repeatCount);
}
