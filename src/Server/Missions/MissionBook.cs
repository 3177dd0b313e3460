using Quorvel.Server.Accounts;
using Quorvel.Server.Items;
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

    /// <summary>The open mission whose reward a client asks for.</summary>
    public static (Mission Mission, MissionState State) FindClaim(this IPlayerScope scope, int claim) =>
        scope.OpenMissions().FirstOrDefault(open => open.State.ClaimId == claim);

    /// <summary>
    /// Puts rewards that were earned and not taken into the present box, when a new day has begun the mission anew or its
    /// time has ended.
    /// </summary>
    public static void SendLateRewards(this IPlayerScope scope)
    {
        foreach (var mission in scope.Master.Missions.All.Where(scope.IsUnlocked))
        {
            var state = scope.Player.Missions.GetValueOrDefault(mission.Id);
            if (state is { Completed: not null, Rewarded: null }
                && (state.Day != scope.DayOf(mission) || !mission.Window.Contains(scope.Now)))
            {
                state.Rewarded = scope.Now;
                scope.Send("お預かりしていたミッション報酬", mission.Reward).Claim = state.ClaimId;
            }
        }
    }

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
        var (player, day) = (scope.Player, scope.DayOf(mission));
        if (!player.Missions.TryGetValue(mission.Id, out var state) || state.Day != day)
        {
            scope.SendLateRewards();
            state = new MissionState { ClaimId = ++player.LastClaimId, Day = day };
            player.Missions[mission.Id] = state;
        }

        return state;
    }

    private static int DayOf(this IPlayerScope scope, Mission mission) => mission.IsDaily ? scope.Master.GameDay(scope.Now) : 0;
}
