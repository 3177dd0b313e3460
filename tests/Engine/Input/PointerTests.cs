/*
 * Checks which objects hear of presses, drags and the wheel, and in what order. Tests feed
 * PointerDispatcher with positions in place of a device and run frames so that the input is
 * handled. AddRecorder places images whose Recorder writes each call to the list _calls, which the
 * tests compare. Play makes a whole gesture with a frame after each step, while Click and Pass
 * keep exact control over the time between presses.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.EngineTests.Ui;

namespace Quorvel.EngineTests.Input;

public sealed class PointerTests : CanvasFixture
{
    private readonly List<string> _calls = [];

    /// <summary>Notes everything that happens to its object.</summary>
    private sealed class Recorder : Behaviour, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler,
        IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IDropHandler, IScrollHandler
    {
        public List<string> Calls { get; set; } = [];

        public Action<string>? Then { get; set; }

        public void OnPointerDown(PointerEvent pointer) => Note("down");

        public void OnPointerUp(PointerEvent pointer) => Note("up");

        public void OnPointerClick(PointerEvent pointer) => Note("click");

        public void OnPotentialDrag(PointerEvent pointer) => Note("may drag");

        public void OnBeginDrag(PointerEvent pointer) => Note("begin");

        public void OnDrag(PointerEvent pointer) => Note("drag");

        public void OnEndDrag(PointerEvent pointer) => Note("end");

        public void OnDrop(PointerEvent pointer) => Note($"drop of {pointer.Dragged?.Name}");

        public void OnScroll(PointerEvent pointer) => Note($"scroll {pointer.Scroll.Y}");

        private void Note(string call)
        {
            // The call is noted before Then runs, so a test can interfere in the middle of a
            // gesture and still see what triggered it.
            Calls.Add($"{Object.Name} {call}");
            Then?.Invoke(call);
        }
    }

    private Recorder AddRecorder(string name, float x, Component? parent = null)
    {
        var image = Add<ImageGraphic>(x, 0, 100, 100, parent);
        image.Object.Name = name;
        var recorder = image.Object.Add<Recorder>();
        // All recorders write to the one list, which keeps the order of calls between different
        // objects.
        recorder.Calls = _calls;
        return recorder;
    }

    private static void Click(int x)
    {
        PointerDispatcher.Down(0, new(x, 50));
        PointerDispatcher.Up(0, new(x, 50));
        // A frame of no length handles the press without letting time pass, so only Pass counts
        // towards the pauses between clicks.
        FrameLoop.Step(0);
    }

    private static void Pass(float seconds)
    {
        // The limit of 0.001 absorbs rounding: 0.3 less six times 0.05 may leave a tiny rest,
        // which must not cost a seventh frame. Zero seconds run no frame.
        for (; seconds > 0.001f; seconds -= 0.05f)
        {
            FrameLoop.Step(0.05f);
        }
    }

    /// <summary>
    /// The way needs at least one point: the press is at the first and the release at the last.
    /// </summary>
    private void Play(params (float X, float Y)[] way)
    {
        PointerDispatcher.Down(0, new(way[0].X, way[0].Y));
        Frames();
        foreach (var (x, y) in way[1..])
        {
            PointerDispatcher.Move(0, new(x, y));
            Frames();
        }

        PointerDispatcher.Up(0, new(way[^1].X, way[^1].Y));
        Frames();
    }

    [Fact]
    public void A_press_becomes_a_click_or_a_drag_onto_another_object()
    {
        AddRecorder("A", 0);
        AddRecorder("B", 200);
        Frames();

        // Five pixels are still a click. The 100 pixels of the next gesture make a drag, which
        // takes the click away and tells B of the drop before A hears of the end.
        Play((50, 50), (55, 50));
        Assert.Equal(["A down", "A may drag", "A up", "A click"], _calls);

        _calls.Clear();
        Play((50, 50), (150, 50), (250, 50));
        Assert.Equal(["A down", "A may drag", "A begin", "A drag", "A drag", "A up", "B drop of A", "A end"], _calls);

        _calls.Clear();
        // The press begins in the gap between A and B, so the release over A means nothing to it.
        Play((150, 50), (50, 50));
        Assert.Empty(_calls);
    }

    [Fact]
    public void A_list_that_scrolls_takes_the_press_from_the_button_in_it()
    {
        var list = Add<ImageGraphic>(0, 0, 1000, 1000).Object.Add<ScrollRect>();
        var clicks = 0;
        var button = Add<ImageGraphic>(0, 0, 100, 100, list).Object.Add<ButtonControl>();
        button.Clicked = () => clicks++;
        Frames();

        Play((50, 50), (52, 50));
        Assert.Equal(1, clicks);
        // The finger comes back to where it began and is released over the button, yet the count
        // stays at 1, because the list took over the press at 40 pixels.
        Play((50, 50), (50, 90), (50, 50));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Only_what_the_player_sees_and_the_game_allows_is_hit()
    {
        var below = AddRecorder("below", 0);
        var group = Add<CanvasGroup>(0, 0, 100, 100);
        var above = AddRecorder("above", 0, group);
        Frames();
        Assert.Equal("above", Top());

        group.BlocksPointers = false;
        Assert.Equal("below", Top());
        group.BlocksPointers = true;
        group.Object.Add<RectClip>();
        // The group now clips to 20 by 20, which leaves out the point (50, 50), although the image
        // of above still covers it.
        group.Object.UseRect().SizeDelta = new(20, 20);
        Frames();
        Assert.Equal("below", Top());
        below.Get<ImageGraphic>()!.CatchesPointers = false;
        Assert.Null(Top());

        // Out of the clipped group, above can be hit again. The next step shows that nothing is
        // hit without an active EventSystem.
        above.Transform.SetParent(Canvas.Transform, false);
        Assert.Equal("above", Top());
        Scenes.Active!.FindRoot("EventSystem")!.SetActive(false);
        Assert.Null(Top());

        static string? Top()
        {
            var hits = new List<PointerHit>();
            PointerDispatcher.HitAll(new(50, 50), hits);
            return hits.Count > 0 ? hits[0].Object.Name : null;
        }
    }

    [Fact]
    public void A_press_that_is_forgotten_ends_without_a_click()
    {
        var recorder = AddRecorder("A", 0);
        // Clearing the controls inside the first drag closes the gesture at once with up and end.
        // The later move and release add no calls.
        recorder.Then = call => { if (call == "drag") { Controls.Clear(); } };
        Frames();
        Play((50, 50), (90, 50), (50, 50));
        Assert.Equal(["A down", "A may drag", "A begin", "A drag", "A up", "A end"], _calls);
        Assert.Empty(Controls.Touches);
    }

    /// <summary>Whoever plays fast presses the same thing again, another one, or what has been there for a moment.</summary>
    [Theory]
    [InlineData(0f, 0, 0.4f, 1)]
    [InlineData(0.2f, 0, 0.3f, 1)]
    [InlineData(null, 0, 0.1f, 2)]
    [InlineData(0f, 90, 0.1f, 2)]
    [InlineData(0f, 0, 0.5f, 2)]
    [InlineData(0.5f, 0, 0.1f, 2)]
    public void The_second_press_of_a_double_click_is_not_meant_for_what_has_come_between(float? change, int distance, float then, int clicks)
    {
        AddRecorder("A", 0);
        Frames();
        Click(5);
        if (change is { } seconds)
        {
            Pass(seconds);
            PointerDispatcher.NoteChange();
        }

        Pass(then);
        Click(5 + distance);
        Assert.Equal(clicks, _calls.Count(static call => call == "A click"));
    }

    /// <summary>A press after a pause and one elsewhere are meant, and nobody who taps on is kept off for ever.</summary>
    [Theory]
    [InlineData(0.8f, 0, 0)]
    [InlineData(0.1f, 90, 0)]
    [InlineData(0.3f, 0, 6)]
    public void What_awaits_a_pause_is_not_reached_by_tapping_on(float every, int distance, int dropped)
    {
        AddRecorder("A", 0);
        Frames();
        Click(5);
        PointerDispatcher.AwaitPause();
        _calls.Clear();
        var presses = 0;
        // The press that gets through is counted too, hence the 1 taken off below. At 0.3 seconds
        // apart the sixth press, at 1.8, is still dropped, and the seventh, at 2.1, arrives. The
        // check against 20 keeps a failure from looping for ever.
        for (; !_calls.Contains("A click"); presses++)
        {
            Assert.True(presses < 20);
            Pass(every);
            Click(5 + distance);
        }

        Assert.Equal(dropped, presses - 1);
    }

    [Fact]
    public void A_second_finger_counts_only_where_a_screen_wants_it()
    {
        AddRecorder("A", 0);
        AddRecorder("B", 200);
        Frames();
        PointerDispatcher.Down(1, new(50, 50));
        PointerDispatcher.Down(2, new(250, 50));
        Frames();
        Assert.Single(Controls.Touches);
        PointerDispatcher.Up(2, new(250, 50));
        PointerDispatcher.Up(1, new(50, 50));
        Frames();
        Assert.DoesNotContain("B click", _calls);

        Controls.MultiTouch = true;
        PointerDispatcher.Down(1, new(50, 50));
        PointerDispatcher.Down(2, new(250, 50));
        PointerDispatcher.Move(2, new(255, 50));
        FrameLoop.Step(0);
        PointerDispatcher.Up(2, new(255, 50));
        Frames();
        // The list was not cleared, but the check above showed it free of clicks on B, so this one
        // is from the second round. Finger 1 is still down and is the one touch left.
        Assert.Contains("B click", _calls);
        Assert.Equal(new Vector2(50, 50), Assert.Single(Controls.Touches).Position);
    }

    [Fact]
    public void The_wheel_reaches_the_nearest_listener()
    {
        var outer = AddRecorder("outer", 0);
        // The image on top has no recorder, so the wheel must pass from it up to its parent.
        Add<ImageGraphic>(0, 0, 50, 50, outer);
        Frames();
        PointerDispatcher.Wheel(new(20, 20), new(0, 2));
        Frames();
        Assert.Equal(["outer scroll 2"], _calls);
    }
}
