/*
 * Builds small canvases, runs frames and checks what is drawn, mostly by reading single pixels on
 * a black ground. The later tests look at the cost instead: the batches and vertices in
 * FrameDrawing.Passes, the bytes allocated by frames at rest and the memory left after many
 * objects. A change shows only once Frames has run, so each change is followed by frames before
 * the next check.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Ui;

public sealed class CanvasDrawingTests : CanvasFixture
{
    private static readonly Colour Red = new(1, 0, 0);
    private static readonly Colour Green = new(0, 1, 0);
    private static readonly Colour Blue = new(0, 0, 1);

    [Fact]
    public void Later_siblings_and_higher_orders_lie_on_top()
    {
        var red = Add<ImageGraphic>(0, 0, 100, 100);
        var green = Add<ImageGraphic>(0, 0, 100, 100);
        (red.Colour, green.Colour) = (Red, Green);
        Frames();
        Assert.Equal(new Colour32(Green), Pixel(50, 50));

        // Puts red after green among the siblings, and so on top.
        red.Transform.SiblingIndex = 1;
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(50, 50));

        var nested = Add<UiCanvas>(0, 0, 100, 100);
        nested.Transform.SiblingIndex = 0;
        Add<ImageGraphic>(0, 0, 100, 100, nested).Colour = Blue;
        Frames();
        // With its order untouched the nested canvas lies where its sibling index puts it, at the
        // bottom.
        Assert.Equal(new Colour32(Red), Pixel(50, 50));
        nested.Order = 1;
        Frames();
        Assert.Equal(new Colour32(Blue), Pixel(50, 50));

        var front = new SceneObject("Front", rect: true).Add<UiCanvas>();
        front.Order = 5;
        Add<ImageGraphic>(0, 0, 100, 100, front).Colour = Green;
        Canvas.Order = 6;
        Frames();
        // The nested canvas has order 1 and still covers the front one with 5: its order counts
        // only within its root, whose 6 decides between the two.
        Assert.Equal(new Colour32(Blue), Pixel(50, 50));
        Canvas.Order = 4;
        Frames();
        Assert.Equal(new Colour32(Green), Pixel(50, 50));
    }

    [Fact]
    public void Groups_fade_and_clips_hide_what_lies_below_them()
    {
        var group = Add<CanvasGroup>(0, 0, 1000, 1000);
        group.Alpha = 0.5f;
        var window = Add<RectClip>(100, 100, 100, 100, group);
        var inner = Add<RectClip>(50, 0, 100, 100, window);
        Add<ImageGraphic>(-500, -500, 2000, 2000, inner).Colour = Red;
        Frames();

        // The window spans 100 to 200 across and the inner clip 150 to 250, so only 150 to 200
        // shows. Half of 255 rounds to 128.
        Assert.Equal(0, Pixel(149, 150).R);
        Assert.Equal(128, Pixel(151, 150).R);
        Assert.Equal(0, Pixel(201, 150).R);

        window.Enabled = false;
        group.Alpha = 1;
        Frames();
        // With the window switched off, the inner clip alone counts, and red reaches to 250.
        Assert.Equal(255, Pixel(249, 150).R);
        Assert.Equal(0, Pixel(251, 150).R);
    }

    /// <summary>
    /// The corner is the width of the notch on screen. Plain stretches 30 pixels over 96, so 10
    /// become 32; sliced keeps the border of 10 as it is.
    /// </summary>
    [Theory]
    [InlineData(ImageKind.Plain, 32)]
    [InlineData(ImageKind.Sliced, 10)]
    public void Masks_have_the_shape_of_their_image(ImageKind kind, int corner)
    {
        // A square of 30 pixels that lacks its upper left corner of 10.
        var pixels = Enumerable.Range(0, 900).SelectMany(static i => new byte[4].Select(_ => (byte)(i % 30 < 10 && i / 30 < 10 ? 0 : 255)));
        var picture = new Texture("notched", 30, 30, [.. pixels]) { HasMipmaps = false };
        var mask = Add<ImageMask>(0, 0, 96, 96);
        (mask.ShowImage, var image) = (false, mask.Object.Add<ImageGraphic>());
        (image.Sprite, image.Kind) = (new("notched", picture, new(0, 0, 30, 30)) { Border = new(10) }, kind);
        Add<ImageGraphic>(0, 0, 200, 96, mask).Colour = Red;
        Frames();

        // Height 90 is 6 below the top, so it crosses the notch in both cases. The last check lies
        // beyond the mask's 96, though the red image is 200 wide.
        Assert.Equal(0, Pixel(corner - 3, 90).R);
        Assert.Equal(255, Pixel(corner + 8, 90).R);
        Assert.Equal(0, Pixel(100, 50).R);
    }

    [Fact]
    public void Patterns_repeat_between_their_edges()
    {
        // Edges of 10 around a middle of 10 whose left half is dark.
        var pixels = Enumerable.Range(0, 900).SelectMany(static i => new[] { (byte)(i % 30 is >= 10 and < 15 ? 0 : 255), (byte)0, (byte)0, (byte)255 });
        var picture = new Texture("striped", 30, 30, [.. pixels]) { HasMipmaps = false };
        var image = Add<ImageGraphic>(0, 0, 104, 50);
        (image.Sprite, image.Kind) = (new("striped", picture, new(0, 0, 30, 30)) { Border = new(10) }, ImageKind.Repeated);
        Frames();

        // 84 between the edges hold eight middles of 10.5.
        foreach (var (x, red) in new[] { (5, 255), (12, 0), (18, 255), (23, 0), (92, 255), (99, 255) })
        {
            // Each middle is dark for 5.25 and then bright. At 92, 82 past the edge, the eighth
            // middle is 8.5 in and bright; unscaled middles of 10 would be dark there, so this
            // point proves the fit.
            Assert.Equal(red, Pixel(x, 25).R);
        }
    }

    [Fact]
    public void Rows_of_a_list_share_their_batches_and_hidden_ones_cost_nothing()
    {
        var icons = new Texture("icons", 1, 1, [255, 255, 255, 255]);
        var window = Add<RectClip>(0, 0, 500, 500);
        for (var row = 0; row < 10; row++)
        {
            var panel = Add<ImageGraphic>(0, row * 100, 500, 90, window);
            Add<RawImageGraphic>(10, 10, 70, 70, panel).Texture = icons;
        }

        Frames();
        var pass = Assert.Single(FrameDrawing.Passes);
        // One command for all panels and one for all icons: an icon overlaps only its own panel,
        // so drawing all the icons last changes nothing.
        Assert.Equal(2, pass.Commands.Length);
        // Rows 0 to 4 lie in the window and the others start at 500 or above. Each row has two
        // quads of six vertices, 60 in all.
        Assert.Equal(5 * 2 * 6, pass.Vertices.Length);
        // What is left lies wholly inside the window, so the clip need not split or mark the
        // batch.
        Assert.Null(pass.Commands[0].Clip);
    }

    [Fact]
    public void A_frame_at_rest_draws_what_is_there_and_allocates_nothing()
    {
        for (var i = 0; i < 200; i++)
        {
            var image = Add<ImageGraphic>(i, i, 50, 50);
            Add<TextGraphic>(0, 0, 50, 50, image).Text = $"{i}";
            image.Object.Add<ButtonControl>();
        }

        var list = Add<ImageGraphic>(0, 0, 100, 100).Object.Add<ScrollRect>();
        list.Content = Add<ImageGraphic>(0, 0, 100, 500, list).Rect;
        // Lets first-time work such as layout and the growth of buffers pass before anything is
        // measured.
        Frames(40);
        var version = FrameDrawing.Passes[0].Version;
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // An unchanged version shows that the drawing was kept, not built again with the same
        // content.
        Assert.Equal(version, FrameDrawing.Passes[0].Version);
    }

    [Fact]
    public void A_change_reaches_the_screen_wherever_it_comes_from()
    {
        var parent = Add<CanvasGroup>(0, 0, 100, 100);
        var image = Add<ImageGraphic>(0, 0, 100, 100, parent);
        // Ties the image to its parent's size, so that widening the parent below has to reach it.
        image.Rect.Stretch();
        var material = new Material("red");
        image.Material = material;
        Frames(2);

        material.Tint = Red;
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(50, 50));
        ((RectTransform)parent.Transform).SizeDelta = new(300, 100);
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(250, 50));
        parent.Transform.LocalPosition += new Vector3(0, 500, 0);
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(250, 550));
        image.FillAmount = 0.5f;
        image.Kind = ImageKind.Filled;
        Frames();
        // Of a width of 300, 250 lies in the half that is no longer filled.
        Assert.Equal(new Colour32(Colour.Black), Pixel(250, 550));
        parent.Object.SetActive(false);
        Frames();
        Assert.Equal(new Colour32(Colour.Black), Pixel(50, 550));
    }

    [Fact]
    public void Thousands_of_objects_come_and_go_without_a_trace()
    {
        var sizes = new List<long>();
        for (var round = 0; round < 4; round++)
        {
            var parent = Add<CanvasGroup>(0, 0, 1000, 1000);
            for (var i = 0; i < 10_000; i++)
            {
                Add<ImageGraphic>(i % 1000, i / 10, 10, 10, parent);
            }

            Frames(2);
            // Destroy takes effect in a later frame, so the frames after it must run before memory
            // is measured.
            parent.Object.Destroy();
            Frames(2);
            sizes.Add(GC.GetTotalMemory(forceFullCollection: true));
        }

        // The first round may fill stores that are kept, so the second is the base. Two more
        // rounds make 20,000 objects, so the limit is 5 bytes for each: even one reference of 8
        // bytes left per object would fail.
        Assert.True(sizes[3] - sizes[1] < 100_000, $"They grow: {string.Join(", ", sizes)}.");
    }
}
