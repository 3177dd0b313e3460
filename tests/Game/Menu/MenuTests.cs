/*
 * Drives the menu and the screens reached from it through a PlayerHost, which taps buttons by name
 * or visible text, lets time pass and opens a scene directly. A test walks through the interface
 * as a player would, then asserts on the screen shown, on client data such as UserData, or on the
 * server's copy of the player. Where a choice has to outlast the game, a restart or App.Quit comes
 * before the check. The password test goes through Enter, which fills in a board and reports
 * whether its action ran.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Menu;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Menu;

public sealed class MenuTests
{
    /// <summary>
    /// Kept in the order in which the texts are typed, because Enter pairs names and texts by
    /// position.
    /// </summary>
    private static readonly string[] PasswordFields = ["InputField", "InputField_Check"];

    [Fact]
    public void Every_board_of_the_menu_opens_and_the_back_key_closes_it()
    {
        using var host = PlayerHost.At("scene/GameMenu");
        host.Moment("menu");
        // Each button is paired with a text that has to appear on its board before the test goes
        // on. The last is one text of two lines, so it also pins both amounts shown.
        foreach (var (button, text) in new[]
        {
            ("BtnInformation", "閉じる"), ("BtnHelp", "閉じる"), ("BtnSetting", "プッシュ通知"), ("BtnPurchaseHistory", "0コ\n1,250コ"),
        })
        {
            host.Tap(button);
            host.WaitFor(text);
            host.Settle();
            host.Moment(button);
            // The board has to be gone before the next round, which taps a button of the menu
            // again.
            host.Press(Key.Escape);
            host.Settle();
        }

        host.Tap("BtnSetting");
        host.Tap("Btn_Sound");
        host.Settle();
        host.Moment("options");
        host.Press(Key.Escape);
        host.Tap("各種表記");
        host.WaitForScreen("About");
        host.Settle();
        host.Moment("about");
        host.Tap("ライセンス");
        host.WaitFor("MIT License");
    }

    /// <summary>
    /// A way is written button&gt;screen and ways are parted by spaces: "BtnReplay&gt;ReplayEntry"
    /// taps BtnReplay and waits for ReplayEntry. Names may therefore hold neither a space nor
    /// "&gt;".
    /// </summary>
    [Theory]
    [InlineData("GameMenu", "BtnReplay>ReplayEntry BtnPresentBox>PresentBox BtnPossesion>ItemList BtnAcquisitionHistory>ItemHistory BtnContact>ContactUs")]
    [InlineData("CommunityEntry", "Btn_FriendReplay>ReplayEntry Btn_FavoriteReplay>ReplayEntry Btn_DeckCode>DeckSelect Btn_Helper>CardList")]
    [InlineData("ItemHistory", "BtnLead>QuestEntry")]
    public void The_entries_of_a_screen_lead_to_others_and_back(string screen, string ways)
    {
        // The history is emptied before the scene opens, so the BtnLead case starts from an empty
        // one.
        using var host = PlayerHost.At("scene/" + screen, prepare: static scope => scope.Player.History.Clear());
        foreach (var way in ways.Split(' ').Select(static way => way.Split('>')))
        {
            host.Tap(way[0]);
            host.WaitForScreen(way[1]);
            host.Advance(0.6f);
            host.Moment(way[0]);
            host.Press(Key.Escape);
            // The next way's button is on the starting screen, so the loop can go on only from
            // there.
            host.WaitForScreen(screen);
        }
    }

    [Fact]
    public void The_choice_of_notifications_is_sent_on_leaving_and_keeps_topics_it_does_not_know()
    {
        // Of these topics 12 is switched off and 21 switched on by the two taps, which gives 21,
        // 31, 41. Nothing taps 31 or 41, so they must come through untouched.
        using var host = PlayerHost.At("scene/OptionPush", prepare: static scope => scope.Player.PushTopics = [12, 31, 41]);
        host.Moment("push");
        host.Tap("アップデート");
        host.Tap("スタミナの全回復");
        host.Press(Key.Escape);
        // The restart has to wait for this request; otherwise the new choice might not have
        // reached the server yet.
        host.AdvanceUntilAsked("push_set");
        host.Settle();
        host.Restart();
        Assert.Equal([21, 31, 41], UserData.GetNotice().Order());

        host.Open("scene/OptionPush");
        // A change is pending again, but this time the screen is left for Title rather than by
        // going back, and that must not send push_set.
        host.Tap("すべてON");
        Assert.DoesNotContain(
            host.RequestsDuring(() =>
            {
                SceneBase.StartNewScene("Title");
                host.Advance(1);
            }),
            static request => request.Contains("push_set"));
    }

    [Fact]
    public void A_choice_outlasts_a_look_at_another_screen_and_the_end_of_the_game()
    {
        // Starting without topics means that the lists checked below hold only what the taps
        // switched on.
        using var host = PlayerHost.At("scene/TitleSelect", Career.Everything, prepare: static scope => scope.Player.PushTopics = []);
        var worn = TitleData.Get(4003).name;
        host.Tap(worn);
        OpenFromProfile("Btn_Notification", "OptionPush");
        host.Tap("アップデート");
        // This trip starts on OptionPush and opens the same screen anew. Topic 12 must have been
        // kept on leaving for 21 to join it, and one Escape must then lead to TitleSelect, not to
        // the earlier OptionPush.
        OpenFromProfile("Btn_Notification", "OptionPush");
        host.Tap("スタミナの全回復");
        host.Press(Key.Escape);
        host.WaitForScreen("TitleSelect");
        Assert.Equal([12, 21], host.AtServer(static player => player.PushTopics).Order());
        Assert.Equal(worn, host.Text("Form_2ndName_01"));

        OpenFromProfile("Btn_Notification", "OptionPush");
        host.Tap("アップデート");
        // No Escape comes first, so quitting itself has to send the choice. Topic 12 was on, the
        // tap switched it off, and 21 remains.
        App.Quit();
        host.Settle();
        Assert.Equal([21], host.AtServer(static player => player.PushTopics));

        // Settle comes before the wait because the screen asked for may be the one already shown,
        // and its name alone could not tell the new one from the old.
        void OpenFromProfile(string button, string screen)
        {
            host.Tap("TxtName");
            host.Tap(button);
            host.Settle();
            host.WaitForScreen(screen);
        }
    }

    [Fact]
    public void A_title_chosen_from_the_profile_survives_a_restart()
    {
        using var host = PlayerHost.At("scene/GameMenu", Career.Everything);
        host.Tap("プロフィール");
        host.Tap("Btn_Edit_2ndName");
        host.WaitForScreen("TitleSelect");
        host.Tap(TitleData.Get(4003).name);
        host.Tap(TitleData.Get(5003).name);
        host.Advance(0.3f);
        host.Moment("titles");
        Assert.Equal(2, ScreenObjects.Find("Chosen").Count);
        host.Press(Key.Escape);
        host.WaitFor("ユーザーID");
        host.Restart();
        // Compared as a sequence, so the two titles must also come back in this order.
        Assert.Equal([4003, 5003], UserData.GetTitles());
    }

    [Fact]
    public void A_button_of_the_profile_that_leads_nowhere_closes_it()
    {
        using var host = PlayerHost.At("scene/GameMenu");
        DialogController.ShowDialog<SettingProfileBoard>();
        host.Settle();
        host.Tap("Btn_Replay");
        host.Settle();
        Assert.Equal(("GameMenu", false), (host.ScreenName, DialogController.IsShow()));
    }

    [Fact]
    public void A_player_without_titles_is_told_where_to_get_some_and_can_leave()
    {
        // Titles are kept among the items, so clearing these leaves nothing to choose from.
        using var host = PlayerHost.At("scene/TitleSelect", Career.New, prepare: static scope => scope.Player.Items.Clear());
        host.Advance(0.5f);
        host.Moment("no-titles");
        Assert.True(host.CanTouch("ミッションへ"));
        host.Press(Key.Escape);
        // The scene was opened directly, with no earlier screen to return to, so going back ends
        // at Ground.
        host.WaitForScreen(PlayerHost.Ground);
    }

    [Fact]
    public void The_support_mail_carries_its_subject_and_the_id_but_not_the_name()
    {
        using var host = PlayerHost.At("scene/ContactUs");
        var browser = new Browser();
        PlatformServices.Browser = browser;
        host.Moment("contact");
        host.Tap("データ連携");
        // Exactly one address may have been opened. The split keeps only what lies between the
        // first and a second "?", so a question mark in subject or body has to be escaped or the
        // text would be cut short.
        var mail = WebDialog.ParseQueryString(Assert.Single(browser.Opened).Split('?')[1]);
        Assert.Equal("データ連携に関するお問い合わせ", mail["subject"]);
        Assert.Contains($"ユーザID : {UserData.GetUid()}\n", mail["body"]);
        Assert.DoesNotContain(UserData.GetName(), mail["body"]);
    }

    [Fact]
    public void The_stoppers_password_is_what_was_typed_twice_and_only_that_opens_it()
    {
        using var host = new PlayerHost();
        // Two different entries must neither run the board's action nor switch safety on. The pair
        // that matches is then checked after a restart, so the password has to come from what was
        // saved.
        Assert.False(Enter<SettingNewPasswordBoard>(host, "moon", "noon"));
        Assert.False(UserOptionData.GetOptions().safety);
        Assert.True(Enter<SettingNewPasswordBoard>(host, "moon", "moon"));
        host.Restart();
        Assert.False(Enter<SettingPasswordBoard>(host, "noon"));
        Assert.True(Enter<SettingPasswordBoard>(host, "moon"));
        // Forty upper-case hex digits, which "moon" cannot match, so the typed text itself is not
        // what the options hold.
        Assert.Matches("^[0-9A-F]{40}$", UserOptionData.GetOptions().password);

        var stopper = DialogController.CreateDialog<SettingStopperBoard>();
        stopper.setStopper = true;
        stopper.Show();
        host.Answer("ONにしました。");
        host.Settle();
        Assert.True(UserOptionData.GetOptions() is { stopper: true, safety: true });
        DialogController.ShowDialog<SettingSafetyOnBoard>();
        host.Answer("保護を有効にしました。");
        DialogController.ShowDialog<SettingSafetyOffBoard>();
        host.WaitFor("保護を解除しました。");
    }

    [Fact]
    public void The_page_without_settings_leads_back()
    {
        using var host = PlayerHost.At("scene/GameSetting");
        host.Moment("game-setting");
        host.Tap("btnOK");
        host.WaitForScreen(PlayerHost.Ground);
    }

    [Fact]
    public void The_tapper_finds_no_fault() => RandomTapper.Try(
        "scene/GameMenu", 150, screens: ["GameMenu", "OptionPush", "TitleSelect", "About", "ContactUs", "ItemList", "ItemHistory"]);

    /// <summary>Types into a board's fields and confirms; true when its action ran.</summary>
    private static bool Enter<T>(PlayerHost host, params string[] texts) where T : SettingBoardBase, new()
    {
        // Stays false unless the board runs its listener, which is how a refused entry is told
        // from an accepted one.
        var isAccepted = false;
        DialogController.ShowDialog<T>().SetOnPositiveClickListener(() => isAccepted = true);
        // Zip stops at the shorter side: with one text only InputField is filled, with two the
        // check field as well.
        foreach (var (field, text) in PasswordFields.Zip(texts))
        {
            host.Tap(field);
            host.Type(text);
        }

        host.Settle();
        host.Moment(typeof(T).Name);
        host.Tap("OK");
        host.Settle();
        return isAccepted;
    }
}
