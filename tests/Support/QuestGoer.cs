using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>The clicks around a quest: from its row to its board, and from its board home.</summary>
public static class QuestGoer
{
    /// <summary>From an unfolded group, with the first deck and the first helper.</summary>
    public static void Enter(HeadlessHost host, string quest)
    {
        host.TapInList(quest);
        ChooseDeck(host);
        host.WaitForScreen("FriendRentalList");
        ChooseHelper(host);
        host.WaitForScreen("BoardGame");
    }

    public static void ChooseDeck(HeadlessHost host)
    {
        host.WaitForScreen("DeckSelect");
        host.Tap("デフォルト");
        host.Advance(0.5f);
        if (DialogController.IsShow())
        {
            host.Tap("BtnPositive");
        }
    }

    public static void ChooseHelper(HeadlessHost host) => host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("Scroll View")[0]));

    /// <summary>Plays the board to its end, taps through the result, and closes home's boards.</summary>
    public static void Finish(HeadlessHost host, BoardWalker? walker = null)
    {
        (walker ?? new BoardWalker(host)).PlayToTheEnd();
        PassResult(host);
    }

    public static void PassResult(HeadlessHost host)
    {
        host.WaitForScreen("QuestResult");
        for (var taps = 0; host.ScreenName == "QuestResult" && taps < 100; taps++)
        {
            var button = Array.Find(["O K", "BtnPositive", "BtnNegative"], host.CanTouch);
            host.Click(button is null ? ScreenObjects.Area.Max * 0.95f : ScreenObjects.Reach(button));
            host.Advance(0.5f);
        }

        host.WaitForScreen("Home");
        host.PassBoards();
    }
}
