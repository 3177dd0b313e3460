/*
 * Tests the result screen by opening it directly, without a battle before it. Result builds the
 * intent that a finished battle would pass on, and the prepare callback gives the server's player
 * the totals after that battle. The screen then counts points and shows its boards in turn, while
 * the tests wait for buttons to become usable and read the texts. CloseBoard and IsUsable serve
 * these waits.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class MatchResultTests
{
    private const string Scene = "scene/MatchResult";
    private static readonly string[] RankEffects = ["RANK UP", "RANK DOWN", "CLASS UP"];

    /// <summary>
    /// The points before the battle are the total less the parts. 116 with 22, 5 and 0 started at
    /// 89 and passed 100; the next step is at 140, hence 24 to go. 95 fell from 105 below 100. 150
    /// rose from 130 past 140, which is a change of class. 135 fell from 145 below that same 140,
    /// yet no effect is expected. At 4500 nothing is left to reach.
    /// </summary>
    [Theory]
    [InlineData(116, "22 5 0", "RANK UP", "24")]
    [InlineData(95, "0 -10 0", "RANK DOWN", "5")]
    [InlineData(150, "20", "CLASS UP", "30")]
    [InlineData(135, "0 -10 0", null, "5")]
    [InlineData(4500, "20 0 0 7", null, "0")]
    public void Rank_points_count_up_and_a_change_of_rank_is_shown(int after, string parts, string? effect, string toNext)
    {
        List<int> points = [.. parts.Split(' ').Select(int.Parse)];
        using var host = PlayerHost.At(Scene, intent: Result(UserData.BATTLE_RANK, points), prepare: scope => scope.Player.Ranked.Book(true, after));
        // Read before any time passes, while the screen still shows the old total: 89 in the first
        // case.
        Assert.Equal($"{after - points.Sum():#,0}", host.Text("Text_AccumulationPoint"));
        host.AdvanceUntil(() => IsUsable("Btn_OK"), "The count never ends.", 15);
        Assert.Equal(
            ($"{points.Sum()}", $"{after:#,0}", toNext),
            (host.Text("Text_TotalPointValue"), host.Text("Text_AccumulationPoint"), host.Text("Text_UpToValue")));
        // Find returns null when none of the effects is seen, which matches the cases that expect
        // none.
        Assert.Equal(effect, Array.Find(RankEffects, host.Sees));
        host.Moment($"result-rank-{after}");
    }

    [Fact]
    public void Lottery_boards_and_stamps_come_one_after_the_other()
    {
        // The three prizes call for three boards, each with its own caption and in the order of
        // the list. The points add up to 26, so the event total of 46 was 20 before the battle.
        var intent = Result(UserData.BATTLE_FESTA, [10, 10, 6]).Set<List<Item>>("lottery", [new(2, 300), new(1, 5), new(3002, 1)]);
        using var host = PlayerHost.At(Scene, intent: intent, prepare: static scope => scope.Player.Events[4] = new() { Win = 4, Point = 46, BestStreak = 4 });
        foreach (var (index, caption) in ((string[])["まずは一枚", "なかなかの引き！", "月が落ちてきた！"]).Index())
        {
            host.WaitFor(caption, 15);
            host.Moment($"lottery-{index}");
            CloseBoard(host);
        }

        foreach (var prize in (int[])[6, 5])
        {
            // The rally cannot be closed while stamps are still to come, and Escape must not skip
            // the prize either.
            Assert.False(IsUsable("閉じる"));
            host.Press(Key.Escape);
            host.WaitFor("獲得しました");
            Assert.Equal(new Item(prize, 1).GetName(), host.Text("ItemName"));
            host.Moment("stamp-prize");
            CloseBoard(host);
        }

        host.AdvanceUntil(static () => IsUsable("閉じる"), "The rally cannot be left.");
        // The rally lies over the result, whose own button stays locked until the rally is closed.
        Assert.False(IsUsable("Btn_OK"));
        host.Tap("閉じる");
        host.AdvanceUntil(static () => IsUsable("Btn_OK"), "The result cannot be left.");
        host.Advance(0.5f);
        host.Moment("result-festival");
        Assert.DoesNotContain(RankEffects, host.Sees);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_stamp_comes_again_when_its_prize_was_won(bool isWon)
    {
        var intent = Result(UserData.BATTLE_FESTA, [10]).Set<List<Item>>("bonus", isWon ? [new(2, 1000)] : []);
        using var host = PlayerHost.At(Scene, intent: intent, prepare: static scope => scope.Player.Events[4] = new() { Win = 90, Point = 905 });
        // Waits for whichever comes first, the prize board or a rally that may be closed, so that
        // both cases end here and the next line tells them apart.
        host.AdvanceUntil(() => host.Sees("1,000コ") || IsUsable("閉じる"), "The rally never comes.", 15);
        Assert.Equal(isWon, host.Sees("1,000コ"));
        if (isWon)
        {
            CloseBoard(host);
            host.Advance(1.5f);
            host.Moment("rally-end");
            // The sheet has scrolled to it.
            host.Click(ScreenObjects.CentreOf(ScreenObjects.Named("×1,000").Single()));
            host.WaitFor("1,000コ");
        }
    }

    [Fact]
    public void A_tournament_shows_places_points_and_stamina()
    {
        // These values follow those set by Result, so the stamina of 3 replaces its 0. The ranking
        // holds the two places in the order in which they are shown.
        var intent = Result(5, [0, -12, 0]).Set("stamina", 3).Set<int[]>("ranking", [17, 4]);
        using var host = PlayerHost.At(Scene, intent: intent, prepare: static scope => scope.Player.Events[5] = new() { Lose = 1, Point = 30 });
        // The total starts at 42, which is the 30 after the battle plus the 12 lost, and counts
        // down to 30.
        Assert.Equal(("-12", "42"), (host.Text("Text_TotalPoint_Down"), host.Text("Text_TotalPoint_Value")));
        host.Moment("result-tournament");
        host.AdvanceUntil(static () => IsUsable("Btn_OK"), "The count never ends.");
        Assert.Equal(
            ["30", "17", "4", "3"],
            ((string[])["Text_TotalPoint_Value", "Text_Place01_Value", "Text_Place02_Value", "Text_StaminaValue"]).Select(host.Text));
    }

    /// <summary>
    /// No room was joined, so the way back to one is locked. With returnTitle set, Escape leads to
    /// the title.
    /// </summary>
    [Fact]
    public void A_room_that_is_gone_cannot_be_returned_to_and_the_title_may_be_the_way_out()
    {
        using var host = PlayerHost.At(Scene, intent: Result(UserData.BATTLE_ROOM, [0]).Set("returnTitle", true));
        Assert.False(IsUsable("ルームに戻る"));
        host.Press(Key.Escape);
        host.WaitForScreen("Title");
    }

    [Fact]
    public void The_random_tapper_finds_no_fault() => RandomTapper.Try(
        Scene, actions: 100, intent: static () => Result(UserData.BATTLE_FESTA, [10]).Set<List<Item>>("lottery", [new(2, 300)]), screens: ["MatchResult"]);

    /// <summary>
    /// The kind doubles as the event's id, and a battle counts as won when its points add up to
    /// more than zero. Callers may set further keys or replace these.
    /// </summary>
    private static SceneBase.Intent Result(int kind, List<int> points) =>
        new SceneBase.Intent().Set("kind", kind).Set("eventId", kind).Set("win", points.Sum() > 0).Set("point", points).Set("stamina", 0);

    private static void CloseBoard(PlayerHost host)
    {
        host.Tap("OK");
        host.Advance(0.4f);
    }

    /// <summary>
    /// The name may belong to the button itself or to the caption inside it, in which case the
    /// control sits on the parent. A name that is not on the screen gives false, so a negative
    /// check also passes for a missing button.
    /// </summary>
    private static bool IsUsable(string button) => ScreenObjects.Named(button)
        .Any(static item => (item.Get<Engine.Ui.Control>() ?? item.Transform.Parent!.Object.Get<Engine.Ui.Control>())!.IsUsable);
}
