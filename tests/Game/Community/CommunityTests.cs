/*
 * Exercises friends, requests, respect and player search through their screens, with Rival acting
 * as another player on the same server. A rival's posts change the server while the game still
 * holds older lists, which is how the tests reach cases where the two disagree. Navigation goes
 * through Enter, and HasBadge and AssertOrder read the current scene. The remaining tests cover a
 * lost server, a closing screen and random tapping.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Server.Friends;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Community;

public sealed class CommunityTests
{
    private static readonly string[] Screens = ["CommunityEntry", "FriendAllList", "FavoriteList", "FriendSearchID"];

    [Fact]
    public void A_request_shows_as_new_until_it_was_seen_and_accepting_it_makes_both_friends()
    {
        using var host = new PlayerHost(Career.MidGame);
        // Clears the requests the player starts with, so the badge and the list depend on the
        // rival's alone.
        host.Await(FriendDataList.RejectAll);
        var rival = new Rival(host);
        rival.Post("friend_request", $$"""{"id":{{UserData.GetUid()}}}""");
        host.Open("scene/CommunityEntry");
        host.Moment("entry");
        Assert.True(HasBadge("Btn_FriendApprovingList"));
        Assert.False(HasBadge("Btn_FriendList"));

        Enter(host, "承認待ち", "FriendAllList");
        host.Moment("requests");
        host.Tap("承認");
        host.Answer("承認しました", "閉じる");
        host.Settle();
        host.Moment("no-requests");
        // The count of 3 includes the rival who has just been accepted.
        Assert.Equal($"フレンド数 3/{FriendDataList.Limit}", host.Text("Text_Target"));
        // Asks from the rival's side as well, since a friendship has to stand in both players'
        // lists.
        Assert.Contains(rival.Get("friend_get")["established"].Childs, static friend => friend["id"].AsInt == UserData.GetUid());

        host.Press(Key.Escape);
        host.WaitForScreen("CommunityEntry");
        host.Settle();
        // Seeing and answering the request must take the badge away, and the new friend must not
        // raise one on the other button.
        Assert.False(HasBadge("Btn_FriendApprovingList") || HasBadge("Btn_FriendList"));
    }

    [Fact]
    public void A_request_that_comes_while_the_lists_are_open_is_still_announced()
    {
        using var host = new PlayerHost(Career.MidGame);
        // The badges are loaded before the request exists, so that the later answer has to come
        // from a fresh load.
        host.Await(UserBadgeData.Load);
        host.Open("scene/FriendAllList");
        host.Advance(2);
        new Rival(host).Post("friend_request", $$"""{"id":{{UserData.GetUid()}}}""");
        host.Tap("承認待ち");
        host.Advance(2);
        // Without clearing, the load could answer from what was fetched before the request. The
        // badge must be up: turning to the tab must not mark a request as seen that came after the
        // lists were opened.
        UserBadgeData.ClearCache();
        host.Await(UserBadgeData.Load);
        Assert.True(UserBadgeData.isShow(UserBadgeData.HOME_FRIEND));
    }

    [Fact]
    public void What_the_other_has_done_meanwhile_decides_whether_they_are_friends()
    {
        using var host = new PlayerHost(Career.MidGame);
        var (asker, doubter) = (new Rival(host), new Rival(host));
        var me = $$"""{"id":{{UserData.GetUid()}}}""";
        // The order creates the disagreement. The doubter asks before the lists are loaded and
        // withdraws afterwards, while the asker asks only after the load, so the game's picture of
        // both is out of date.
        doubter.Post("friend_request", me);
        host.Await(FriendDataList.Load);
        asker.Post("friend_request", me);
        doubter.Post("friend_refuse", me);
        // Asking the asker completes the friendship, because a request was already waiting; asking
        // the doubter just sends a new one.
        foreach (var (other, answer, areFriends) in ((Rival, string, bool)[])[(asker, "承認しました。", true), (doubter, "フレンド申請しました。", false)])
        {
            FriendConfirmBoard.ShowRequestDialog(other.Id, null);
            host.Tap("Btn_Request");
            host.Answer(answer, "閉じる");
            Assert.Equal((areFriends, areFriends), (FriendDataList.IsFriend(other.Id), host.Shows("Icon_Friend")));
            host.Settle();
            host.Moment("request-answered");
            host.Press(Key.Escape);
            // The board must be gone before the next round, or the loop would tap the button of
            // the old one.
            host.AdvanceUntil(static () => !DialogController.IsShow(), "The board stays.");
        }
    }

    [Fact]
    public void Friends_are_sorted_respected_and_left_and_a_swipe_leads_to_the_requests()
    {
        using var host = PlayerHost.At("scene/FriendAllList", prepare: static scope => scope.Befriend(110));
        AssertOrder("札宮だより", "ハルカ", "イブキ");
        host.Moment("friends");
        host.Tap("並べ替え");
        host.Settle();
        host.Moment("sort-friends");
        host.Tap("レベル順");
        host.Settle();
        // All three names change place between the two orders, so a sort without effect cannot
        // pass.
        AssertOrder("イブキ", "札宮だより", "ハルカ");
        host.LongPress("mtp_Card");
        host.AdvanceUntil(DialogController.IsShow, "The card's details never open.");
        host.Settle();
        host.Press(Key.Escape);
        host.Tap("リスペクト");
        host.Answer("リスペクトしました", "閉じる");
        host.Tap("フレンド解除");
        host.Settle();
        host.Moment("end-friendship");
        host.Tap("解除");
        host.Settle();
        Assert.Equal((2, 1), (FriendDataList.DispCount, FollowerDataList.Count));

        // The button for refusing all belongs to the requests; its absence here proves that it is
        // the swipe that brings it up.
        Assert.False(host.Shows("一括拒否"));
        // The finger moves left at constant height, so the drag is not taken for scrolling.
        host.Drag(ScreenObjects.Spot(0.83f, 0.42f), ScreenObjects.Spot(0.09f, 0.42f), 0.3f);
        host.Tap("一括拒否");
        host.Answer("すべての申請依頼を", "はい");
        host.WaitFor("届いている申請はありません。");

        // The player respects whom they were friends with, and knows that from before.
        host.Open("scene/FavoriteList");
        Assert.Equal((true, false), (host.Shows("リスペクト解除"), host.Shows("Icon_Friend")));
    }

    [Fact]
    public void A_search_refuses_what_is_no_id_and_a_neighbour_who_is_found_accepts()
    {
        using var host = PlayerHost.At("scene/FriendSearchID");
        host.Moment("search");
        Assert.Equal($"{UserData.GetUid()}", host.Text("Text_OwnID"));
        // Letters, eleven digits, a negative number and the player's own id are each turned away
        // before a request goes out.
        foreach (var (typed, answer) in new[] { ("abc", "10桁まで"), ("12345678901", "10桁まで"), ("-4", "10桁まで"), ($"{UserData.GetUid()}", "自分自身") })
        {
            Assert.Empty(host.RequestsDuring(() => Search(host, typed)));
            host.Answer(answer, "閉じる");
            host.Settle();
        }

        // The leading zero is a full-width character, so the search has to accept such digits and
        // still find player 104.
        Search(host, "０104");
        host.Moment("found");
        host.Tap("Btn_Request");
        host.Answer("フレンド申請しました。", "閉じる");
        host.Settle();
        // After the request was sent, a second click on the same button must not send another.
        Assert.Empty(host.RequestsDuring(() =>
        {
            host.Click("Btn_Request");
            host.Settle();
        }));
        host.Tap("閉じる");
        // The neighbour answers a while later, and these seconds give the acceptance time to
        // happen.
        host.Advance(6);
        host.Open("scene/CommunityEntry");
        Assert.True(FriendDataList.IsFriend(104) && HasBadge("Btn_FriendList"));
    }

    [Fact]
    public void Respect_can_be_ended_row_by_row_until_the_list_says_that_it_is_empty()
    {
        using var host = PlayerHost.At("scene/FavoriteList", prepare: static scope => scope.Player.Follows.AddRange([101, 104, 105]));
        host.Moment("respected");
        host.Tap("並べ替え");
        host.Tap("勝利数順");
        host.Settle();
        AssertOrder("札宮だより", "シオン", "ミナト");
        // The counter runs 2, 1, 0 as the three respected players are removed; waiting for the
        // text makes sure that each removal has arrived before the next tap.
        for (var left = 2; left >= 0; left--)
        {
            host.Tap("リスペクト解除");
            host.Answer("リスペクトを解除しますか？", "解除");
            host.WaitFor($"リスペクト数 {left}/");
            host.Settle();
        }

        host.Moment("nobody-respected");
        Assert.True(host.CanTouch("フレンド一覧へ"));
    }

    [Fact]
    public void A_link_finds_a_player_and_a_helper_that_is_gone_leaves_an_empty_banner()
    {
        // The link's id arrives as text, and the lent card is set to one the player does not have,
        // so the banner must fall back to its empty state.
        using var host = PlayerHost.At(
            "scene/FriendSearchList", intent: new SceneBase.Intent().Set("id", "104"), prepare: static scope => scope.Player.LentCard = 1);
        host.Moment("search-list");
        Assert.True(host.Sees("ミナト"));
        host.Open("scene/HelperList");
        host.Moment("helper-none");
        Assert.True(host.Sees("設定なし"));
    }

    [Fact]
    public void The_tab_works_again_after_the_server_was_gone_and_the_way_led_over_the_title()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.IsServerAway = true;
        // Starts the scene without waiting for it to open, since with the server gone it cannot.
        SceneBase.GetCurrent()!.StartScene("scene/CommunityEntry", null, 0);
        host.WaitFor("サーバーに接続できません", 30);
        host.IsServerAway = false;
        host.Tap("キャンセル");
        host.WaitForScreen("Title");
        host.PassTitle();
        host.PassBoards();
        // The tab is entered in the usual way again, to show that the failed start has left
        // nothing behind that blocks it.
        Enter(host, "コミュニティ", "CommunityEntry");
        Enter(host, "Btn_FriendList", "FriendAllList");
        Assert.True(host.Sees("ハルカ"));
    }

    [Fact]
    public void A_screen_on_its_way_out_opens_no_board()
    {
        using var host = PlayerHost.At("scene/FriendAllList");
        // Finish only begins the way out; the check follows at once, while the old screen may
        // still be visible.
        SceneBase.GetCurrent()!.Finish();
        Assert.False(host.CanTouch("並べ替え"));
    }

    [Fact]
    public void The_tapper_finds_no_fault() => RandomTapper.Try("scene/CommunityEntry", 150, screens: Screens);

    private static bool HasBadge(string entry) => SceneBase.GetCurrent()!.Need<View>(entry).Need<View>("Badge").IsVisible();

    /// <summary>
    /// Sorts the names by their height on screen, highest first, as Y grows upwards. Other rows may
    /// lie between them, but a name that is not on screen makes the index fail.
    /// </summary>
    private static void AssertOrder(params string[] names) =>
        Assert.Equal(names, names.OrderByDescending(static name => ScreenObjects.CentreOf(ScreenObjects.Find(name)[0]).Y));

    /// <summary>
    /// Waits for the screen and for its movement to end, so that the caller can read or tap
    /// straight away.
    /// </summary>
    private static void Enter(PlayerHost host, string button, string screen)
    {
        host.Tap(button);
        host.WaitForScreen(screen);
        host.Settle();
    }

    private static void Search(PlayerHost host, string typed)
    {
        // Sets the text directly in the field, so input that a keyboard might not allow still
        // reaches the search's own check.
        SceneBase.GetCurrent()!.Need<EditText>("InputField_ID").SetText(typed);
        host.Tap("検索する");
        host.Settle();
    }
}
