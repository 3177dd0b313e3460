/*
 * Paints a scene with one image into an offscreen 256 by 256 window and checks the pixels read
 * back, the bytes held for pictures and whether a frame was painted at all. The constructor builds
 * window, painter and scene; Show swaps the image's texture and size, Frame steps the engine and
 * paints, and PixelAt reads the result. Packed pictures can arrive some frames after they are
 * needed, so NextPicture repeats Frame until one is painted. Dispose resets the engine state that
 * the tests share.
 */
using System.Numerics;
using Quorvel.Desktop;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using SkiaSharp;

namespace Quorvel.DesktopTests.Rendering;

/// <summary>An image in the middle of a small window, whose pixels are those of the canvas.</summary>
public sealed class WindowPainterTests : IDisposable
{
    private const int Side = 256;
    /// <summary>
    /// Four bytes a pixel and a third more, the share that a chain of ever halved copies adds: 256
    /// × 256 × 4 × 4 / 3 = 349,525 after integer division.
    /// </summary>
    private const long WholePicture = Side * Side * 4 * 4 / 3;

    private static readonly Surface Surface = new(0, Side, Side, new(0, 0, Side, Side));

    private readonly GameWindow _window;
    private readonly WindowPainter _painter;
    private readonly ImageGraphic _image;

    public WindowPainterTests()
    {
        // SDL reads this when its video starts, so it must be set before the window is made.
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", "offscreen");
        _window = new("test", Side, Side);
        _painter = new(_window);
        Display.Resize(Side, Side, 96);
        Scenes.AddEmpty("test");
        var canvas = new SceneObject("Canvas", rect: true);
        canvas.Add<UiCanvas>();
        var image = new SceneObject("Image", rect: true);
        image.Transform.SetParent(canvas.Transform, false);
        _image = image.Add<ImageGraphic>();
    }

    public void Dispose()
    {
        _painter.Dispose();
        _window.Dispose();
        EngineState.Reset();
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", null);
    }

    /// <summary>
    /// The saving divides the bytes: at 150 a halved copy of 128 would be too small, so all is
    /// kept; at 128 a quarter is enough; at 20 a sixteenth is kept, which is 64 × 64.
    /// </summary>
    [Theory]
    [InlineData(256, 1)]
    [InlineData(150, 1)]
    [InlineData(128, 4)]
    [InlineData(20, 16)]
    public void A_picture_first_shows_whole_and_costs_what_its_size_on_the_screen_needs(int side, int saving)
    {
        Show(Picture(SKColors.Red), side);
        // The tuple is evaluated from left to right, so the bytes are read after the picture has
        // arrived.
        Assert.Equal((SKColors.Red, WholePicture / saving), (NextPicture(), _painter.Pictures.Bytes));
    }

    [Fact]
    public void Full_screen_is_drawn_as_finely_as_the_player_wants()
    {
        _window.ToggleFullScreen();
        Display.RenderScale = 0.5f;
        Show(Picture(SKColors.Red), Side);
        Assert.Equal((SKColors.Red, WholePicture / 4), (NextPicture(), _painter.Pictures.Bytes));
    }

    [Fact]
    public void A_moving_list_waits_for_no_picture_and_ends_up_showing_it_fully()
    {
        var list = _image.Transform.Parent!.Object.Add<ScrollRect>();
        list.Content = _image.Rect;
        Show(Texture.White, 4 * Side);
        for (var i = 0; i < 10; i++)
        {
            Scroll();
        }

        Show(Picture(SKColors.Red), 4 * Side);
        do
        {
            // Each frame must be painted although the picture may still be on its way, and no
            // green means that the white texture from before is no longer seen.
            Assert.True(Scroll());
            Assert.Equal(0, PixelAt(Side / 2).Green);
        }
        while (_painter.Pictures.IsFetching || _painter.Pictures.IsFading);

        Assert.Equal(SKColors.Red, PixelAt(Side / 2));

        bool Scroll()
        {
            // The direction turns with each frame, so the list keeps moving by about 10 units to
            // and fro while the image stays over the middle.
            list.Velocity = new(0, Clock.Frame % 2 == 0 ? 300 : -300);
            FrameLoop.Step(1 / 30f);
            return _painter.Paint(Surface);
        }
    }

    [Fact]
    public void Letters_that_come_while_a_list_moves_are_there_when_it_rests()
    {
        var list = _image.Transform.Parent!.Object.Add<ScrollRect>();
        list.Content = _image.Rect;
        Show(Texture.White, 4 * Side);
        var label = new SceneObject("Label", rect: true);
        label.Transform.SetParent(list.Transform, false);
        var text = label.Add<TextGraphic>();
        (text.Size, text.Colour, text.Align, text.VerticalAlign) = (60, Colour.Black, TextAlign.Middle, TextAlign.Middle);
        // Only the last letter is filled; the hollow ones before it would leave the middle white,
        // so black at the end proves that the last one arrived.
        foreach (var letter in "□□□□□□□□□□○◇■")
        {
            (text.Text, list.Velocity) = ($"{letter}", new(0, 300));
            FrameLoop.Step(1 / 30f);
            _painter.Paint(Surface);
        }

        Assert.True(FrameDrawing.IsScrolling);
        list.Velocity = Vector2.Zero;
        for (var i = 0; i < 3; i++)
        {
            Frame();
        }

        Assert.Equal(SKColors.Black, PixelAt(Side / 2));
    }

