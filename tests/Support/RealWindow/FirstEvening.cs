/*
 * Walks through the opening of the game as a chain of Until calls, each of which waits for one
 * goal and repeats its taps meanwhile. The order matters, as a goal such as the terms button is
 * what the next step taps. Success closes the window; a goal that is not reached in time ends the
 * process with code 1.
 */
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using static Quorvel.Support.WindowPlayer;

namespace Quorvel.Support;

/// <summary>A new player's way in the real window: from the title into the first battle, and out by the close button.</summary>
internal static class FirstEvening
{
    public static void Play()
    {
        try
        {
            var player = new WindowPlayer();
            Until("the terms", static () => CanTouch("同意する"), () => player.TapAny("CompanyLogo", "Back"));
            Until("the heroes", static () => CanTouch("BtnCharacter1"), () => player.TapAny("同意する", "ダウンロード"));
            Until("the name", static () => CanTouch("InputField"), () => player.TapAny("はい", "BtnCharacter1"));
            // Tap and typing are repeated together until the name shows. Contains also accepts a
            // name that was typed more than once.
            Until("the typed name", static () => ScreenObjects.Texts().Any(static text => text.Contains("Mina", StringComparison.Ordinal)), () =>
            {
                player.TapAny("InputField");
                Type("Mina");
            });
            Until("the board", static () => SceneBase.GetCurrent()?.GetSceneName() == "TutorialBoardGame", () => player.TapAny("決定"));
            Until("the first battle", static () => SceneBase.GetCurrent() is BattleScene, () => player.TapAny("BtnNext", "BtnRoulette"));
            Until("the first turn", IsPlayersTurn, () => player.TapAny("BtnNext"));
            Close();
        }
        catch (TimeoutException fault)
        {
            Console.Error.WriteLine(fault.Message);
            // This runs on a thread inside the game's own process, which would otherwise play on
            // after the failure.
            Environment.Exit(1);
        }
    }

    /// <summary>
    /// The battle scene can be current before its effector exists, so that is checked before the
    /// states are compared.
    /// </summary>
    private static bool IsPlayersTurn() => SceneBase.GetCurrent() is BattleScene { effector: not null } battle && !DialogController.IsShow()
        && (battle.IsState(battle.statePreTurn) || battle.IsState(battle.stateTurnPlay));
}
