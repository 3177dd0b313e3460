using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The rankings of one battle event.</summary>
public sealed partial class BattleRankingData
{
    public const int TYPE_ALL_SELF = 0;
    public const int TYPE_RANK_SELF = 1;
    public const int TYPE_ALL = 2;
    public const int TYPE_RANK = 3;

    private static readonly Dictionary<int, BattleRankingData> list = [];

    /// <summary>The past tournaments that are loaded.</summary>
    private static List<int> cachePastTournament = [];

    private readonly Dictionary<int, List<RankingData>> rankings = [];

    /// <summary>Loads the rankings of the events that are on.</summary>
    public static void Load(Action? callback) => Load(null, callback);

    /// <summary>Loads the rankings of some events.</summary>
    public static void Load(List<int>? ids, Action? callback) => UserData.Load(() =>
    {
        var query = ids is null ? null : new JSONClass { ["ids"] = string.Join(',', ids) };
        ApiRequest.Get(ApiPath.BattleRanking, query, response =>
        {
            Read(response["ret"]["ranking"]);
            callback?.Invoke();
        });
    });

    /// <summary>The tournaments whose rewards are due, in the catalogue's order.</summary>
    public static List<VSFestivalSchedule> GetPastTournaments() =>
    [
        .. VSFestivalSchedule.All
            .Where(static schedule => schedule.IsTournament
                && schedule.rewardStart < ApiRequest.GetServerTime() && schedule.id > 0),
    ];

    /// <summary>Loads the rankings of the tournaments that are over, again when another one has ended.</summary>
    public static void LoadPastTournament(Action? callback)
    {
        var ids = GetPastTournaments().ConvertAll(static schedule => schedule.id);
        if (ids.SequenceEqual(cachePastTournament))
        {
            callback?.Invoke();
            return;
        }

        Load(ids, () =>
        {
            cachePastTournament = ids;
            callback?.Invoke();
        });
    }

    /// <summary>The rankings of an event, empty when there are none.</summary>
    public static BattleRankingData Get(int id)
    {
        if (!list.TryGetValue(id, out var ranking))
        {
            list[id] = ranking = new();
        }

        return ranking;
    }

    public static int ToType(string type, int rank) => type switch
    {
        "current" => rank > 0 ? TYPE_RANK_SELF : TYPE_ALL_SELF,
        "all" => rank > 0 ? TYPE_RANK : TYPE_ALL,
        _ => TYPE_ALL_SELF,
    };

    /// <summary>Has everything loaded anew, past tournaments included.</summary>
    public static void ClearCache()
    {
        list.Clear();
        cachePastTournament = [];
    }

    public void AddRanking(int type, RankingData row) => GetRanking(type).Add(row);

    public List<RankingData> GetRanking(int type)
    {
        if (!rankings.TryGetValue(type, out var rows))
        {
            rankings[type] = rows = [];
        }

        return rows;
    }

    /// <summary>The player's own row; null when they are not in that list.</summary>
    public RankingData? GetSelfRankingData(int type) => GetRanking(type).Find(static row => row.GetUid() == UserData.GetUid());

    public int GetSelfRanking(int type) => GetSelfRankingData(type)?.GetRanking() ?? 0;

    private static void Read(JSONObject rows)
    {
        List<int> loaded = [.. rows.Childs.Select(static row => row["id"].AsInt).Distinct()];
        loaded.ForEach(static id => list[id] = new());

        foreach (var row in rows.Childs)
        {
            Get(row["id"].AsInt).AddRanking(ToType(row["type"].Value, row["rank"].AsInt), new(row));
        }

        // A ranking from before may be older than the places that a battle has told since.
        foreach (var id in loaded)
        {
            UserBattleData.Get(id).SetRanking(Get(id).GetSelfRanking(TYPE_ALL_SELF), Get(id).GetSelfRanking(TYPE_RANK_SELF));
        }
    }
}
