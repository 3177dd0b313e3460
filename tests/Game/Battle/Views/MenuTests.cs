/*
 * Operates the battle's menus as a player would: the round command menu, the drawer of stamps, the
 * options and the questions that ask for a confirmation. Host clicks, drags and lets time pass,
 * and the tests compare what the listeners, the stored user data or the requests show afterwards.
 * Places on the screen are measured only after a view has had time to open, since the gestures are
 * aimed at them.
 */
using System.Numerics;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class MenuTests : HudTest
{
    /// <summary>
    /// The vector is the way dragged from the middle, and -1 stands for no command. A length of 100
    /// is too short where 150 is enough. To the left, 30 below the level (about 11 degrees) still
    /// hits and 40 (about 15 degrees) misses.
    /// </summary>
    [Theory]
    [InlineData(150, 0, MenuButton.BTN_STAMP)]
    [InlineData(0, 150, MenuButton.BTN_LOG)]
    [InlineData(-150, -30, MenuButton.BTN_SURRENDER)]
    [InlineData(-150, -40, -1)]
    [InlineData(100, 0, -1)]
    public void A_direction_chooses_its_command(float x, float y, int command) => Assert.Equal(command, MenuButton.CommandAt(new(x, y)));

    [Fact]
    public void A_drag_onto_a_command_chooses_it_and_a_tap_explains_that()
    {
        var menu = Hud.Need<MenuButton>("BtnMenu");
        var chosen = new List<int>();
        menu.SetOnItemClickListener((_, _, index) => chosen.Add(index));
        menu.Open();
        Host.Advance(0.3f);
        // Listed in the order of their command indices, so the four drags must report 0, 1, 2, 3.
        List<Vector2> places = [.. ((string[])["BtnSurrender", "BtnConfig", "BtnLog", "BtnStamp"]).Select(name => CentreOf(menu.Need<View>(name)))];
        foreach (var place in places)
        {
            Host.Drag(CentreOf(menu), place, 0.3f);
            Host.Advance(0.3f);
        }

        // A tap without a drag adds nothing to the chosen commands. It hides them and shows the
        // hint instead.
        Host.Click(CentreOf(menu));
        Host.Advance(0.3f);
        Assert.Equal([0, 1, 2, 3], chosen);
        Assert.False(Host.Shows("BtnLog"));
        Assert.True(Host.Sees("ドラッグして選択"));
    }

    [Fact]
    public void A_stamp_that_was_sent_comes_first_in_the_history()
    {
        var menu = Hud.Need<StampMenu>("StampMenu");
        var sent = new List<int>();
        menu.SetActive(true);
        // The position counts within the tab that is open, so it is turned into an id at once,
        // before the tab changes.
        menu.SetOnItemClickListener((_, _, position) => sent.Add(menu.GetItem(position).GetId()));
        foreach (var tab in (string[])["Tab1", "Tab2"])
        {
            menu.Open();
            Host.Advance(0.5f);
            Host.Tap(tab);
            Host.Advance(0.1f);
            Host.Moment("stamps");
            Host.Click(CentreOf(ScreenObjects.Find("mtp_Stamp").MaxBy(static stamp => CentreOf(stamp).Y)!));
            // Sending a stamp closes the drawer. The next round opens it again and so has to wait
            // for that.
            Host.AdvanceUntil(menu.IsClose, "The drawer stays open.");
        }

        menu.ChangeTab(StampMenu.TAB_HISTORY);
        // The history runs from new to old: item 1 is the stamp sent first and item 0 the one sent
        // last.
        Assert.Equal([menu.GetItem(1).GetId(), menu.GetItem(0).GetId()], sent);
    }

    [Fact]
    public void The_stamps_take_clicks_that_slip_and_stay_where_they_were_scrolled()
    {
        var menu = Hud.Need<StampMenu>("StampMenu");
        menu.SetActive(true);
        menu.Open();
        Host.Advance(0.5f);
        Slip("Tab1");
        Assert.Equal(1, menu.GetItem(0).GetTabIdx());

        var list = CentreOf(menu.Need<View>("Scroll View"));
        Host.Drag(list, list with { Y = list.Y + 150 }, 0.5f);
        Host.Advance(1);
        // Measured after a second, when the scrolling has come to rest. The click that follows
        // must not move the list.
        var stamp = CentreOf(ScreenObjects.Find("mtp_Stamp")[0]);
        Host.Click(list);
        Host.Advance(0.5f);
        Assert.Equal(stamp, CentreOf(ScreenObjects.Find("mtp_Stamp")[0]));

        Slip("BtnNegative");
        Assert.True(menu.IsClose());

        void Slip(string name)
        {
            var point = CentreOf(menu.Need<View>(name));
            // Presses, moves 3 to the side and lets go within 0.1 s, which must still count as a
            // click.
            Host.Drag(point, point with { X = point.X + 3 }, 0.1f);
            Host.Advance(0.5f);
        }
    }

    [Fact]
    public void Stamps_that_arrive_after_the_drawer_was_closed_do_not_open_it()
    {
        var menu = Hud.Need<StampMenu>("StampMenu");
        menu.SetActive(true);
        // With an empty cache Open has to wait for the data, and Close comes before any time has
        // passed for them to arrive.
        UserItemData.ClearCache();
        menu.Open();
        menu.Close();
        Host.Advance(0.5f);
        Assert.True(menu.IsClose());
    }

    [Fact]
    public void A_thumbnail_keeps_playing()
    {
        // The stamps must be loaded before GetAt can deliver the first one.
        Host.Await(UserStampData.Load);
        var item = new StampMenu.StampListView.ListItem();
        item.SetData(UserStampData.GetAt(0));
        item.PlayThumbnail();
        Host.Advance(5);
        Assert.True(item.Need<View>("mtp_Stamp").GetChildAt(0).IsPlay("on_1P"));
    }

    [Theory]
    [InlineData("OK", true)]
    [InlineData("キャンセル", false)]
    public void Volumes_are_heard_at_once_but_stored_only_by_the_positive_button(string button, bool isStored)
    {
        var before = UserOptionData.GetOptions();
        DialogController.ShowDialog<BattleOptionDialog>().SetPosY(-200);
        // This switches off the question at the end of a turn, which is the confirmTurnEnd = false
        // expected below.
        Host.Tap("Box");
        Host.Advance(0.3f);
        var (volume, slider) = (Sound.GetBgmVolume(), CentreOf(ScreenObjects.Find("SbBgm")[0]));
        // The drag goes on to the edge of the screen, past the end of the slider, and so sets the
        // highest volume.
        Host.Drag(slider, slider with { X = ScreenObjects.Area.Width }, 0.2f);
        Assert.True(Sound.GetBgmVolume() > volume);
        Host.Moment("options");
        // Closing the dialog must send a data_post with OK and none with the other button.
        Assert.Equal(isStored, Host.RequestsDuring(() =>
        {
            Host.Tap(button);
            Host.Settle();
        }).Exists(static request => request.Contains("data_post")));
        // The options compare by value, so this also shows that no other setting has changed.
        Assert.Equal(isStored ? before with { confirmTurnEnd = false, volumeBgm = UserOptionData.MAX_VOLUME } : before, UserOptionData.GetOptions());
    }

    [Fact]
    public void Every_question_can_be_refused()
    {
        (Func<CommonDialog> Show, string Words)[] questions =
        [
            (DialogController.ShowDialog<MulliganConfirmDialog>, "引き直しますか"), (DialogController.ShowDialog<TurnEndConfirmDialog>, "ターンを終了"),
            (DialogController.ShowDialog<PreTurnEndConfirmDialog>, "バトルを開始"), (DialogController.ShowDialog<RetireConfirmDialog>, "リタイアしますか"),
            (DialogController.ShowDialog<QuestRetireConfirmDialog>, "失われます"),
            (DialogController.ShowDialog<ContinueConfirmDialog>, $"所持クリスタル:{UserData.GetCrystal():#,0}コ"),
        ];
        // Each entry pairs a dialog with words it must show, by which it is found and answered.
        // The next one opens only after this one has gone.
        foreach (var (show, words) in questions)
        {
            var dialog = show();
            Host.WaitFor(words);
            Host.Moment(dialog.GetType().Name);
            Host.Answer(words, "BtnNegative");
            Host.AdvanceUntil(() => !dialog.IsShow(), "The question stays.");
        }
    }
}
