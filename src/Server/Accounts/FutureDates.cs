namespace Quorvel.Server.Accounts;

/// <summary>What a player did while the machine's clock ran ahead has dates that are still to come once it is set right.</summary>
public static class FutureDates
{
    /// <summary>Has such dates count as the present one, so that nothing waits for them.</summary>
    public static void ForgetFutureDates(this IPlayerScope scope)
    {
        var (player, now, today) = (scope.Player, scope.Now, scope.Master.GameDay(scope.Now));
        player.Stamina.ForgetFutureDate(scope.Level().Stamina, scope.Master.SecondsPerStamina, now);
        foreach (var (badge, _) in player.Badges.Where(badge => badge.Value > now).ToList())
        {
            player.Badges[badge] = now;
        }

        foreach (var (id, relation) in player.Relations.Where(relation => relation.Value.Since > now).ToList())
        {
            player.Relations[id] = relation with { Since = now };
        }

        foreach (var mission in player.Missions.Values.Where(mission => mission.Day > today))
        {
            mission.Day = today;
        }
    }
}
