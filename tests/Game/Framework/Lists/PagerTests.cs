/*
 * Drives ViewPager, ScrollView and SlideMenu with simulated drags and checks where they come to
 * rest. The stage plays each drag over a number of frames, so the same distance can be a quick
 * flick or a slow pull, and a few more frames let the movement end. MakePager builds five pages as
 * wide as the screen, and its listener writes each selected page to _selected, which the tests
 * read as a history.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class PagerTests : IDisposable
{
    private static readonly Vector2 Middle = new(540, 960);

    private readonly Stage _stage = new();
    private readonly List<int> _selected = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_flick_turns_one_page_and_a_slow_drag_settles_on_the_nearest()
    {
        var pager = MakePager();
        // 300 is less than half of a page of 1080, but in three frames it is fast enough to turn
        // it.
        Settle(pager, -300, frames: 3);
        Assert.Equal([1], _selected);
        // Slowly, only the distance counts: 200 is less than 540, so page 1 comes back and is
        // reported once more, while 700 below reaches page 2.
        Settle(pager, -200, frames: 60);
        Assert.Equal([1, 1], _selected);
        Settle(pager, -700, frames: 60);
        Assert.Equal([1, 1, 2], _selected);
        Settle(pager, 300, frames: 3);
        Assert.Equal([1, 1, 2, 1], _selected);

        // The same with five frames a second.
        PointerDispatcher.Down(0, Middle);
        // Sent by hand because the frames must last 0.2 seconds: one move of 200 in such a frame
        // still has to count as a flick.
        PointerDispatcher.Move(0, Middle - new Vector2(200, 0));
        FrameLoop.Step(0.2f);
        PointerDispatcher.Up(0, Middle - new Vector2(200, 0));
        FrameLoop.Step(0.2f);
        _stage.Step(60);
        Assert.Equal([1, 1, 2, 1, 2], _selected);

        // There are five pages, so 7 is cut to the last one, 4. A flick beyond the end stays there
        // as well.
        pager.SetCurrentItem(7, false);
        Assert.Equal(4, _selected[^1]);
        Settle(pager, -300, frames: 3);
        Assert.Equal(4, _selected[^1]);
        Assert.Equal(4, pager.GetCurrentItem());
    }

    [Fact]
    public void A_list_in_a_pager_scrolls_upward_and_leaves_sideways_drags_to_it()
    {
        var pager = MakePager();
        var page = pager.GetContentView()!.GetChildAt(0);
        var list = new ScrollView(page.content);
        var text = new View(new SceneObject("Text", rect: true));
        text.content.Add<ImageGraphic>();
        text.SetHeight(3000);
        list.SetContentView(text);
        list.SetScrollPosition(0, false);
        _stage.Step();

        // Mostly sideways, so the pager turns and the list must not move at all. The later drag
        // swaps the two distances and must do the opposite.
        _stage.Drag(Middle, Middle + new Vector2(-300, 60), 3);
        _stage.Step(60);
        Assert.Equal((1, 0f), (pager.GetCurrentItem(), list.GetScrollPosition()));
        pager.SetCurrentItem(0, false);
        _stage.Step();
        _stage.Drag(Middle, Middle + new Vector2(-60, 300), 3);
        _stage.Step(60);
        Assert.Equal(0, pager.GetCurrentItem());
        Assert.InRange(list.GetScrollPosition(), 0.1f, 1);
    }

    [Fact]
    public void A_drawer_follows_the_finger_and_ends_open_or_closed()
    {
        var place = _stage.Add("Drawer", 1080, 1920);
        var panel = new SceneObject("Menu", rect: true);
        panel.Transform.SetParent(place.Transform, false);
        // The panel covers 600 of the 1080, so a slow pull of 200 is a third of its way and falls
        // back, while 400 is two thirds and opens it.
        panel.UseRect().SizeDelta = new(600, 1920);
        panel.Add<ImageGraphic>();
        var drawer = new SlideMenu(place);
        _stage.Step();
        Assert.True(drawer.IsClose());

        // From the strip along the side, slowly, first not far enough.
        _stage.Drag(new(5, 960), new(205, 960), 40);
        _stage.Step(15);
        Assert.True(drawer.IsClose());
        _stage.Drag(new(5, 960), new(405, 960), 40);
        _stage.Step(15);
        Assert.True(drawer.IsOpen());

        // A short quick swipe closes it; so does a touch on the blind.
        _stage.Drag(new(500, 960), new(400, 960), 2);
        _stage.Step(15);
        Assert.True(drawer.IsClose());
        drawer.Open();
        _stage.Step(15);
        // At 900 the touch is beside the open panel, which ends at 600.
        _stage.Click(new(900, 960));
        _stage.Step(15);
        Assert.True(drawer.IsClose());

        // With only the closing gesture allowed, the same pull that opened the drawer before does
        // nothing.
        drawer.SetEnableGesture(SlideMenu.GESTURE_CLOSE);
        _stage.Drag(new(5, 960), new(405, 960), 40);
        _stage.Step(15);
        Assert.True(drawer.IsClose());
    }

    private void Settle(ViewPager pager, float distance, int frames)
    {
        _stage.Drag(Middle, Middle + new Vector2(distance, 0), frames);
        // Sixty frames are enough for the glide to end; the check makes sure of it, so that
        // _selected is complete when the caller looks.
        _stage.Step(60);
        Assert.False(pager.IsSmoothScrolling());
    }

    private ViewPager MakePager()
    {
        var window = _stage.Add("Pager", 1080, 1920);
        window.Add<ImageGraphic>();
        var scroll = window.Add<ScrollRect>();
        scroll.Vertical = false;
        var pager = new ViewPager(window);
        var pages = new LinearLayout();
        for (var i = 0; i < 5; i++)
        {
            var page = new ImageView();
            page.SetWidth(1080);
            page.SetHeight(1920);
            pages.AddView(page);
        }

        pager.SetContentView(pages);
        pager.SetOnPageSelectedListener(_selected.Add);
        pager.SetCurrentItem(0, false);
        // Going to the first page has already called the listener, and the tests expect an empty
        // history.
        _selected.Clear();
        return pager;
    }
}
