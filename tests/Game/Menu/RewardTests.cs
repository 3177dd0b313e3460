/*
 * Checks that mission rewards and presents are paid out, shown and kept back as they should be.
 * The larger tests prepare the player on the server, open a scene in a PlayerHost and tap through
 * it, while smaller ones build a single row or call the data classes directly. TakeAll empties one
 * tab of the missions, and AssertPaid ends the tests that take things by making sure that the
 * client's purse already agreed with the server. Sleep moves the clock where the next day or a
 * date matters.
 */
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Menu;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Server.Items;
using Quorvel.Server.Missions;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Menu;

public sealed class RewardTests
{
    /// <summary>
    /// TakeAll taps these names. The loop over them runs until nothing is left to receive, so a
    /// reward on a tab that is missing here would keep it from ending.
    /// </summary>
    private static readonly string[] Tabs = ["Tutorial", "Daily", "Accumulation", "Event", "Battle", "Titles"];

    [Fact]
    public void Every_mission_that_is_on_can_be_taken_on_its_tab_and_pays_once()
    {
        var count = 0;
        using var host = PlayerHost.At("scene/Mission", prepare: scope =>
        {
            // Only missions whose window holds the present moment are offered, so only these are
            // fulfilled and counted.
            foreach (var mission in scope.Master.Missions.All.Where(mission => mission.Window.Contains(scope.Now)))
            {
                // The largest int meets whatever amount a mission asks for. Missions may share an
                // event, but count still goes up once for each mission.
                scope.Reach(mission.Rule.Event, int.MaxValue);
                count++;
            }
        });
        host.Moment("missions-achieved");
        while (UserMissionData.IsNotReceived())
        {
            Array.ForEach(Tabs, tab => TakeAll(host, tab));
        }

        host.Moment("missions-done");
        Assert.False(host.Shows("Badge"));
        // One request for each mission shows that none was skipped and none was taken twice.
        Assert.Equal(count, host.Requests.Count(static request => request.Contains("achievement_request")));
        host.Tap("受取済を見る");
        host.Settle();
        host.Moment("missions-received");
        AssertPaid(host);
    }

    [Fact]
    public void A_mission_shows_its_reward_and_its_hint_which_leads_nowhere_without_a_link()
    {
        using var host = PlayerHost.At("scene/Mission");
        host.Moment("missions");
        Assert.True(UserMissionData.Get(2001)!.IsComplete(), "The day of signing up is a day of signing in.");
        host.Tap("Icon_Main_mtp");
        host.Settle();
        host.Moment("mission-reward");
        host.Answer("ミッション報酬");
        host.Tap("イベント");
        host.Settle();
        host.Moment("missions-event");
        host.Tap("ヒント");
        host.Settle();
        host.Moment("mission-hint");
        host.Tap("閉じる");
        host.Settle();

        // Built by hand for mission 2001, with null as the second argument, to get a hint without
        // a way to follow. Its button must then leave the player where he is.
        DialogController.CreateDialog<SceneMission.MissionDetailBoard>().Show(MissionData.Get(2001), null);
        host.Settle();
        host.Moment("mission-hint-plain");
        host.Click("BtnPositive");
        host.Settle();
        Assert.False(host.Shows("Img_Tips"));
        Assert.True(host.Sees("条件を達成すると"));
    }

    [Fact]
    public void What_a_list_left_open_into_the_next_day_has_offered_lies_in_the_present_box()
    {
        using var host = PlayerHost.At("scene/PresentBox", prepare: static scope => scope.Player.Presents.Clear());
        host.Tap("BtnLead");
        host.WaitForScreen("Mission");
        // Hosts start at 10:00, as the dates in the item history test show, so 18.1 hours later it
        // is 4:06 on the next day while the list is still open.
        host.Sleep(TimeSpan.FromHours(18.1));
        host.WaitFor("プレゼントボックスにお届けしました。");
        host.Settle();
        host.Moment("missions-next-day");
        // The daily mission is complete once more, now for the new day, while the reward for the
        // day before has gone to the present box.
        Assert.True(UserMissionData.Get(2001)!.IsComplete());
        host.Tap("OK");
        host.Settle();
        host.Press(Key.Escape);
        host.WaitForScreen("PresentBox");
        host.WaitFor("お預かりしていたミッション報酬");
    }

    [Fact]
    public void The_panel_for_details_stays_away_until_it_is_asked_for()
    {
        using var host = PlayerHost.At("scene/Mission");
        var panel = ((SceneMission)SceneBase.GetCurrent()!).detailView;
        // Giving the panel its text must not open it; only Show does.
        panel.SetDescription("毎日遊んで、報酬をもらいましょう。");
        Assert.False(host.Sees("毎日遊んで"));
        panel.Show();
        host.WaitFor("毎日遊んで");
        host.Tap("BtnClose");
        Assert.False(panel.IsVisible());
    }

