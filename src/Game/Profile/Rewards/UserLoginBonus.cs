using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>How tournaments ended for the player, to be shown once after a sign-in.</summary>
public static class UserLoginBonus
{
    private static readonly Queue<UserBattleData> tournamentResults = [];

    private static bool enableCache;

    public static void Load(Action? callback)
    {
        if (enableCache)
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

            if (tournamentResults.Count > 0)
            {
                // The server tells them at every start until another call shows that its reply arrived, and none may come by itself.
                ApiRequest.Poll(ApiPath.Badge, static _ => { });
            }

            enableCache = true;
            callback?.Invoke();
        });
    }

    /// <summary>The next result to show; null when there is none left.</summary>
    public static UserBattleData? PopTournamentResult() => tournamentResults.TryDequeue(out var result) ? result : null;

    public static void ClearCache() => enableCache = false;

    public static void Reset()
    {
        tournamentResults.Clear();
        enableCache = false;
    }
}
