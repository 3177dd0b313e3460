/*
 * Checks the displays that tell a player how the battle stands: the log banners, the clock with
 * its warnings and the counters of actions. Each test feeds one or more views a sequence of values
 * and compares what they show after it. The steps of a test share the same views, so their order
 * matters.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class StatusTests : HudTest
{
    [Fact]
    public void Log_banners_stack_newest_first_and_leave_once_by_time_or_tap()
    {
        var log = Hud.Need<SimpleActionLogView>("ActionLogView");
        string[] names = ["一", "二", "三"];
        foreach (var name in names)
        {
            log.AddLog(name, "効果", isSelf: name != "二");
            Host.Advance(0.1f);
        }

        Host.Advance(0.5f);
        // Sorted by rising y the names keep the order in which they were added, so the newest
        // banner is on top.
        Assert.Equal(names, names.OrderBy(static name => CentreOf(ScreenObjects.Find(name)[0]).Y));
        Host.Click(CentreOf(ScreenObjects.Find("二")[0]));
        Host.Advance(0.5f);
        Assert.Equal(["一", "三"], names.Where(Host.Shows));
        log.AddLog("四", "効果", true);
        // After these 5 s the older banners have left, and the tapped one has not left twice. The
        // last one is still there and goes within the next second.
        Host.Advance(5);
        Assert.Equal(1, log.GetChildCount());
        Host.Advance(1);
        Assert.Equal(0, log.GetChildCount());
    }

    [Fact]
    public void The_clock_the_countdown_and_the_flash_follow_the_time_left()
    {
        var (counter, alert, button) =
            (Hud.Need<TurnCounterView>("TurnCounter"), Hud.Need<TimeLimitAlert>("TimeLimitAlert"), Hud.Need<TurnEndButton>("BtnTurnEnd"));
        (int Left, string? Clock, bool Flashes, bool Counts)[] cases =
            [(-1, null, false, false), (30000, "30", false, false), (29999, "29", true, false), (10000, "10", true, false), (9999, "9", true, true), (59999, "59", false, false)];
        // Times are in milliseconds and round down: 29999 reads as 29. The flash starts below
        // 30000 and the countdown below 10000, and -1 hides the clock. The final 59999 shows that
        // both warnings also end again.
        foreach (var expected in cases)
        {
            counter.SetTime(expected.Left);
            alert.SetTime(expected.Left);
            button.SetRemTime(expected.Left);
            var clock = counter.Need<View>("TimeCounter").IsActive() ? counter.Need<TextView>("TxtTime").GetText() : null;
            Assert.Equal(expected, (expected.Left, clock, button.Need<View>("AlertFlash").IsActive(), alert.IsVisible()));
        }

        counter.SetTurn(1000, true);
        Assert.Equal("999+", counter.Need<TextView>("TxtTurn").GetText());
    }

    [Fact]
    public void Counters_play_only_changes_and_ignore_places_beyond_the_third()
    {
        var view = Hud.Need<ActionCounterView>("ActionCounter");
        var counter = new QuestBattleManager.ActionCounter(null, 3, 3, false);
        (int Place, QuestBattleManager.ActionCounter? Counter, int Count, bool Plays)[] steps =
            [(0, counter, 2, false), (0, counter, 2, false), (0, counter, 1, true), (1, counter, 3, false), (1, null, 0, false), (3, counter, 1, false)];
        // The steps build on each other: the first value of a place and a repeated one play
        // nothing, but 2 to 1 does. Place 1 is filled and emptied again, and place 3 would be a
        // fourth.
        Assert.All(steps, step => Assert.Equal(step.Plays, view.SetCounter(step.Place, step.Counter, step.Count, true)));
        Host.Advance(1);
        Assert.Equal((true, false, false), (Host.Shows("Counter1"), Host.Shows("Counter2"), Host.Shows("Counter3")));
        Assert.Null(view.GetActionCounter(3));
    }
}
