using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;

namespace Quorvel.Support;

/// <summary>The clicks that lead from a lobby into a battle against another player, and out of its result.</summary>
public static class OnlineRoad
{
    /// <summary>Presses the lobby's button for a free battle, takes the first deck, and waits in the queue.</summary>
    public static void Queue(this PlayerHost host)
    {
        host.Tap("UI_PB_00001000_FreeBattle");
        host.ChooseFirstDeck();
        host.WaitForScreen("Matching");
    }

    public static void ChooseFirstDeck(this HeadlessHost host)
    {
        host.WaitForScreen("DeckSelect");
        host.Tap(DeckData.GetDeck(1)!.name);
    }

    /// <summary>Opens a battle of a kind without its lobby: against the rival, or against the computer when there is none.</summary>
    public static MultiPlay OpenBattle(this PlayerHost host, Rival? rival, int kind = UserData.BATTLE_FREE)
    {
        rival?.Match(kind);
        host.StartMatching(kind);
        return host.AwaitBattle();
    }

    /// <summary>Enters with the first deck, and runs frames until the matching screen is there.</summary>
    public static void StartMatching(this PlayerHost host, int kind = UserData.BATTLE_FREE)
    {
        UserData.EntryBattle(
            kind, 1, url => SceneBase.GetCurrent()!.StartScene("scene/Matching", new SceneBase.Intent().Set("url", url).Set("kind", kind), 0), null);
        host.AdvanceUntil(() => host.ScreenName == "Matching", "The matching never opens.");
    }

    /// <summary>Runs frames until the battle screen has taken its overlay down.</summary>
    public static MultiPlay AwaitBattle(this HeadlessHost host)
    {
        host.AdvanceUntil(static () => SceneBase.GetCurrent() is MultiPlay && !Loading.IsShow(), "The battle never opens.", 40);
        return (MultiPlay)SceneBase.GetCurrent()!;
    }

    /// <summary>Taps the end of the battle away, and waits until its result is shown.</summary>
    public static void ToResult(this HeadlessHost host)
    {
        host.AdvanceUntil(static () => ScreenFighter.IsOver, "The battle never ends.", 180);
        host.Click(ScreenObjects.Area.Centre);
        host.WaitForScreen("MatchResult");
    }

    /// <summary>Goes by the verdict itself: the word for a win also stands in the opponent's banner.</summary>
    public static bool ShowsWin(this PlayerHost host) => host.Shows("UI_PB_00008000_Win");

    /// <summary>Closes the result's boards up to the last one, which offers the opponent's friendship.</summary>
    public static void PassResultBoards(this HeadlessHost host)
    {
        host.AdvanceUntil(DialogController.IsShow, "The result shows no board.", 20);
        host.PassBoards();
    }
}
