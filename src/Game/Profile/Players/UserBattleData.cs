using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The player's record in one battle event. That of the rank match is part of the profile.</summary>
public sealed class UserBattleData(
    int id, int win, int lose, int consecutiveWin, int maxConsecutiveWin, int point, int ranking, int classRanking)
{
    private const int CACHE_TIME = 900;

    private static readonly Dictionary<int, UserBattleData> list = [];

    private static long cacheTime;

    private readonly VSFestivalSchedule? battleData = id != 0
        ? VSFestivalSchedule.Get(id)
        : VSFestivalSchedule.GetFromKind(VSFestivalSchedule.FS_KIND_RANK, ApiRequest.GetServerTime());

    private int win = win;
    private int lose = lose;
    private int consecutiveWin = consecutiveWin;
    private int maxConsecutiveWin = maxConsecutiveWin;
    private int point = point;
    private int[] ranking = [ranking, classRanking];

    private bool IsRankMatch => GetKind() == VSFestivalSchedule.FS_KIND_RANK;

    /// <summary>Asks the server at most every 15 minutes.</summary>
    public static void Load(Action? callback) => UserData.Load(() =>
    {
        if (UnixTime.MSec() < cacheTime)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.BattleScheduleStatus, response =>
        {
            list.Clear();
            foreach (var row in response["ret"]["statuses"].Childs)
            {
                list[row["id"].AsInt] = Read(row);
            }

            cacheTime = UnixTime.MSec() + (CACHE_TIME * 1000);
            callback?.Invoke();
        });
    });

    public static void ClearCache() => cacheTime = 0;

    /// <summary>The record in an event, empty when the player has not fought there.</summary>
    public static UserBattleData Get(int id)
    {
        if (!list.TryGetValue(id, out var record))
        {
            list[id] = record = new(id, 0, 0, 0, 0, 0, 0, 0);
        }

        return record;
    }

    /// <summary>The record in the present event of a kind; null when there is no such event.</summary>
    public static UserBattleData? GetFromKind(int kind) =>
        VSFestivalSchedule.GetFromKind(kind, ApiRequest.GetServerTime()) is { } schedule ? Get(schedule.id) : null;

    /// <summary>The longest streak that the player has in the events that are on.</summary>
    [Vocabulary]
    public static int GetTopConsecutiveWin() => VSFestivalSchedule.GetValidRankList(ApiRequest.GetServerTime(), 0)
        .Select(static schedule => Get(schedule.id).GetConsecutiveWin()).DefaultIfEmpty().Max();

    public static void Reset()
    {
        list.Clear();
        cacheTime = 0;
    }

    /// <summary>The row of the event; null when the catalogue no longer has it.</summary>
    public VSFestivalSchedule? GetSchedule() => battleData;

    public int GetId() => battleData?.id ?? id;

    public int GetKind() => battleData?.kind ?? 0;

    public string GetName() => battleData?.name ?? "";

    public string GetBanner() => battleData?.banner ?? "";

    public int GetRankingType() => battleData?.rankingType ?? 0;

    public long GetEndTime() => battleData?.end ?? 0;

    public string GetHelpUrl() => battleData?.url ?? "";

    public string GetRewardUrl() => battleData?.rewardUrl ?? "";

    public int GetLotteryId() => battleData?.lottery ?? 0;

    public StampRallyData? GetBonus() => battleData?.bonus;

    [Vocabulary]
    public int GetBonusId() => GetBonus()?.id ?? 0;

    /// <summary>Seconds until the event ends; -1 when it is not on or has no end.</summary>
    public long GetRemainTime() => battleData?.GetRemainTime(ApiRequest.GetServerTime()) ?? -1;

    public int GetWin() => IsRankMatch ? UserData.GetWin() : win;

    public int GetConsecutiveWin() => IsRankMatch ? UserData.GetStreak() : consecutiveWin;

    public int GetMaxConsecutiveWin() => IsRankMatch ? UserData.GetStreakMax() : maxConsecutiveWin;

    public int GetPoint() => IsRankMatch ? UserData.GetRankPoint() : point;

    public int GetGameCount() => win + lose;

    /// <summary>The place among all players, then among those of the same class; 0 for none.</summary>
    public int[] GetRanking() => ranking;

    public int GetPrevBonusPoint() => GetBonus()?.GetPrevPoint(point) ?? 0;

    public int GetNextBonusPoint() => GetBonus()?.GetNextPoint(point) ?? 0;

    /// <summary>Books a battle.</summary>
    public void AddResult(bool isWin, int point)
    {
        if (isWin)
        {
            win++;
            maxConsecutiveWin = Math.Max(maxConsecutiveWin, ++consecutiveWin);
        }
        else
        {
            lose++;
            consecutiveWin = 0;
        }

        this.point += point;
    }

    public void SetRanking(int ranking, int classRanking) => this.ranking = [ranking, classRanking];

    private static UserBattleData Read(JSONObject row) => new(
        row["id"].AsInt,
        row["win"].AsInt,
        row["lose"].AsInt,
        row["consecutive_win"].AsInt,
        row["consecutive_win_max"].AsInt,
        row["point"].AsInt,
        row["rank_all"].AsInt,
        row["rank"].AsInt);
}
