using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>How tournaments ended for the player, to be shown once after a sign-in.</summary>
public static class UserLoginBonus
{
    private static readonly Queue<UserBattleData> tournamentResults = [];

    private static long nextLoad;

    /// <summary>Asks the server once after each sign-in, and again when a tournament has ended.</summary>
    public static void Load(Action? callback)
    {
        var now = ApiRequest.GetServerTime();
        if (now < nextLoad)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Post(ApiPath.Login, null, response =>
        {
            foreach (var row in response["ret"]["ranking"].Childs)
            {
                tournamentResults.Enqueue(new(row["id"].AsInt, 0, 0, 0, 0, 0, row["rank_all"].AsInt, row["rank"].AsInt));
            }

            nextLoad = VSFestivalSchedule.All.Where(row => row.IsTournament && row.end > now)
                .Select(static row => row.end).DefaultIfEmpty(long.MaxValue).Min();
            callback?.Invoke();
        });
    }

    /// <summary>The next result to show; null when there is none left.</summary>
    public static UserBattleData? PopTournamentResult() => tournamentResults.TryDequeue(out var result) ? result : null;

    public static void ClearCache() => nextLoad = 0;

    public static void Reset()
    {
        tournamentResults.Clear();
        nextLoad = 0;
    }
}
