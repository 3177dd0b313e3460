using Quorvel.Server.Accounts;
using Quorvel.Server.Master;

namespace Quorvel.Server.Missions;

/// <summary>Counts events for a player's missions.</summary>
public static class MissionBook
{
    /// <summary>The missions that the player sees: those that are on and whose predecessor is done with.</summary>
    public static IEnumerable<(Mission Mission, MissionState State)> OpenMissions(this IPlayerScope scope) =>
        scope.Master.Missions.All
            .Where(mission => mission.Window.Contains(scope.Now) && scope.IsUnlocked(mission))
            .Select(mission => (mission, scope.StateOf(mission)));

    /// <summary>
    /// The mission whose reward a client asks for. What was earned is paid, though the mission may have ended or begun anew
    /// since the client got its list.
    /// </summary>
    public static (Mission Mission, MissionState State) FindClaim(this IPlayerScope scope, int claim) =>
        (from mission in scope.Master.Missions.All
         let state = scope.Player.Missions.GetValueOrDefault(mission.Id)
         where (state?.ClaimId == claim || state?.LateClaim == claim) && scope.IsUnlocked(mission)
         select (mission, state)).FirstOrDefault();

    public static void Count(
        this IPlayerScope scope, int @event, int amount = 1, int? x = null, int? y = null, int? z = null)
    {
        foreach (var mission in scope.Master.Missions.All.Where(mission => mission.Rule.Counts(@event, x, y, z)))
        {
            scope.Raise(mission, scope.StateOf(mission).Progress + (long)amount);
        }
    }

    /// <summary>For events that are a height to reach rather than a sum.</summary>
    public static void Reach(this IPlayerScope scope, int @event, int height)
    {
        foreach (var mission in scope.Master.Missions.All.Where(mission => mission.Rule.Event == @event))
        {
            scope.Raise(mission, height);
        }
    }

    private static void Raise(this IPlayerScope scope, Mission mission, long progress)
    {
        var state = scope.StateOf(mission);
        if (state.Completed is not null || !mission.Window.Contains(scope.Now))
        {
            return;
        }

        state.Progress = (int)Math.Min(progress, mission.Repeat);
        if (state.Progress == mission.Repeat)
        {
            state.Completed = scope.Now;
            scope.Player.Badges[Badge.Missions] = scope.Now;
        }
    }

    private static bool IsUnlocked(this IPlayerScope scope, Mission mission) =>
        mission.Parent == 0 || scope.Player.Missions.GetValueOrDefault(mission.Parent)?.Rewarded is not null;

    private static MissionState StateOf(this IPlayerScope scope, Mission mission)
    {
        var player = scope.Player;
        var day = mission.IsDaily ? scope.Master.GameDay(scope.Now) : 0;
        if (!player.Missions.TryGetValue(mission.Id, out var state) || state.Day != day)
        {
            var late = state is { Completed: not null, Rewarded: null } ? state.ClaimId : (int?)null;
            state = new MissionState { ClaimId = ++player.LastClaimId, LateClaim = late, Day = day };
            player.Missions[mission.Id] = state;
        }

        return state;
    }
}
