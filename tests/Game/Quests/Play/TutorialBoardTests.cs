/*
 * Drives the tutorial board through its screens: first the intro and the arrow, then the refusals
 * behind the item and retire buttons, then one spin. A restart over the title must put the piece
 * back on its start without gold, and from there a BoardWalker plays on to the result screen.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class TutorialBoardTests
{
    [Fact]
    public void The_tutorial_points_at_the_roulette_cannot_be_given_up_and_begins_anew_after_a_restart()
    {
        using var host = new PlayerHost();
        var walker = new BoardWalker(host);
        host.RestartOverTitle();
        host.WaitFor("はじまりの札");
        host.Advance(0.6f);
        host.Moment("tutorial-intro");
        walker.Wait();
        host.Advance(0.3f);
        Assert.True(host.Shows("Arrow"));
        host.Moment("tutorial-arrow");

        host.Tap("BtnItem");
        host.WaitFor("使えるアイテムがありません");
        host.Moment("board-no-items");
        host.Tap("閉じる");
        host.Tap("BtnOption");
        host.Tap("BtnRetire");
        host.Answer("ゴールドや宝箱が失われます", "BtnPositive");
        host.Answer("チュートリアルは\nリタイアできません");
        walker.Spin();
        Assert.False(host.Shows("Arrow"));
        Assert.Equal(100, QuestManager.GetGold());

        // The spin has just earned 100 gold, so a purse of 0 after this restart shows that the
        // board was begun anew and not resumed.
        host.RestartOverTitle();
        walker.Wait();
        Assert.Equal((QuestManager.GetMap().GetStartPos(), 0), (QuestManager.GetPos(), QuestManager.GetGold()));
        walker.PlayToTheEnd();
        Assert.Equal("QuestResult", host.ScreenName);
        Assert.True(SceneBase.GetCurrent()!.GetIntent().Get("tutorial", false));
    }
}
