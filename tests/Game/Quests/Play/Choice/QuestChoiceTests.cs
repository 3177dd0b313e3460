/*
 * Drives the quest lists, the ticket lists and the deck and helper screens through a PlayerHost up
 * to the entry of a quest, and checks the texts, the price paid and the screen reached. Tests of a
 * troubled entry start from AtTheHelpers, which stops before a helper is chosen; they then change
 * the server's state or its answers and let QuestGoer.ChooseHelper send the entry. ChangePlayer
 * alters the player on the server. A Load after it tells the client; without one, the client goes
 * on with its old values and the server has to object.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Play;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Tests.Master;
using Quorvel.Server.Api;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class QuestChoiceTests
{
    /// <summary>
    /// Without an end there is no text, and zero seconds left already counts as over. Below a
    /// minute the seconds are exact; from there on the text is one more than the whole units: 60 /
    /// 60 + 1 gives 2 minutes, 3600 / 3600 + 1 gives 2 hours.
    /// </summary>
    [Theory]
    [InlineData(-1, false, "")]
    [InlineData(0, true, "開催期間外")]
    [InlineData(59, true, "あと59秒")]
    [InlineData(60, true, "あと2分")]
    [InlineData(3600, true, "あと2時間")]
    [InlineData(86400, true, "あと2日")]
    public void The_time_left_is_told_in_one_unit(long seconds, bool hasEnd, string text) => Assert.Equal(text, QuestRow.TimeText(seconds, hasEnd));

    /// <summary>
    /// The code is the place of the lowest set bit, counted from 1: 0b1100 has bits 2 and 3 set and
    /// gives 3, 0x180 has bits 7 and 8 set and gives 8. In 0x100 only a ninth bit is set, which is
    /// outside the eight races, so it gives 0 like the empty set.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0b1100, 3)]
    [InlineData(0x180, 8)]
    [InlineData(0x100, 0)]
    public void The_first_of_eight_races_is_found_in_a_set(int races, int code) => Assert.Equal(code, QuestStageListRow.ConvRaceCode(races));

    [Fact]
    public void A_folding_group_lets_the_others_back_half_way_through()
    {
        using var host = PlayerHost.At("scene/NormalQuest", Career.Everything);
        host.Tap("金月の丘");
        host.Advance(1);
        host.Click("金月の丘");
        // The folding is looked at three times after the click: at 0.2 seconds the list is still
        // hidden, at 0.4 both are shown, and at 0.7 the unfolded group is gone.
        host.Advance(0.2f);
        Assert.Equal((true, false), (host.Shows("Unfolded"), host.Shows("Scroll View")));
        host.Advance(0.2f);
        Assert.Equal((true, true), (host.Shows("Unfolded"), host.Shows("Scroll View")));
        host.Advance(0.3f);
        Assert.False(host.Shows("Unfolded"));
    }

    [Fact]
    public void From_home_over_deck_and_helper_to_the_board_and_over_the_result_home_again()
    {
        using var host = PlayerHost.AtHome();
        host.Tap("BtnQuest");
        host.WaitForScreen("QuestEntry");
        host.Moment("kinds");
        host.Tap("ノーマルクエスト");
        host.WaitForScreen("NormalQuest");
        host.Moment("groups");
        host.Tap("金月の丘");
        host.Advance(1);
        host.Moment("group-unfolded");
        Assert.Contains(ScreenObjects.Find("5"), static text => text.Name == "Text_Cost_Value");
        // Taken before the entry, so that the 5 shown as the cost can be checked against what was
        // really spent.
        var stamina = UserData.GetStamina();
        host.Tap("月見の茶屋");
        QuestGoer.ChooseDeck(host);
        host.WaitForScreen("FriendRentalList");
        host.Moment("helpers");
        Assert.Equal($"Sメイト数 {BuddyDataList.Count}", host.Text("Text_Target"));

        // Escape leads from the helpers back to the decks, so the deck has to be chosen a second
        // time.
        host.Press(Key.Escape);
        QuestGoer.ChooseDeck(host);
        host.WaitForScreen("FriendRentalList");
        var helper = ScreenObjects.CentreOf(ScreenObjects.Find("Scroll View")[0]);
        // Two taps hit the same helper with no wait between them; just one quest_enter may come of
        // it, or the player would enter twice.
        var requests = host.RequestsDuring(() =>
        {
            RandomHand.TapUnseen(helper);
            RandomHand.TapUnseen(helper);
            host.WaitForScreen("BoardGame");
        });
        Assert.Single(requests, static line => line.Contains("quest_enter"));
        host.Load();
        Assert.Equal(stamina - 5, UserData.GetStamina());

        QuestGoer.Finish(host);
        host.AssertInStep();
    }

    [Fact]
    public void Short_stamina_is_refilled_for_crystals_and_then_the_quest_is_entered()
    {
        using var host = PlayerHost.At("scene/NormalQuest", intent: new SceneBase.Intent().Set("group", "1"), prepare: static scope =>
        {
            // The spending leaves too little stamina for the quest, and 49 crystals are one short
            // of the refill, which passes below with 50.
            scope.Player.Stamina.Spend(26, scope.Master.SecondsPerStamina, scope.Now);
            scope.Player.FreeCrystals = 49;
        });
        host.Tap("月見の茶屋");
        host.WaitFor("スタミナを全回復しますか？");
        host.Moment("stamina-short");
        host.Tap("BtnPositive");
        host.Answer("クリスタルが足りません。");

        host.ChangePlayer(static scope => scope.Player.FreeCrystals = 50);
        host.Load();
        host.Tap("月見の茶屋");
        host.WaitFor("スタミナを全回復しますか？");
        // While the question stands open, stamina grows back over three hours. The refill is then
        // not needed and must leave the 50 crystals alone.
        host.Sleep(TimeSpan.FromHours(3));
        host.Tap("BtnPositive");
        host.Answer("クリスタルは使われませんでした。");
        // Stamina is spent again to make the third try a real refill. It can be paid only if the
        // second try took nothing, and it ends with 0 crystals and full stamina.
        host.ChangePlayer(static scope => scope.Player.Stamina.Spend(26, scope.Master.SecondsPerStamina, scope.Now));
        host.Load();
        host.Tap("月見の茶屋");
        host.Answer("スタミナを全回復しますか？", "BtnPositive");
        host.Answer("スタミナ：", "BtnPositive");
        Assert.Equal((0, UserData.GetStaminaMax()), (UserData.GetCrystal(), UserData.GetStamina()));
        QuestGoer.Enter(host, "月見の茶屋");
    }

    [Fact]
    public void Ticket_quests_are_listed_by_ticket_and_boss()
    {
        using var host = PlayerHost.At("scene/QuestEntry", Career.Everything, prepare: static scope => scope.Player.Items.Remove(10000));
        host.Tap("チケットクエスト");
        host.WaitForScreen("QuestTicketEntry");
        host.Moment("ticket-kinds");
        host.Tap("イベントクエスト");
        host.WaitFor("月まつり");
        host.Moment("ticket-groups");
        host.Tap("月まつり");
        host.Advance(1);
        // The race filter is hidden while a group is unfolded. The second tap on the group folds
        // it again and brings back the filter that is used next.
        Assert.False(host.Shows("種族：すべて"));
        host.Tap("月まつり");
        host.Advance(1);
        host.Moment("ticket-groups-folded");
        host.Tap("種族：すべて");
        host.Tap("Ｖ族");
        host.WaitFor("いま挑めるクエストはありません。");
        host.Moment("ticket-none");
        host.Tap("ほかのクエストへ");

        host.WaitForScreen("QuestEntry");
        host.Tap("ライバルクエスト");
        host.WaitFor("黒札のクロウ");
        host.Moment("rivals");
        host.Tap("Text_StageName");
        host.Advance(1);
        host.Moment("rival-unfolded");
        host.Tap("Text_AreaName");
        host.WaitFor("チケットが足りません");
        host.Moment("ticket-missing");
    }

    [Fact]
    public void A_quest_that_is_open_without_an_end_is_not_out_of_its_period_for_an_earlier_one()
    {
        using var host = PlayerHost.At("scene/NormalQuest");
        var (quest, row) = (UserQuestData.FindQuest(10011)!, new QuestAreaListRow());
        using var files = new MasterFiles();
        const string past = """{"id": 10011, "w": -1, "end": "2020/01/01 00:00:00"}""";

        // The first schedule holds only a period that is over; the second adds one without an end
        // for the same quest. The open one must win although the ended one comes first.
        Assert.Equal(("開催期間外", ""), (TimeShown(past), TimeShown(past + """, {"id": 10011, "w": -1}""")));

        // Writes the periods as the whole schedule, loads it anew and fills the same row again, so
        // each call shows the text for its own schedule alone.
        string TimeShown(string periods)
        {
            files["quest_schedule.json"] = $"[{periods}]";
            QuestScheduleData.Load(null);
            row.SetData(quest, false);
            return row.Need<TextView>("Text_Time").GetText();
        }
    }

    [Fact]
    public void A_quest_whose_period_ends_while_it_is_listed_says_so_and_is_not_entered()
    {
        using var host = PlayerHost.At("scene/NormalQuest", Career.Everything, new SceneBase.Intent().Set("show", "1"));
        host.Moment("weekday");
        host.Tap("Text_StageName");
        host.Advance(1);
        // The row was listed while its quest was open. After a day's sleep it can still be tapped,
        // so the period has to be checked at the tap too.
        host.Sleep(TimeSpan.FromDays(1));
        host.Advance(0.2f);
        host.Tap("Text_AreaName");
        host.Answer("開催期間外のクエストです。");
        host.WaitForScreen(PlayerHost.Ground);
    }

    [Fact]
    public void An_entry_that_got_no_answer_is_tried_again()
    {
        using var host = AtTheHelpers();
        host.IsServerAway = true;
        QuestGoer.ChooseHelper(host);
        host.WaitFor("サーバーに接続できません");
        host.IsServerAway = false;
        host.Tap("リトライ");
        host.WaitForScreen("BoardGame");
        Assert.Equal(10011, QuestManager.GetId());
    }

    [Fact]
    public void An_entry_that_was_paid_can_be_resumed_although_its_retry_failed_too()
    {
        using var host = AtTheHelpers();
        // The first entry gets no reply and its retry is refused. The block ends before the
        // restart, so that the calls made while resuming are no longer disturbed.
        using (var line = new BadLine(host, "quest_enter"))
        {
            QuestGoer.ChooseHelper(host);
            host.WaitFor("サーバーに接続できません");
            line.Refusal = ApiError.Internal;
            host.Tap("リトライ");
            host.WaitFor("サーバーでエラーが発生しました");
        }

        host.RestartInQuest();
        host.WaitForScreen("BoardGame");
    }

    [Fact]
    public void A_deck_that_was_deleted_on_the_way_is_chosen_anew()
    {
        using var host = AtTheHelpers();
        host.Await(static done => DeckData.CreateDeck(2, 1, done));
        // The deck goes after it was chosen, so the entry names one that no longer exists.
        host.Await(static done => DeckData.DeleteDeck(1, done));
        QuestGoer.ChooseHelper(host);
        host.Answer("もう一度デッキを選んでください");
        host.WaitForScreen("DeckSelect");
    }

    [Fact]
    public void An_entry_that_the_server_finds_out_of_its_period_leads_back_from_the_list()
    {
        using var host = AtTheHelpers();
        using var line = new BadLine(host, "quest_enter") { Refusal = ApiError.Closed };
        QuestGoer.ChooseHelper(host);
        host.Answer("期間が終了しました");
        host.WaitForScreen(PlayerHost.Ground);
        // A refused entry may leave no saved quest behind, since there is nothing to resume.
        Assert.False(File.Exists(SavedQuest.Path));
    }

    [Fact]
    public void An_entry_for_which_the_server_finds_the_stamina_short_goes_on_after_a_refill()
    {
        using var host = AtTheHelpers();
        // No Load follows, so the client still counts on its old stamina and sends the entry; the
        // shortage is found by the server.
        host.ChangePlayer(static scope => scope.Player.Stamina.Spend(26, scope.Master.SecondsPerStamina, scope.Now));
        QuestGoer.ChooseHelper(host);
        host.Answer("スタミナを全回復しますか？", "BtnPositive");
        host.Answer("スタミナ：", "BtnPositive");
        host.WaitForScreen("BoardGame");
        // The refill comes before the entry is paid, so 5 below the maximum is left. The helper
        // chosen before the refill must still come along.
        Assert.Equal((1200, UserData.GetStaminaMax() - 5), (UserData.GetCrystal(), UserData.GetStamina()));
        Assert.NotNull(QuestManager.GetFriendCard());
    }

    [Fact]
    public void An_entry_while_another_quest_is_open_leads_over_the_title_home()
    {
        using var host = AtTheHelpers();
        // Only the server knows of this other quest, so the client learns of it from the answer to
        // its entry.
        host.ChangePlayer(static scope => scope.Player.Quest = new(10012, 1));
        QuestGoer.ChooseHelper(host);
        host.Answer("ほかのクエストか対戦の途中です");
        host.WaitFor("タップしてスタート");
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.Answer("クエストを終了してホームへ戻ります", "BtnPositive");
        host.WaitForScreen("Home");
        // The assertion runs on the server's player: the other quest must be closed there, not
        // just left by the screen.
        host.ChangePlayer(static scope => Assert.Null(scope.Player.Quest));
    }

    [Fact]
    public void The_tapper_finds_nothing_wrong() => RandomTapper.Try(
        "scene/QuestEntry", 250, Career.Everything, screens: ["QuestEntry", "QuestTicketEntry", "NormalQuest", "DeckSelect", "FriendRentalList"]);

    /// <summary>
    /// Opens group 1, picks the quest and a deck and waits at the helper list, before any entry is
    /// sent. The caller owns the host and disposes it.
    /// </summary>
    private static PlayerHost AtTheHelpers()
    {
        var host = PlayerHost.At("scene/NormalQuest", intent: new SceneBase.Intent().Set("group", 1));
        host.Tap("月見の茶屋");
        QuestGoer.ChooseDeck(host);
        host.WaitForScreen("FriendRentalList");
        return host;
    }
}