    [Fact]
    public void A_battle_that_is_played_counts_for_missions_and_a_mission_leads_to_its_screen()
    {
        using var host = new PlayerHost(Career.MidGame);
        // The seed decides the whole battle, in which the other side loses creatures.
        Sparring.Open(host, opponent: 20001, seed: 1).FightUntil(static () => ScreenFighter.IsOver);
        // The order matters: the progress is sent first, then the restart makes the client read it
        // back from the server.
        host.Await(UserMissionProgress.SendMissionProgress);
        host.Restart();
        host.Open("scene/Mission");
        // Contains needs just one of the two missions to have moved, not both.
        Assert.Contains([2003, 2008], static mission => UserMissionData.Get(mission)!.GetProgressAmount() > 0);

        host.Tap("初心者");
        host.Advance(0.1f);
        // Finds the row by its text and takes the button from that row, since other rows can have
        // a BtnCharange too. The text has to be a direct child of the row for this to work.
        var row = new View(ScreenObjects.Find("札を1枚合成する")[0].Transform.Parent!.Object);
        host.Click(ScreenObjects.CentreOf(row.Need<View>("BtnCharange")));
        host.WaitForScreen("CardList");
        host.WaitFor("合成");
    }

    [Fact]
    public void A_mission_that_ends_at_midnight_lasts_until_the_last_minute_of_the_machines_day()
    {
        using var host = new PlayerHost();
        host.Time.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-5), null, null));
        // Five hours behind UTC, 05:00Z on 1 July is midnight. The end itself no longer counts, so
        // the text names the minute before it, 23:59 on 30 June.
        Assert.Equal("6/30 23:59まで", SceneMission.MissionListItem.LimitText(DateTimeOffset.Parse("2026-07-01T05:00Z").ToUnixTimeSeconds()));
    }

    [Fact]
    public void Of_150_presents_100_are_taken_at_once_and_the_rest_stay()
    {
        using var host = PlayerHost.At("scene/PresentBox", prepare: static scope =>
        {
            scope.Player.Presents.Clear();
            // Present n carries n gold, so a sum of gold tells which presents were taken and not
            // just how many.
            for (var number = 1; number <= 150; number++)
            {
                scope.Send($"{number}日目のログインボーナス", new(ItemIds.ID_GOLD, number), new(201, 1));
            }
        });
        var gold = UserData.GetGold();
        // Summed from the client's own list before anything is taken, so the test need not know in
        // which order the presents are handed out.
        var first = Enumerable.Range(0, 100).Sum(static i => UserPresentBoxData.GetAt(i).count);
        host.Moment("presents");
        host.Tap("一括受取");
        host.Settle();
        host.Moment("presents-taken");
        host.Answer("プレゼントを獲得！");
        Assert.Equal((50, gold + first), (UserPresentBoxData.GetCount(), UserData.GetGold()));

        host.Tap("受け取る");
        host.WaitFor("以上のプレゼントを受け取りました。");
        host.Moment("present-taken");
        host.Answer("プレゼントを獲得！");
        // 150 less the 100 taken at once and the single one leaves 49.
        host.WaitFor("未受取 49件");
        host.Tap("一括受取");
        host.Answer("プレゼントを獲得！");
        host.Settle();
        host.Moment("presents-none");
        // 1 + 2 + ... + 150 = 11,325, so each present was paid exactly once over the three steps.
        Assert.Equal(gold + (150 * 151 / 2), UserData.GetGold());
        host.Tap("受取履歴");
        host.Advance(1);
        host.Moment("presents-history");
        AssertPaid(host);
    }

    [Fact]
    public void What_would_go_beyond_the_most_that_can_be_had_stays_where_it_is()
    {
        using var host = PlayerHost.At("scene/PresentBox", prepare: static scope =>
        {
            // There is room for 400 more gold. One present of 300 fits, the second would go 200
            // beyond the limit and must stay, and item 201 between them has to be handed out all
            // the same.
            scope.Player.Gold = Totals.Most - 400;
            scope.Player.Presents.Clear();
            scope.Send("お預かりしていたミッション報酬", new Server.Item(ItemIds.ID_GOLD, 300));
            scope.Send("お祝い", new Server.Item(201, 1));
            scope.Send("お祝い", new Server.Item(ItemIds.ID_GOLD, 300));
        });
        host.Moment("presents-few");
        host.Tap("一括受取");
        host.Settle();
        host.Answer("プレゼントを獲得！");
        host.WaitFor("ボックスでお預かりしています。");
        host.Moment("presents-too-many");
        host.Tap("OK");
        host.WaitFor("未受取 1件");
        // Most - 400 + 300 = Most - 100: the gold that does not fit is left whole in the box, not
        // cut down to the 100 still free.
        Assert.Equal(Totals.Most - 100, UserData.GetGold());
        host.Open("scene/Mission");
        // The limit also holds for a reward taken straight from a mission.
        host.Tap("受け取る");
        host.Answer("これ以上は持てません。");
        AssertPaid(host);
    }

    [Fact]
    public void The_last_day_of_a_present_is_told_in_japans_time()
    {
        using var host = new PlayerHost();
        var row = new PresentItemListRow();
        // Japan is nine hours ahead, so 20:04:05Z on 30 June is 5:04:05 on 1 July. The hour is
        // written without a leading zero.
        row.SetGetTime(DateTimeOffset.Parse("2026-06-30T20:04:05Z").ToUnixTimeSeconds());
        Assert.Equal("受取期限  2026/07/01 5:04:05", row.Need<TextView>("Text_Date").GetText());
    }

    [Fact]
    public void A_row_that_showed_a_face_shows_only_the_picture_that_it_is_given_next()
    {
        using var host = new PlayerHost();
        var row = new ItemListRow();
        row.Need<RewardIcon>("Icon").Show(new Item(UserData.GetSkin(), 1));
        Assert.Equal((true, false), Shown());
        // The same row gets a new picture, and the face from before must not stay beside it.
        row.SetIcon(ItemIcon.PictureOf(new Item(ItemIds.ID_GOLD, 1)));
        Assert.Equal((false, true), Shown());

        // A present row can also show a whole CardIcon, which hides both face and picture and has
        // to be gone once a plain picture follows.
        var (present, icon) = (new PresentItemListRow(), new CardIcon());
        present.SetImage(icon);
        Assert.Equal((false, false, true), (present.Need<View>("Img_Face").IsVisible(), present.Need<View>("Img_Icon").IsVisible(), icon.IsVisible()));
        present.SetImage(ItemIcon.PictureOf(new Item(ItemIds.ID_GOLD, 1)));
        // The old CardIcon may leave the row a little after the call, so time passes before it is
        // looked for.
        host.Advance(0.1f);
        Assert.Equal((true, true), (present.FindView(nameof(CardIcon)) is null, present.Need<View>("Img_Icon").IsVisible()));

        (bool Face, bool Picture) Shown() => (row.Need<View>("Img_Face").IsVisible(), row.Need<View>("Img_Icon").IsVisible());
    }

    [Fact]
    public void A_present_can_be_taken_by_its_id_alone()
    {
        using var host = new PlayerHost(prepare: static scope => scope.Send("お祝い", [new(ItemIds.ID_GOLD, 5)]));
        // Single fails if no present or more than one has this message, so the id surely belongs
        // to the present sent above.
        host.Await(static done => PresentData.Load(all => PresentData.receive(all.Single(static present => present.GetMessage() == "お祝い").GetId(), done)));
        // Loads the list afresh, so the check does not rest on what the client remembers. Await
        // ends only when done is called, after the assertion.
        host.Await(static done => PresentData.Load(rest =>
        {
            Assert.DoesNotContain(rest, static present => present.GetMessage() == "お祝い");
            done();
        }));
    }

    [Fact]
    public void The_item_list_leaves_out_what_is_worn_and_the_history_tells_where_things_came_from()
    {
        using var host = PlayerHost.At("scene/ItemList");
        host.Moment("items");
        // Whatever asks for the own gold brings it into the list.
        UserItemData.HasItem(new(ItemIds.ID_GOLD, 1));
        // The gold entry in the item list must follow the purse and not keep the amount it was
        // made with.
        UserData.AddGold(-1000);
        Assert.Equal(UserData.GetGold(), UserItemData.All.Single(static item => item.IsGold()).count);
        host.Open("scene/ItemList");
        Assert.DoesNotContain(ScreenObjects.Texts(), static text => text.Contains("称号の") || text == new Item(ItemIds.ID_GOLD, 1).GetName());
        // An hour between the two gains gives them dates that can be told apart.
        host.Sleep(TimeSpan.FromHours(1));
        host.ChangePlayer(static scope => scope.Grant(new Server.Item(201, 1), new Source("お祝い")));
        host.Open("scene/ItemHistory");
        host.Moment("history");
        // Sorted by height on the screen, so the test sees the dates from top to bottom, the
        // newest first.
        var dates = ScreenObjects.Find("Text_Date").OrderByDescending(static date => ScreenObjects.CentreOf(date).Y).Select(static date => date.Get<TextGraphic>()!.Text);
        // Cuts off the last three characters, the seconds: "11:00:04" becomes "11:00", however
        // long the steps before took.
        Assert.Equal(["獲得日時 2026/06/01 11:00", "獲得日時 2026/06/01 10:00"], dates.Take(2).Select(static date => date[..^3]));
    }

    [Theory]
    [InlineData("Mission")]
    [InlineData("PresentBox")]
    public void The_tapper_finds_no_fault(string screen) =>
        RandomTapper.Try("scene/" + screen, 80, screens: ["Mission", "PresentBox"]);

    private static void TakeAll(PlayerHost host, string tab)
    {
        host.Tap(tab);
        host.Advance(0.1f);
        // Each reward brings up a board that has to be answered before the next button can be
        // touched. A tab with nothing to take is left at once.
        while (host.CanTouch("受け取る"))
        {
            host.Tap("受け取る");
            host.Answer("報酬を獲得！");
            host.Settle();
        }
    }

    private static void AssertPaid(PlayerHost host)
    {
        // Noted before AssertInStep and compared after it, so a client whose gold or crystals only
        // come right during that step still fails.
        var purse = (UserData.GetGold(), UserData.GetCrystal());
        host.AssertInStep();
        Assert.Equal((UserData.GetGold(), UserData.GetCrystal()), purse);
    }
}
