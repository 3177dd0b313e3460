/*
 * Opens the lobbies with prepared data, taps through them as a player would, and checks the texts,
 * marks and screens that follow. StartButtonOf finds the row of an event by its kind and scrolls
 * to it, so its result is good only until the list moves again. Screens change over several
 * frames, so the tests wait for a screen or a text before they go on. Time is the host's own and
 * can be moved on to the end of an event.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class LobbyTests
{
    /// <summary>Scrolls to the row of an event, and tells where its start button is.</summary>
    internal static Vector2 StartButtonOf(PlayerHost host, int kind)
    {
        var list = (BattleListView)ScreenObjects.Named("Scroll View").Single().Get<ViewComponent>()!.GetView()!;
        // Single wants exactly one row of this kind, so a missing or doubled event fails here and
        // not later at the button.
        var position = Enumerable.Range(0, list.ItemCount()).Single(index => list.GetItemType(index) == kind);
        list.SetScrollItemPosition(position, false);
        // The list needs some frames to settle before the row's view is fetched and its button
        // measured.
        host.Advance(0.5f);
        return ScreenObjects.CentreOf(list.GetView(position)!.Need<View>("Btn_BattleStart"));
    }

    [Fact]
    public void Each_event_that_is_on_has_a_row_with_the_players_standing()
    {
        using var host = PlayerHost.At("scene/RankMatch", prepare: static scope =>
        {
            // The 326 points leave 34 to the 360 of the next rank, the number looked for below.
            scope.Player.Ranked.Book(isWin: true, 326);
            scope.Player.Events[4] = new() { Win = 5, Lose = 2, Point = 52, Streak = 2, BestStreak = 3 };
            scope.Player.Events[5] = new() { Win = 7, Lose = 4, Point = 61, Streak = 1, BestStreak = 6 };
        });
        host.Advance(0.5f);
        host.Moment("lobby");
        // To rank C4 at 360 points, and to the stamp at 60.
        Assert.True(host.Shows("34"));

        host.Tap("Btn_Details");
        host.Answer("ヘルプ", "閉じる");
        StartButtonOf(host, 5);
        host.Moment("lobby-end");
        // The 7 wins and 4 losses of event 5 make 11 battles, and the 52 points of event 4 are 8
        // short of 60.
        Assert.True(host.Shows("11") && host.Shows("8") && host.Shows("15日"));
        host.Tap("報酬確認");
        host.Answer("ランクに応じて", "閉じる");

        host.Tap("スタンプラリー");
        host.Advance(1);
        host.Moment("rally");
        host.Click(ScreenObjects.CentreOf(ScreenObjects.Named("×20").Single()));
        host.WaitFor("20コ");
        // A tap on the prize may only tell what it is; the text for a prize received must not come
        // up.
        Assert.False(host.Sees("獲得しました"));
        host.Moment("rally-prize");
    }

    [Fact]
    public void A_friend_is_marked_in_battle_though_nothing_has_asked_for_the_friends_yet()
    {
        using var host = new PlayerHost(Career.MidGame);
        var friend = new Rival(host) { IsPassive = true };
        host.Befriend(friend);
        // Empties what the client knows of its friends after the friendship is made, so that the
        // lobby or the battle has to fetch it unasked.
        FriendDataList.Reset();
        FriendListBase.ClearCache();
        host.Open("scene/RankMatch");
        friend.Match(UserData.BATTLE_RANK);
        host.Click(StartButtonOf(host, UserData.BATTLE_RANK));
        host.ChooseFirstDeck();
        // The mask leaves only the friend bit, so other attributes of the rival do not matter.
        Assert.Equal(UserData.ATTR_FRIEND, host.AwaitBattle().GetSelfPlayer().enemy.attr & UserData.ATTR_FRIEND);
    }

    [Fact]
    public void An_event_that_ends_while_a_deck_is_chosen_closes_the_lobby()
    {
        using var host = new PlayerHost(Career.MidGame);
        // Stops 60 seconds before the end of event 5: the row can still be used, and the minute
        // spent on the deck screen takes the event past its end.
        host.Sleep(TimeSpan.FromSeconds(UserBattleData.GetFromKind(5)!.GetRemainTime() - 60));
        host.Restart();
        host.Open("scene/RankMatch");
        host.Click(StartButtonOf(host, 5));
        host.WaitForScreen("DeckSelect");
        host.Sleep(TimeSpan.FromMinutes(1));
        host.ChooseFirstDeck();
        host.Tap("OK");
        host.WaitForScreen(PlayerHost.Ground);
    }

    [Fact]
    public void The_events_recur_without_a_day_off()
    {
        using var host = new PlayerHost();
        // Steps through the dates by 86400 seconds, one day. Each day must have an event with at
        // least a second and at most 20 days left; a day without one fails too, as the null is
        // used at once.
        for (var time = UnixTime.Parse("2026/01/01 00:00:00"); time < UnixTime.Parse("2037/12/16 00:00:00"); time += 86400)
        {
            Assert.InRange(VSFestivalSchedule.GetValidRank(time)!.GetRemainTime(time), 1, 20 * 86400);
        }
    }

    [Fact]
    public void The_overlay_stays_up_from_the_deck_to_the_matching()
    {
        using var host = PlayerHost.At("scene/PlayerBattleTop", intent: new SceneBase.Intent().Set("next", true));
        host.ChooseFirstDeck();
        // Also stops at the first frame without the overlay. If that comes before the matching has
        // opened, the screen's name is still another one and the next line fails.
        host.AdvanceUntil(() => host.ScreenName == "Matching" || !Loading.IsShow(), "The matching never opens.");
        Assert.Equal("Matching", host.ScreenName);
        host.Settle();
        host.Press(Key.Escape);
        host.WaitForScreen("PlayerBattleTop");
        // One more second shows that no late answer from the matching takes the player away again.
        host.Advance(1);
        Assert.Equal("PlayerBattleTop", host.ScreenName);
    }

    [Fact]
    public void The_mark_of_an_invitation_stays_until_the_rooms_have_been_visited()
    {
        using var host = PlayerHost.At("scene/PlayerBattleTop", intent: new SceneBase.Intent().Set("invitation", true));
        var place = SceneBase.GetCurrent()!.Find("BadgePlace")!.Transform;
        host.Advance(0.5f);
        host.Moment("free-lobby");
        // The mark is the one child of its place, so an empty place later on means that it is
        // gone.
        Assert.Single(place.Children);
        host.Tap("UI_PB_00002000_RoomBattle");
        host.WaitForScreen("RoomTop");
        host.Press(Key.Escape);
        host.WaitForScreen("PlayerBattleTop");
        Assert.Empty(place.Children);
        Assert.False(UserBadgeData.isShow(UserBadgeData.HOME_FREE));
    }

    [Theory]
    [InlineData("RankMatch")]
    [InlineData("PlayerBattleTop")]
    public void The_random_tapper_finds_no_fault(string lobby) =>
        RandomTapper.Try("scene/" + lobby, actions: 80, screens: [lobby, "DeckSelect", "Matching", "MultiPlay", "MatchResult"]);
}