    [Fact]
    public void Only_frames_that_look_different_are_drawn()
    {
        var texture = new Texture("painted", 1, 1, [255, 0, 0, 255]);
        Show(texture, Side);
        Assert.Equal((true, false), (Frame(), Frame()));
        foreach (var change in new Action[] { texture.Touch, _painter.Forget, () => _image.Rect.AnchoredPosition = Vector2.One })
        {
            change();
            Assert.Equal((true, false), (Frame(), Frame()));
        }
    }

    [Fact]
    public void What_was_shown_longest_ago_goes_when_the_budget_is_used_up_and_comes_back_when_needed()
    {
        _painter.Pictures.Budget = WholePicture;
        SKColor[] colours = [SKColors.Red, SKColors.Lime, SKColors.Blue];
        var pictures = Array.ConvertAll(colours, colour => Picture(colour));
        foreach (var index in new[] { 0, 1, 0, 2, 0, 1 })
        {
            Show(pictures[index], Side);
            Assert.Equal(colours[index], NextPicture());
        }

        // Pictures 0, 1, 2 and 1 again arrive: 2 pushes out 1, since 0 was shown more recently,
        // and the return of 1 pushes out 2. Two pictures are held at the end though the budget is
        // one.
        Assert.Equal((4, 2 * WholePicture), (_painter.Pictures.Arrivals, _painter.Pictures.Bytes));
    }

    [Fact]
    public void An_expected_picture_holds_no_frame_back_outlasts_the_budget_and_serves_at_every_size()
    {
        var (red, ahead) = (Picture(SKColors.Red), _image.Object.Add<PicturesAhead>());
        _painter.Pictures.Budget = 0;
        Show(red, Side);
        // The image still shows red here, so red is what gets expected; the white that follows
        // must be painted at once, without waiting for red.
        ahead.Expect(_image.Object);
        Show(Texture.White, Side);
        Assert.True(Frame());
        while (_painter.Pictures.IsFetching)
        {
            Frame();
        }

        Show(red, 20);
        Assert.Equal((true, SKColors.Red), (Frame(), PixelAt(Side / 2)));
        // Red was fetched whole, so at 20 it needs no second fetch, and it survived a budget of
        // zero.
        Assert.Equal((false, WholePicture), (_painter.Pictures.IsFetching, _painter.Pictures.Bytes));

        ahead.Enabled = false;
        Show(Picture(SKColors.Blue), 20);
        Assert.Equal((SKColors.Blue, WholePicture / 16), (NextPicture(), _painter.Pictures.Bytes));
    }

    [Fact]
    public void A_picture_that_is_cut_short_is_logged_once_and_shows_a_stand_in()
    {
        var log = new List<string>();
        GameLog.Written += record => log.Add(record.Message);
        // Noise barely compresses, so the file is longer than 5000 bytes and the cut loses pixels
        // but keeps the header; a plain colour would be too short to cut there.
        var noise = new byte[Side * Side * 4];
        new Random(1).NextBytes(noise);
        using var whole = SKImage.FromPixelCopy(new(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque), noise);
        var picture = new PackedTexture("noise", whole.Encode(SKEncodedImageFormat.Webp, 100).ToArray()[..5000]);
        foreach (var side in new[] { 20, Side })
        {
            Show(picture, side);
            FrameLoop.Step(0.01f);
            _painter.Paint(Surface, isExact: true);
        }

        FrameLoop.Step(0.01f);
        Assert.Equal(SKColors.Magenta, PixelAt(20));
        Assert.StartsWith("noise is damaged", Assert.Single(log), StringComparison.Ordinal);
    }

    [Fact]
    public void A_full_page_of_letters_leaves_the_driver_at_once_and_can_still_be_drawn()
    {
        var label = new SceneObject("Text", rect: true);
        label.Transform.SetParent(_image.Transform, false);
        label.UseRect().SizeDelta = new(Side * 2);
        var text = label.Add<TextGraphic>();
        text.Size = 240;
        ShowLetter('一');
        var page = text.MainTexture;
        var firstRows = page.Pixels[..(page.Width * 4 * 8)].ToArray();
        Assert.Contains(firstRows, static value => value > 0);

        // Shows one new letter after another until the page has lost its renderer data; the limit
        // of 500 makes a page that is kept fail the test instead of looping on.
        for (var letter = '丁'; page.RendererData is not null; letter++)
        {
            Assert.True(letter < '一' + 500);
            ShowLetter(letter);
        }

        Assert.NotSame(page, text.MainTexture);
        Assert.True(page.Pixels.StartsWith(firstRows));

        void ShowLetter(char letter)
        {
            text.Text = letter.ToString();
            Frame();
        }
    }

    private static PackedTexture Picture(SKColor colour)
    {
        using var bitmap = new SKBitmap(Side, Side);
        bitmap.Erase(colour);
        return new("plain", bitmap.Encode(SKEncodedImageFormat.Webp, 100).ToArray());
    }

    private void Show(Texture texture, int side)
    {
        _image.Sprite = new("whole", texture, new(0, 0, texture.Width, texture.Height));
        _image.Rect.SizeDelta = new(side);
    }

    private bool Frame()
    {
        // Hardly any of the game's time passes, so that a busy machine does not outlast the window's patience.
        FrameLoop.Step(0.0001f);
        return _painter.Paint(Surface);
    }

    /// <summary>The middle of the next frame that is drawn.</summary>
    private SKColor NextPicture()
    {
        // The sequence is lazy, so the search stops at the first painted frame and leaves it there
        // to be read; 1000 frames without one fail.
        Assert.Contains(true, Enumerable.Range(0, 1000).Select(_ => Frame()));
        return PixelAt(Side / 2);
    }

    private SKColor PixelAt(int place)
    {
        using var picture = Screenshot.Read(_window.Gl, 0, Side, Side);
        return picture.GetPixel(place, place);
    }
}
