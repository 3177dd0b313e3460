/*
 * Checks a vertical scroll list by its content's offset, its normalized position, the soft edges
 * of its clip and its scroll bar. The constructor puts content 1000 high into a view 400 high, so
 * the offset runs from 0 at the top to 600 at the bottom. Drag presses and moves the pointer frame
 * by frame but does not release it, so a test ends the gesture with its own Up.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Ui;

public sealed class ScrollRectTests : CanvasFixture
{
    private readonly ScrollRect _list;
    private readonly RectTransform _content;
    /// <summary>
    /// Counts the calls of Changed, which lets a test see that a list at rest stays silent.
    /// </summary>
    private int _changes;

    public ScrollRectTests()
    {
        _list = Add<ImageGraphic>(0, 0, 400, 400).Object.Add<ScrollRect>();
        _list.Object.Add<RectClip>();
        _content = Add<ImageGraphic>(0, 0, 400, 1000, _list).Rect;
        (_content.AnchorMin, _content.AnchorMax, _content.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        (_list.Content, _list.Horizontal, _list.Changed) = (_content, false, _ => _changes++);
        Frames(2);
    }

    /// <summary>
    /// The first height is where the pointer goes down, and each later one gets a frame of its own,
    /// so the list can take a speed from the movement.
    /// </summary>
    private void Drag(params float[] heights)
    {
        PointerDispatcher.Down(0, new(200, heights[0]));
        Frames();
        foreach (var height in heights[1..])
        {
            PointerDispatcher.Move(0, new(200, height));
            Frames();
        }
    }

    [Fact]
    public void Positions_run_from_the_bottom_to_the_top()
    {
        Assert.Equal(1, _list.NormalizedPosition.Y);
        _list.NormalizedPosition = new(0, 0.5f);
        Assert.Equal(0.5f, _list.NormalizedPosition.Y, 0.001f);
        // Half of the 600 units of travel is 300.
        Assert.Equal(300, _content.AnchoredPosition.Y, 0.01f);
        // Content of 300 is shorter than the view of 400, so there is nothing to scroll and the
        // list has to settle at the top.
        _content.SizeDelta = new(400, 300);
        Frames(40);
        Assert.Equal(1, _list.NormalizedPosition.Y);
        Assert.Equal(0, _content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_flicked_list_glides_on_and_comes_to_rest()
    {
        // The pointer rises by 130 in all, and the content follows it upwards.
        Drag(100, 130, 180, 230);
        PointerDispatcher.Up(0, new(200, 230));
        Frames();
        var released = _content.AnchoredPosition.Y;
        Assert.InRange(released, 100, 200);
        Frames(10);
        Assert.True(_content.AnchoredPosition.Y > released + 100);
        Frames(200);
        var (place, changes) = (_content.AnchoredPosition.Y, _changes);
        Frames(5);
        // The comparison is exact: neither a tiny drift nor a further Changed call is allowed.
        Assert.Equal((place, changes), (_content.AnchoredPosition.Y, _changes));
    }

    [Fact]
    public void A_flick_within_one_slow_frame_moves_the_list_all_the_way_and_on()
    {
        PointerDispatcher.Down(0, new(200, 100));
        PointerDispatcher.Move(0, new(200, 200));
        PointerDispatcher.Up(0, new(200, 200));
        // The whole gesture falls into one step of 0.15 seconds, so the list gets its distance of
        // 100 and its speed from events with no frame between them.
        FrameLoop.Step(0.15f);
        Assert.InRange(_content.AnchoredPosition.Y, 100, 250);
        var released = _content.AnchoredPosition.Y;
        Frames(10);
        Assert.True(_content.AnchoredPosition.Y > released + 50);
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic, 20, 160)]
    [InlineData(ScrollMovement.Clamped, 0, 0)]
    public void Content_pulled_past_its_end_resists_and_springs_back(ScrollMovement movement, float least, float most)
    {
        _list.Movement = movement;
        // The pointer pulls the top edge down by 290; elastic content follows by 160 at most,
        // clamped content not at all.
        Drag(390, 350, 100);
        Assert.InRange(-_content.AnchoredPosition.Y, least, most);
        PointerDispatcher.Up(0, new(200, 100));
        Frames(30);
        Assert.Equal(0, _content.AnchoredPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(1000, 0, 48, 0)]
    [InlineData(1000, 20, 48, 20)]
    [InlineData(1000, 300, 48, 48)]
    [InlineData(1000, 600, 0, 48)]
    [InlineData(300, 0, 0, 0)]
    public void Content_fades_away_where_there_is_more_of_it(float height, float offset, float below, float above)
    {
        _content.SizeDelta = new(400, height);
        _content.AnchoredPosition = new(0, offset);
        Frames(2);
        // The soft edges are shares of the view, so they are multiplied by its height of 400; no
        // clip counts as no fade.
        var edges = FrameDrawing.Passes[0].Commands[^1].Clip?.SoftEdges ?? default;
        Assert.Equal((0, below, 0, above), (edges.X, edges.Y * 400, edges.Z, edges.W * 400));
    }

    [Fact]
    public void Bars_show_and_set_the_place()
    {
        var bar = Add<ImageGraphic>(450, 0, 20, 400).Object.Add<ScrollbarControl>();
        bar.HandleRect = Add<ImageGraphic>(0, 0, 20, 0, bar).Rect;
        _list.VerticalBar = bar;
        _list.NormalizedPosition = Vector2.Zero;
        Frames();
        // The handle covers the visible share of the bar: 400 * 400 / 1000 = 160.
        Assert.Equal(160, bar.HandleRect.Size.Y, 0.1f);
        Assert.Equal(0, bar.HandleRect.Position.Y, 0.1f);

        PointerDispatcher.Down(0, new(460, 10));
        PointerDispatcher.Move(0, new(460, 130));
        Frames();
        // The handle has 400 - 160 = 240 units to travel, and it was dragged by 120.
        Assert.Equal(0.5f, _list.NormalizedPosition.Y, 0.01f);
    }
}
