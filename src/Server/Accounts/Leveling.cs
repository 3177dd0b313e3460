using Quorvel.Server.Master;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Accounts;

/// <summary>A player's level follows from the experience gained.</summary>
public static class Leveling
{
    public static Level Level(this IPlayerScope scope) => scope.Master.Levels.At(scope.Player.Experience);

    /// <summary>Reaching a new level fills the stamina to the new maximum; a surplus from before is gone.</summary>
    public static void GainExperience(this IPlayerScope scope, int experience)
    {
        var before = scope.Level();
        scope.Player.Experience = scope.Player.Experience.Plus(experience);
        if (scope.Level().Number > before.Number)
        {
            scope.Player.Stamina.Refill();
            scope.Player.Stamina.Surplus = 0;
            scope.Reach(MissionEvent.FUNC_LEVEL, scope.Level().Number);
        }
    }
}
