using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Game.Quests.Play;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Support;

/// <summary>A player who crosses a quest board by clicks and reads every lecture on the way.</summary>
public sealed class BoardWalker(HeadlessHost host)
{
    private const float LongestTurn = 60;

    /// <summary>Plays the battle that is open. Unless the test says otherwise it is won without a card being played.</summary>
    public Action Fight { get; init; } = static () => EndBattle(win: true);

    /// <summary>Whether the board waits for the next spin.</summary>
    public bool IsWaiting => IsOnBoard && !DialogController.IsShow() && !Loading.IsShow() && host.Shows("RestingRoulette");

    /// <summary>Whether the battle that the board has opened is on the screen.</summary>
    public bool IsInBattle => host.ScreenName is "MonsterBattle" or "NpcBattle" or "TutorialBattle";

    /// <summary>Whether a battle outside the tutorial waits for the player's move, so that <see cref="EndBattle"/> cuts into nothing.</summary>
    public static bool CanEndBattle => SceneBase.GetCurrent() is BattleScene battle && battle.GetSceneName() is "MonsterBattle" or "NpcBattle"
        && !battle.IsFinishing() && !Loading.IsShow() && !DialogController.IsShow() && battle.IsState(battle.stateTurnPlay);

    private static bool IsOnBoard => SceneBase.GetCurrent() is SceneBoardGame;

    /// <summary>Enters a quest without the quest list, and waits until its board can be played.</summary>
    public static BoardWalker Enter(PlayerHost host, int quest)
    {
        host.Await(done => QuestManager.EnterQuest(quest, 1, done, static _ => false));
        return Open(host);
    }

    /// <summary>Opens the board of the quest in play.</summary>
    public static BoardWalker Open(PlayerHost host)
    {
        host.Open(QuestManager.IsTutorial() ? "scene/TutorialBoardGame" : "scene/BoardGame", new SceneBase.Intent().Set("recovery", true));
        var walker = new BoardWalker(host);
        walker.Wait();
        return walker;
    }

    /// <summary>Ends the open battle screen as it does itself when the battle is decided.</summary>
    public static void EndBattle(bool win, int life = 150, bool surrender = false, bool noDamage = false)
    {
        var battle = SceneBase.GetCurrent()!;
        DialogController.CloseDialogAll();
        battle.SetResult(SceneBase.RESULT_OK, new SceneBase.Intent()
            .Set("win", win).Set("life", life).Set("surrender", surrender).Set("noDamage", noDamage));
        Loading.StartLoading(true);
        battle.Finish();
    }

    /// <summary>Spins once and waits until the board wants the next spin or another screen has opened.</summary>
    public void Spin()
    {
        host.Tap("BtnRoulette");
        Wait();
    }

    /// <summary>Waits until the board wants a spin or another screen is ready.</summary>
    public void Wait()
    {
        while (true)
        {
            host.AdvanceUntil(
                () => IsWaiting || (IsOnBoard ? host.CanTouch("BtnNext") : !Loading.IsShow()), "The board never comes to rest.", LongestTurn);
            if (IsWaiting || !IsOnBoard)
            {
                return;
            }

            host.Tap("BtnNext");
            host.Advance(0.4f);
        }
    }

    /// <summary>Plays a turn with the battle that it brings.</summary>
    public void Turn()
    {
        if (!IsInBattle)
        {
            Spin();
        }

        if (IsInBattle)
        {
            Fight();
            host.AdvanceUntil(() => !IsInBattle, "The battle never ends.", LongestTurn);
            Wait();
        }
    }

    /// <summary>Plays until the quest is over and the screen after it is ready.</summary>
    public void PlayToTheEnd()
    {
        Wait();
        while (IsOnBoard || IsInBattle)
        {
            Turn();
        }
    }
}
