/*
 * Feeds pointer input into the engine and checks which touch, click, long click, drag and gesture
 * callbacks the views under it raise. Each test builds views on a Stage, lets listeners append
 * short strings to _calls, and compares that list, so order matters as much as content. Input is
 * queued through PointerDispatcher and the frames that follow deliver it, which is why a step
 * comes after the last event. Disposing the stage resets engine and game state and fails the test
 * if an exception was logged.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class TouchTests : IDisposable
{
    /// <summary>
    /// The centre of the 1080 by 1920 canvas, where a view added at x = 0 has its own centre.
    /// </summary>
    private static readonly Vector2 Middle = new(540, 960);

    private readonly Stage _stage = new();
    private readonly List<string> _calls = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_tap_is_a_touch_and_a_click_and_a_long_press_is_no_click()
    {
        var view = Add("View", 0);
        view.SetOnTouchListener((_, ev) => _calls.Add($"touch {ev.GetAction()} at {ev.point.X:0}"));
        view.SetOnClickListener(_ => _calls.Add("click"));
        view.SetOnLongClickListener(_ => _calls.Add("long click"));
        // The listener gets the point relative to the view, so 30 right of the centre reads as 30.
        _stage.Click(Middle + new Vector2(30, 0));
        Assert.Equal(["touch 1 at 30", "touch 3 at 30", "click"], _calls);

        _calls.Clear();
        // Twenty frames of 1/30 s hold the pointer for about 0.67 s. The long click then comes
        // before the release and takes the place of the click.
        Press(frames: 20);
        Assert.Equal(["touch 1 at 0", "long click", "touch 3 at 0"], _calls);
        _calls.Clear();
        // The same hold of about 0.67 s now stays short of the limit and ends as a click.
        view.SetLongClickDuration(1000);
        Press(frames: 20);
        Assert.Equal(["touch 1 at 0", "touch 3 at 0", "click"], _calls);
    }

    [Fact]
    public void What_ended_slid_off_or_became_a_drag_is_no_long_click()
    {
        var view = Add("View", 0);
        view.SetOnClickListener(_ => _calls.Add("click"));
        view.SetOnLongClickListener(_ => _calls.Add("long click"));
        // The view reaches only 100 above its centre, so the pointer is released outside it and no
        // click follows.
        _stage.Drag(Middle, Middle + new Vector2(0, 400), 8);
        Press(frames: 10);
        // Enough further frames pass to show that a press already released does not turn into a
        // long click later.
        _stage.Step(20);
        Assert.Equal(["click"], _calls);

        // Each frame moves 20, so the pointer is off the view after about five frames, before the
        // hold is long enough, although all 20 frames together would be.
        _stage.Drag(Middle, Middle + new Vector2(0, 400), 20);
        view.SetOnDragListener((_, _) => { });
        // A move of 60 stays inside the view, so here it is the drag listener alone that rules out
        // both the click and the long click.
        _stage.Drag(Middle, Middle + new Vector2(0, 60), 20);
        Assert.Equal(["click"], _calls);
    }

    [Fact]
    public void A_hold_a_tap_and_a_swipe_count_however_few_frames_they_get()
    {
        var view = Add("View", 0);
        view.SetOnClickListener(_ => _calls.Add("click"));
        view.SetOnLongClickListener(_ => _calls.Add("long click"));
        PointerDispatcher.Down(0, Middle);
        // The frames are stepped directly because Stage.Step cuts time into 1/30 s pieces. Two
        // frames of 0.35 s must add up to a long hold.
        FrameLoop.Step(0.35f);
        FrameLoop.Step(0.35f);
        PointerDispatcher.Up(0, Middle);
        FrameLoop.Step(0.35f);
        Assert.Equal(["long click"], _calls);

        // The third argument is the time of the event. Press and release lie 0.1 s apart by that
        // time, so the tap stays a click although a frame of 0.7 s runs between them.
        PointerDispatcher.Down(0, Middle, 10);
        FrameLoop.Step(0.7f);
        PointerDispatcher.Up(0, Middle, 10.1);
        FrameLoop.Step(0.7f);
        Assert.Equal(["long click", "click"], _calls);

        var gesture = new GestureDetector();
        gesture.SetOnScrollListener((_, x, _) => _calls.Add($"scroll {x:0}"));
        gesture.SetOnSwipeListener((_, x, _) => _calls.Add(x > 0 ? "swipe" : "swipe back"));
        view.SetOnDragListener((_, ev) => gesture.onDragEvent(ev));
        _calls.Clear();
        // Press, move and release all arrive before a single frame. The release brings the last 20
        // of the 60 as a scroll of its own, and then the swipe.
        PointerDispatcher.Down(0, Middle);
        PointerDispatcher.Move(0, Middle + new Vector2(40, 0));
        PointerDispatcher.Up(0, Middle + new Vector2(60, 0));
        FrameLoop.Step(0.35f);
        Assert.Equal(["scroll 40", "scroll 20", "swipe"], _calls);
    }

    [Fact]
    public void A_view_is_dragged_onto_another_with_its_shadow()
    {
        // Each view is 200 wide, so the card spans 140 to 340 and the table 740 to 940, with
        // Middle over neither.
        var (card, table) = (Add("Card", -300), Add("Table", 300));
        card.SetOnDragListener((view, ev) =>
        {
            if (ev.GetAction() == _DragEvent.ACTION_DRAG_START)
            {
                view.SetDragShadow(view, null);
                // Replacing the listener in mid drag must not affect the running drag, so "too
                // early" is not recorded.
                view.SetOnDragListener((_, _) => _calls.Add("too early"));
            }

            _calls.Add($"card {ev.GetAction()} over {ev.GetPointerView()}");
        });
        table.SetOnDragListener((view, ev) => _calls.Add($"{view} {ev.GetAction()} of {ev.GetDropView()}"));
        PointerDispatcher.Down(0, Middle - new Vector2(300, 0));
        PointerDispatcher.Move(0, Middle);
        _stage.Step();
        var shadow = new View(_stage.Canvas).FindView("DragShadow")!;
        // The shadow sits at the pointer, not at the place of the card.
        Assert.Equal(new Vector3(Middle, 0), shadow.GetGlobalPosition());

        PointerDispatcher.Move(0, Middle + new Vector2(300, 0));
        PointerDispatcher.Up(0, Middle + new Vector2(300, 0));
        _stage.Step();
        // The start names the view that was pressed, though the pointer had already moved on
        // before the frame. At the end the table hears of the drop (4) before the card hears that
        // its drag is over (3).
        Assert.Equal(["card 1 over Card", "card 2 over ", "card 2 over Table", "Table 4 of Card", "card 3 over Table"], _calls);
        Assert.True(shadow.content.IsDestroyed);
    }

    [Fact]
    public void A_view_that_ends_in_mid_drag_drops_nothing()
    {
        var view = Add("Card", 0);
        view.SetOnDragListener((_, ev) => _calls.Add($"{ev.GetAction()} {ev.isCanceled}"));
        PointerDispatcher.Down(0, Middle);
        PointerDispatcher.Move(0, Middle + new Vector2(100, 0));
        _stage.Step();
        view.Destroy();
        _stage.Step();
        // Destroying the view still ends its drag with action 3, marked as cancelled, so the
        // listener can clean up.
        Assert.Equal(["1 False", "2 False", "3 True"], _calls);
    }

    [Fact]
    public void Two_fingers_pinch_and_one_swipes()
    {
        var gesture = new GestureDetector();
        gesture.SetOnPinchListener((_, distance, delta) => _calls.Add($"pinch {distance:0} {delta:0}"));
        gesture.SetOnScrollListener((_, x, _) => _calls.Add($"scroll {x:0}"));
        gesture.SetOnSwipeListener((_, x, _) => _calls.Add(x > 200 ? "swipe" : "slow swipe"));
        Add("View", 0).SetOnDragListener((_, ev) => gesture.onDragEvent(ev));
        Controls.MultiTouch = true;
        PointerDispatcher.Down(1, Middle - new Vector2(40, 0));
        PointerDispatcher.Down(0, Middle);
        _stage.Step();
        PointerDispatcher.Move(0, Middle + new Vector2(60, 0));
        _stage.Step();
        // The fingers go from 40 to 100 apart, and the delta is the old distance minus the new
        // one: 40 - 100 = -60. No scroll is reported while both are down.
        Assert.Equal(["pinch 100 -60"], _calls);

        PointerDispatcher.Up(1, Middle - new Vector2(40, 0));
        _stage.Step();
        _calls.Clear();
        PointerDispatcher.Move(0, Middle + new Vector2(100, 0));
        _stage.Step();
        PointerDispatcher.Up(0, Middle + new Vector2(100, 0));
        _stage.Step();
        // The remaining finger ends only 100 from where it first touched, so the value above 200
        // that makes this "swipe" is no plain distance.
        Assert.Equal(["scroll 40", "swipe"], _calls);
    }

    /// <summary>
    /// Holds the pointer at Middle for the given number of frames, then runs one more so that the
    /// release is delivered.
    /// </summary>
    private void Press(int frames)
    {
        PointerDispatcher.Down(0, Middle);
        _stage.Step(frames);
        PointerDispatcher.Up(0, Middle);
        _stage.Step();
    }

    /// <summary>
    /// Makes a view of 200 by 200 whose centre lies x to the right of Middle.
    /// </summary>
    private View Add(string name, float x)
    {
        var item = _stage.Add(name, 200, 200);
        item.Add<ImageGraphic>();
        item.UseRect().AnchoredPosition = new(x, 0);
        return new(item);
    }
}
