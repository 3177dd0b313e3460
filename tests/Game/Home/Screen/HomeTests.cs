/*
 * Plays through the home screen as a player would: its chain of boards, tabs, badges, banners,
 * wallpaper and rank button, and the ways back to it. Most tests start a host with a prepared
 * player, tap controls by name or visible text, and wait for a screen or text before checking.
 * PassBoards clears the boards that home puts up first, since the footer takes no taps until that
 * chain has ended. Where the server matters, a test changes the player there or lets time pass,
 * then looks at what home makes of it. PictureOf and IsMarked read the result from the objects on
 * the screen.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Server.Items;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

public sealed class HomeTests
{
    /// <summary>
    /// The lecture is taken to be on the screen as soon as this button shows.
    /// </summary>
    private const string Lecture = "BtnNext";

    [Fact]
    public void The_way_back_from_another_tab_marks_the_own_one_again()
    {
        using var host = PlayerHost.AtHome();
        host.PassBoards();
        host.Tap("リプレイ");
        host.WaitForScreen("ReplayEntry");
        host.Tap("ガチャ");
        host.WaitForScreen("Booster");
        host.Press(Key.Escape);
        host.WaitForScreen("ReplayEntry");
        // The booster tab was marked last, so going back has to move the mark as well as the
        // screen. The replay entry was reached from home and counts as part of that tab.
        Assert.Equal(HomeUI.TAB_HOME, HomeUI.GetSelectedTab());
    }

    [Fact]
    public void A_screen_that_cannot_be_opened_is_reported_and_leads_to_the_title()
    {
        using var host = PlayerHost.AtHome();
        SceneBase.GetCurrent()!.StartScene("scene/Nowhere", null, 0);
        host.Advance(2);
        // The message has to be answered before the title can be expected.
        host.Answer("画面を開けませんでした");
        host.Advance(2);
        Assert.IsType<SceneTitle>(SceneBase.GetCurrent());
    }

    /// <summary>The damage leaves length and index as they were: one package costs the way home, the other the player's picture.</summary>
    [Theory]
    [InlineData("scene/home")]
    [InlineData("skin")]
    public void A_package_damaged_on_the_disk_is_fetched_anew_at_the_next_start(string package)
    {
        using var host = new PlayerHost(Career.MidGame);
        host.RestartOverTitle();
        var file = Path.Combine(AssetManager.BUNDLE_PATH, package);
        var good = File.ReadAllBytes(file);
        host.RestartProgram();
        // The first 60 bytes stay, the next third of the length becomes zeros and the rest follows
        // unchanged. A file of 300 bytes keeps 60, loses 100 and keeps the last 140, so it is
        // still 300 long.
        File.WriteAllBytes(file, [.. good[..60], .. new byte[good.Length / 3], .. good[(60 + (good.Length / 3))..]]);

        host.ToleratesFaults = true;
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.AdvanceUntil(DialogController.IsShow, "The title leads nowhere.");
        // The run that meets the damage does not yet put the file right. The good bytes are
        // expected back only after the next start over the title, which runs with faults no longer
        // tolerated.
        Assert.NotEqual(good, File.ReadAllBytes(file));
        host.Advance(1.5f);
        host.ToleratesFaults = false;
        host.RestartOverTitle();
        Assert.Equal("Home", host.ScreenName);
        Assert.Equal(good, File.ReadAllBytes(file));
    }

    [Fact]
    public void The_boards_come_one_after_another_and_only_then_does_the_footer_work()
    {
        using var host = new PlayerHost(Career.MidGame, static scope =>
        {
            // Taking the two tutorials out of the player's set makes them due again, which brings
            // up the lecture and the review request further down. The event record leads to the
            // tournament result.
            scope.Player.Tutorials.ExceptWith([TutorialData.ID_HOME_GACHA, TutorialData.ID_REVIEW]);
            scope.Player.Events[6] = new() { Win = 3, Lose = 1 };
            scope.Player.BestStreak = 12;
        });
        SceneHome.buy10NumBooster = true;
        host.Open("scene/Home");
        host.WaitFor("お知らせ");
        host.Moment("notice");
        host.Tap("閉じる");
        host.Tap("閉じる");

        host.WaitFor("ゴールドを1,000コ獲得");
        host.Moment("login-bonus-reward");
        Assert.True(host.Sees("×1,000"));
        host.Tap("OK");
        host.Advance(1.5f);
        host.Moment("login-bonus");
        host.Tap("OK");
        host.Answer("ゴールドを300コ獲得");
        host.Advance(1.5f);
        host.Moment("login-bonus-timely");
        host.Tap("OK");

        host.WaitFor("総合順位");
        host.Moment("tournament-result");
        // A board is still open here, so the footer must not react yet.
        Assert.False(host.CanTouch("BtnShop"));
        host.Tap("OK");
        host.AdvanceUntil(() => host.Shows(Lecture), "No lecture comes.");
        // The number of lecture pages is not fixed here. Some steps go on with the lecture's own
        // button and others with a positive one, so whichever can be touched is tapped until the
        // review request appears.
        while (!host.Sees("レビューのお願い"))
        {
            host.Tap(host.CanTouch(Lecture) ? Lecture : "BtnPositive");
            host.Advance(1);
        }

        host.Moment("review");
        host.Tap("いいえ");
        host.Answer("お問い合わせしますか？", "いいえ");
        host.WaitFor("達成したミッション");
        host.Moment("mission-achieved");
        host.Tap("あとで");
        host.PassBoards();
        host.Moment("home");
        // The chain has used up the list of bonuses. The review counts as completed even though
        // the player declined it, so it will not come up again.
        Assert.Empty(UserData.GetLoginBonus());
        Assert.True(UserData.IsCompleteTutorial(TutorialData.ID_REVIEW));

        // The same day, in a new run: nothing is due any more.
        host.RestartOverTitle();
        host.WaitForScreen("Home");
        host.Advance(2);
        Assert.False(DialogController.IsShow(), host.Describe());
        // With no board left to close, Escape reaches home itself, which asks whether to quit.
        host.Press(Key.Escape);
        host.WaitFor("ゲームを終了します。");
    }

    [Fact]
    public void The_missions_are_marked_as_new_until_every_reward_is_taken()
    {
        using var host = PlayerHost.AtHome();
        LeaveAndReturn();
        host.Moment("home-missions-wait");
        Assert.True(IsMarked("BtnMission"));

        // Copying Completed into Rewarded takes the reward of each finished mission and leaves the
        // unfinished ones open. The mark must therefore depend on rewards waiting, not on missions
        // remaining.
        host.ChangePlayer(static scope => scope.Player.Missions.Values.ToList().ForEach(mission => mission.Rewarded = mission.Completed));
        LeaveAndReturn();
        Assert.False(IsMarked("BtnMission"));

        // The change is made at the server, so the test leaves home and enters it again before it
        // reads the badge.
        void LeaveAndReturn()
        {
            host.Tap("BtnShop");
            host.WaitForScreen("ShopEntry");
            host.Click("BtnBack");
            host.WaitForScreen("Home");
            host.PassBoards();
        }
    }

    [Fact]
    public void A_game_that_stays_open_is_told_what_is_new()
    {
        using var host = PlayerHost.AtHome(prepare: static scope => scope.Player.Events[5] = new() { Win = 3 });
        host.Tap("BtnPresent");
        host.WaitForScreen("PresentBox");
        host.Click("BtnBack");
        host.WaitForScreen("Home");
        host.PassBoards();
        Assert.False(IsMarked("BtnPresent"));
        // These two marks are set in the game itself, and the shop's badge shows without leaving
        // home. The gift below is sent at the server and is looked for only after a return to
        // home.
        UserBadgeData.set(UserBadgeData.HOME_SHOP);
        UserBadgeData.set(UserBadgeData.HOME_BOOSTER);
        Assert.True(IsMarked("BtnShop"));

        host.ChangePlayer(static scope => scope.Send("贈り物", new Server.Item(2, 1)));
        host.Tap("BtnShop");
        host.WaitForScreen("ShopEntry");
        host.Click("BtnBack");
        host.WaitForScreen("Home");
        host.PassBoards();
        // The gift marks the presents and the visit has cleared the shop. The booster keeps its
        // mark because nobody has been there.
        Assert.Equal((true, false, true), (IsMarked("BtnPresent"), IsMarked("BtnShop"), IsMarked("BtnBooster")));

        // An hour before the tournament ends, then an hour after it.
        host.Sleep(TimeSpan.FromHours(61));
        host.WaitFor("ログインボーナス");
        host.PassBoards();
        host.Sleep(TimeSpan.FromHours(2));
        host.WaitFor("総合順位");
        // Whoever closes the game now is not told again.
        Assert.True(host.AtServer(static player => player.Events[5].IsReported));
    }

    [Fact]
    public void The_first_screen_with_a_header_knows_of_the_night_that_has_passed_before_it()
    {
        using var host = new PlayerHost(Career.MidGame);
        // The quests are loaded before the night, so the request counted below can only come from
        // noticing that the loaded data has become old. The space after the path keeps longer
        // paths that merely begin the same way from matching.
        host.Await(UserQuestData.Load);
        host.Sleep(TimeSpan.FromHours(18.1));
        Assert.Contains(host.RequestsDuring(() => host.Open("scene/QuestEntry")), static request => request.Contains("/quest "));
    }

    [Fact]
    public void The_quests_are_marked_as_new_again_when_a_cleared_one_has_opened_the_next()
    {
        using var host = PlayerHost.AtHome(Career.New);
        host.Tap("BtnQuest");
        host.WaitForScreen("QuestEntry");
        host.Click("BtnBack");
        host.WaitForScreen("Home");
        host.PassBoards();
        // Having visited the quests clears their mark, which is needed for the check below to show
        // that clearing a quest sets it anew.
        Assert.False(IsMarked("BtnQuest"));

        BoardWalker.Enter(host, 10011).PlayToTheEnd();
        host.Open("scene/Home");
        host.PassBoards();
        Assert.True(IsMarked("BtnQuest"));
    }

    [Fact]
    public void Tabs_lead_to_other_screens_and_back_leads_home()
    {
        using var host = PlayerHost.At("scene/Deck");
        // The header shows what is missing, not the total. With 420 points and the next level at
        // 500 it would read あと80.
        Assert.Equal($"あと{UserLevelData.GetNextLvExp(UserData.GetExp()) - UserData.GetExp()}", host.Text("TxtExp_Next"));
        var deck = SceneBase.GetCurrent();
        host.Click("BtnDeck");
        host.Settle();
        // Tapping the tab of the open screen must keep the very same scene object, not build a
        // second one of the same kind.
        Assert.Same(deck, SceneBase.GetCurrent());

        host.Click("BtnShop");
        host.WaitForScreen("ShopEntry");
        Assert.Equal("ショップ", host.Text("TxtHomeTitle"));
        host.Click("BtnBack");
        host.WaitForScreen("Home");
    }

    [Fact]
    public void Two_bonuses_of_one_sheet_give_two_boards_that_stamp_both()
    {
        using var host = new PlayerHost(Career.MidGame);
        UserData.ClearLoginBonus();
        // Three numbers go in but only two boards are expected, so 9999 must give none and must
        // not stop the chain. Each board announces both rewards.
        UserData.GetLoginBonus().AddRange([7, 9999, 8]);
        var isDone = false;
        LoginBonusController.Start(() => isDone = true);
        for (var board = 0; board < 2; board++)
        {
            host.Answer("を2,000コ獲得");
            host.Answer("を3コ獲得");
            host.Advance(1.5f);
            host.Moment("login-bonus-eighth-day");
            // The callback may come only after the last board is confirmed, so it is still unset
            // while either board is open.
            Assert.False(isDone);
            host.Tap("OK");
        }

        host.Settle();
        Assert.True(isDone);
    }

    [Fact]
    public void Notices_are_due_once_a_game_day()
    {
        using var host = new PlayerHost();
        // Nothing has been stamped yet, and a notice never shown is due.
        Assert.True(NoticeStamp.IsDue(UnixTime.Parse("2026/06/02 03:00:00")));
        (string Last, string Now, bool IsDue)[] cases =
        [
            ("06/01 23:00", "06/02 03:00", false),
            ("06/01 23:00", "06/02 05:00", true),
            ("06/02 03:00", "06/02 05:00", true),
            ("06/02 05:00", "06/02 22:00", false),
            ("06/02 05:00", "07/02 05:00", true),
        ];
        Assert.All(cases, static row =>
        {
            NoticeStamp.Set(UnixTime.Parse($"2026/{row.Last}:00"));
            Assert.Equal(row.IsDue, NoticeStamp.IsDue(UnixTime.Parse($"2026/{row.Now}:00")));
        });
    }

    [Fact]
    public void A_page_that_is_none_of_the_games_own_is_not_shown()
    {
        using var host = new PlayerHost();
        // The three forms are a full address, one that leaves out the scheme, and a path that
        // climbs out of its folder. Each must give null and open no dialog.
        Assert.All(["http://other.example/x.html", "//other.example/x.html", "../api/x"], static page => Assert.Null(WebDialog.ShowPage(page, "")));
        Assert.False(DialogController.IsShow());
    }

    [Fact]
    public void Banners_slide_by_themselves_and_by_swipes()
    {
        using var host = PlayerHost.AtHome();
        host.Tap("Btn_Close");
        host.Tap("Btn_Banner");
        // The picture has to change by itself between 4.5 and 5.7 seconds after the last tap.
        host.Advance(4.5f);
        Assert.EndsWith("moon", PictureOf("Img_Banner"));
        host.Advance(1.2f);
        Assert.EndsWith("festival", PictureOf("Img_Banner"));
        // The spot is read once, so both swipes start from the same place however the banners have
        // moved.
        var middle = ScreenObjects.Reach("TapArea");
        for (var swipes = 0; swipes < 2; swipes++)
        {
            host.Drag(middle, middle with { X = middle.X + 300 }, 0.1f);
            host.Advance(0.5f);
        }

        Assert.EndsWith("mission", PictureOf("Img_Banner"));
        // A swipe that was taken for a tap could have opened what the banner leads to.
        Assert.Equal("Home", host.ScreenName);
    }

    [Fact]
    public void Wallpaper_and_helper_are_chosen_from_home_and_show_there()
    {
        using var host = PlayerHost.AtHome(Career.Everything);
        var (wallpaper, helper) = (PictureOf("Background"), UserData.GetHelper());
        // Start and end are the same point, so this is a press held for 0.7 seconds, not a swipe.
        // It opens the card list.
        host.Drag(ScreenObjects.Area.Centre, ScreenObjects.Area.Centre, 0.7f);
        Choose();
        // Arguments are evaluated from left to right: the first is still the old picture, and the
        // second stores the new one and passes it on. The helper is compared in the same way
        // below.
        Assert.NotEqual(wallpaper, wallpaper = PictureOf("Background"));
        host.Moment("home-wallpaper");

        host.Tap("UI_SkinIcon_00002000_Helper");
        Choose();
        Assert.NotEqual(helper, helper = UserData.GetHelper());

        // The choices have to survive a restart, not only the return to home.
        host.RestartOverTitle();
        host.WaitForScreen("Home");
        Assert.Equal((wallpaper, helper), (PictureOf("Background"), UserData.GetHelper()));

        void Choose()
        {
            host.WaitForScreen("CardList");
            host.Click(ScreenObjects.Spot(0.38f, 0.5f));
            host.PassBoards();
            host.WaitForScreen("Home");
        }
    }

    [Fact]
    public void The_rank_button_follows_the_events_as_they_end_and_begin()
    {
        using var host = PlayerHost.AtHome();
        var tournament = VSFestivalSchedule.GetValidRank(ApiRequest.GetServerTime())!;
        Assert.EndsWith("League", PictureOf("BtnRank"), StringComparison.OrdinalIgnoreCase);
        var left = host.Text("Text_TimeValue");

        // The sleep stops three seconds before the end and the five seconds after it cross over.
        // With 1,000 seconds left it sleeps 997 and arrives at 1,002.
        host.Sleep(TimeSpan.FromSeconds(tournament.GetRemainTime(ApiRequest.GetServerTime()) - 3));
        Assert.NotEqual(left, host.Text("Text_TimeValue"));
        host.Advance(5);
        Assert.EndsWith("Festival", PictureOf("BtnRank"), StringComparison.OrdinalIgnoreCase);
        host.Moment("home-festival");

        // Past the last planned event only the ranked battles are left, which have no end.
        host.Sleep(TimeSpan.FromDays(30 * 365));
        Assert.EndsWith("_Rank", PictureOf("BtnRank"), StringComparison.OrdinalIgnoreCase);
        Assert.False(host.Shows("Text_TimeValue"));
    }

    [Fact]
    public void The_chain_goes_on_after_a_retry_when_the_server_was_gone()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.IsServerAway = true;
        host.Open("scene/Home");
        host.WaitFor("サーバーに接続できません");
        host.IsServerAway = false;
        // The server is back, but its message is still open. Nothing else here answers it, so
        // PassBoards has to get past it as well as the boards.
        host.PassBoards();
        Assert.Empty(UserData.GetLoginBonus());
        Assert.False(Loading.IsShow());
    }

    [Fact]
    public void The_chain_goes_on_when_its_files_cannot_be_written()
    {
        using var host = new PlayerHost(Career.MidGame);
        foreach (var file in (string[])["option", "notice", "timely"])
        {
            // A folder that occupies the name makes it impossible to create a file there, so each
            // attempt to write fails.
            Directory.CreateDirectory($"{App.DataFolder}/{file}.tmp");
        }

        host.Open("scene/Home");
        host.PassBoards();
        // The footer counts once the chain has ended.
        host.Tap("BtnDeck");
        host.WaitForScreen("Deck");
    }

    [Fact]
    public void Newer_assets_on_the_server_lead_to_the_title_once()
    {
        using var host = PlayerHost.AtHome();
        host.Await(UserQuestData.Load);
        AssetManager.Reset();
        host.Open("scene/Setting");
        host.Press(Key.Escape);
        host.Answer("リソースデータが更新されました");
        host.PassTitle();
        host.WaitForScreen("Home");
        // The title has brought the assets up to date, so home must not ask again and send the
        // player round in a circle.
        Assert.False(host.Sees("リソースデータ"));
        Assert.True(AssetManager.GetLastUpdateTime() >= ApiRequest.GetAssetLastUpdateTime());

        host.Await(UserQuestData.Load);
        var listed = UserQuestData.Get(1)!.GetTopQuest(ticket: false)!;
        // The quest list must point to the very object that the reloaded table holds. Entries kept
        // from the load before the update would refer to an older one.
        Assert.Same(QuestData.Get(listed.GetId()), listed.questData);
    }

    [Fact]
    public void A_room_offers_a_battle_while_one_player_waits_in_it()
    {
        using var host = new PlayerHost();
        var (room, entered) = (new RoomView(), "");
        SceneBase.GetCurrent()!.Need<View>("Content").AddView(room);
        room.SetRoomId("42");
        room.SetTitle("ユイのルーム");
        // Each tap adds the room and the number of players to one string, so the final check
        // covers the order and the count of calls too. One player offers a battle, two offer
        // watching.
        room.SetOnEntryClickListener((id, users) => entered += $"{id}/{users} ");
        room.SetUserNum(1);
        host.Tap("バトル");
        room.SetUserNum(2);
        host.Tap("観戦");
        Assert.Equal("42/1 42/2 ", entered);
    }

    [Fact]
    public void A_leaving_screen_takes_no_more_taps_and_neither_do_header_footer_and_boards()
    {
        using var host = PlayerHost.At("scene/ShopEntry");
        host.Tap("TxtName");
        host.WaitFor("プロフィール");
        string[] controls = ["BtnCrystal", "TxtName", "BtnDeck", "Btn_Copy_UserID"];
        // One touchable control out of the four is enough here, while the check after Finish
        // demands that none of them reacts.
        Assert.Contains(controls, host.CanTouch);
        SceneBase.GetCurrent()!.Finish();
        Assert.DoesNotContain(controls, host.CanTouch);
        host.WaitForScreen(PlayerHost.Ground);
        Assert.Contains(controls, host.CanTouch);
    }

    [Fact]
    public void The_tapper_finds_nothing_wrong() => RandomTapper.Try("scene/Home", 200);

    /// <summary>
    /// Takes the first object of that name and fails if it has no picture, so a missing image
    /// cannot pass unnoticed.
    /// </summary>
    private static string PictureOf(string image) => ScreenObjects.Find(image)[0].Get<Engine.Ui.ImageGraphic>()!.Sprite!.Name;

    /// <summary>
    /// Looks at any depth below the button. A badge that exists but is not active does not count as
    /// a mark.
    /// </summary>
    private static bool IsMarked(string button) =>
        ScreenObjects.Find(button)[0].FindAllBelow<ViewComponent>().Any(static part => part.GetView() is NewBadge && part.Object.IsActive);
}
