using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The way to the result of a battle against another player.</summary>
public static class MatchResultIntents
{
    public const string Scene = "scene/MatchResult";

    /// <summary>Collects the result of the battle that has ended, as its screen wants to be told.</summary>
    public static void Collect(Action<SceneBase.Intent> callback) =>
        UserData.FinishBattle((kind, isWin, point, stamina, lottery, bonus, rival, ranking, eventId) => callback(new SceneBase.Intent()
            .Set("kind", kind).Set("win", isWin).Set("point", point).Set("stamina", stamina)
            .Set("lottery", lottery).Set("bonus", bonus).Set("rival", rival).Set("ranking", ranking).Set("eventId", eventId)));
}
