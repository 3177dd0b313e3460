/*
 * Draws hand-made passes off screen with a PictureStudio and compares single pixels with colours
 * worked out beforehand. Add turns a rectangle into two triangles, Region makes a clip rectangle,
 * and AssertPixel reads the result, all in units of one pixel from the lower left. The last test
 * draws nothing: it asks Curtain directly which commands may be left out.
 */
using System.Numerics;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.DesktopTests.Rendering;

/// <summary>Everything the renderer can do in one picture of 200 × 200, then each promise checked at its pixels.</summary>
public sealed class RendererTests
{
    /// <summary>
    /// The digits are red, green, blue and alpha, so Half is white at 128/255.
    /// </summary>
    private static readonly Colour32 Red = new(0xFF0000FF);
    private static readonly Colour32 Green = new(0x00FF00FF);
    private static readonly Colour32 Blue = new(0x0000FFFF);
    private static readonly Colour32 Half = new(0xFFFFFF80);

    private static readonly Matrix4x4 Pixels = Matrix4x4.CreateOrthographicOffCenter(0, 200, 0, 200, -1, 1);

    [Fact]
    public void Commands_show_as_they_ask()
    {
        // The target is green in its lower half and blue above, which later shows whether it is
        // sampled the right way up. Its pass has to come before the one that uses it as a texture.
        var target = new RenderTarget("target", 10, 20);
        var inTarget = new DrawPass { Target = target, Clear = ClearMode.Colour, Background = Colour.Parse("0000FF") };
        inTarget.ViewProjection = Matrix4x4.CreateOrthographicOffCenter(0, 10, 0, 20, -1, 1);
        Add(inTarget, 0, 0, 10, 10, Green);

        // Two pixels above two others: red, green, blue, clear.
        var picture = new Texture("picture", 2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 0, 0, 0, 0]);
        var pass = new DrawPass { ViewProjection = Pixels, Clear = ClearMode.Colour, Background = Colour.Parse("804020") };
        Add(pass, 0, 160, 40, 40, Colour32.White, new() { Texture = picture });
        // Over the ground 804020, half white gives 128 + 127 × 0.502 ≈ 192 in red, hence C0A090.
        // Adding 402010 gives C06030, screen with 808080 gives C0A090 again, and multiply halves
        // the ground to 402010.
        Add(pass, 40, 160, 20, 40, Half);
        Add(pass, 60, 160, 20, 40, new(0x402010FF), new() { Blend = Blend.Additive });
        Add(pass, 80, 160, 20, 40, new(0x808080FF), new() { Blend = Blend.Screen });
        Add(pass, 100, 160, 20, 40, new(0x808080FF), new() { Blend = Blend.Multiply });
        // Pure red turns into its luma, 0.299 × 255 ≈ 76, which is 4C in each channel.
        Add(pass, 120, 160, 20, 40, Red, new() { Grey = 1 });
        Add(pass, 140, 160, 20, 40, Colour32.White, new() { Texture = target });

        // Nearer is smaller; the second quad lies behind the first.
        Add(pass, 0, 120, 20, 20, Red, new() { DepthTest = true, IsSolid = true }, z: 0.5f);
        // The projection maps z 0.5 to depth 0.25 and z 0 to 0.5. Green comes later but fails the
        // depth test over red, and shows only from x = 20 to 40.
        Add(pass, 0, 120, 40, 20, Green, new() { DepthTest = true }, z: 0);

        using var studio = new PictureStudio();
        using var drawn = studio.Draw([inTarget, pass], 200, 200);

        // These four points lie outside the texel centres, which are 10 and 30 pixels into the
        // quad, so smoothing between texels does not mix their colours. The fourth texel is clear
        // and lets the ground through.
        AssertPixel(drawn, 2, 198, 0xFF0000);
        AssertPixel(drawn, 38, 198, 0x00FF00);
        AssertPixel(drawn, 2, 162, 0x0000FF);
        AssertPixel(drawn, 36, 164, 0x804020);
        AssertPixel(drawn, 50, 180, 0xC0A090);
        AssertPixel(drawn, 70, 180, 0xC06030);
        AssertPixel(drawn, 90, 180, 0xC0A090);
        AssertPixel(drawn, 110, 180, 0x402010);
        AssertPixel(drawn, 130, 180, 0x4C4C4C);
        AssertPixel(drawn, 150, 195, 0x0000FF);
        AssertPixel(drawn, 150, 165, 0x00FF00);
        AssertPixel(drawn, 10, 130, 0xFF0000);
        AssertPixel(drawn, 30, 130, 0x00FF00);
    }

    [Fact]
    public void Clip_regions_nest_in_any_tilt_and_shape()
    {
        // Each full-screen quad is cut by one more region: blue by the square from 20 to 120,
        // green also by the diamond, red also by the shape. The colour left at a pixel tells how
        // many regions let it through.
        var pass = new DrawPass { ViewProjection = Pixels };
        var upright = Region(20, 20, 100, 100);
        var diamond = new ClipRegion
        {
            WorldToUnit = Invert(Matrix4x4.CreateTranslation(-0.5f, -0.5f, 0) * Matrix4x4.CreateScale(100)
                * Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateTranslation(70, 70, 0)),
            Outer = upright,
        };
        // The shape shows in its lower half only.
        var shape = new Texture("shape", 1, 2, [0, 0, 0, 0, 255, 255, 255, 255]);
        var lower = Region(20, 20, 100, 100);
        (lower.Shape, lower.Outer) = (shape, diamond);

        // The diamond reaches 70.7 pixels from (70, 70) along the axes. At (21, 21) the offsets
        // add up to 98, so blue stays; at (70, 110) they add up to 40, so green covers it, but not
        // red, which needs the lower half.
        Add(pass, 0, 0, 200, 200, Blue, new() { Clip = upright });
        Add(pass, 0, 0, 200, 200, Green, new() { Clip = diamond });
        Add(pass, 0, 0, 200, 200, Red, new() { Clip = lower });
        // A quarter of its height long, at the upper edge only.
        var soft = Region(140, 20, 40, 160);
        // The region spans y 20 to 180, so the fade takes 40 pixels, from 140 up to 180. At 160
        // about 19.5 / 40 of the blue is left, close to 7B.
        soft.SoftEdges = new(0, 0, 0, 0.25f);
        Add(pass, 0, 0, 200, 200, Blue, new() { Clip = soft });
        using var studio = new PictureStudio();
        using var drawn = studio.Draw([pass], 200, 200);

        AssertPixel(drawn, 19, 70, 0x000000);
        AssertPixel(drawn, 21, 21, 0x0000FF);
        AssertPixel(drawn, 70, 110, 0x00FF00);
        AssertPixel(drawn, 70, 30, 0xFF0000);
        AssertPixel(drawn, 120, 70, 0x000000);
        AssertPixel(drawn, 160, 21, 0x0000FF);
        AssertPixel(drawn, 160, 139, 0x0000FF);
        AssertPixel(drawn, 160, 160, 0x00007B);
        AssertPixel(drawn, 160, 179, 0x000000);
    }

    [Fact]
    public void A_changed_part_of_a_texture_shows_and_nothing_else_of_it()
    {
        var pixels = new byte[4 * 4 * 4];
        var texture = new Texture("glyphs", 4, 4, pixels) { HasMipmaps = false };
        var pass = new DrawPass { ViewProjection = Pixels };
        Add(pass, 0, 0, 200, 200, Colour32.White, new() { Texture = texture });
        using var studio = new PictureStudio();
        // This first draw hands over the clear texture. Without it, the next would take all pixels
        // afresh and show white everywhere.
        studio.Draw([pass], 200, 200).Dispose();

        // All texels turn white in memory, but just three are reported. At 50 pixels a texel,
        // (190, 190) checks the second report and (190, 125) the third, so a later report must not
        // replace an earlier one. The other two points are unreported texels and must stay clear.
        pixels.AsSpan().Fill(255);
        texture.Touch(new(2, 0, 1, 1));
        texture.Touch(new(3, 0, 1, 1));
        texture.Touch(new(3, 1, 1, 1));
        using var drawn = studio.Draw([pass], 200, 200);

        AssertPixel(drawn, 190, 190, 0xFFFFFF);
        AssertPixel(drawn, 190, 125, 0xFFFFFF);
        AssertPixel(drawn, 10, 190, 0x000000);
        AssertPixel(drawn, 190, 10, 0x000000);
    }

    [Theory]
    [InlineData(200, 0xFF, Blend.Normal, true)]
    [InlineData(199, 0xFF, Blend.Normal, false)]
    [InlineData(200, 0xFE, Blend.Normal, false)]
    [InlineData(200, 0xFF, Blend.Additive, false)]
    public void Only_what_lies_under_an_opaque_colour_on_the_whole_screen_is_left_out(int width, byte alpha, Blend blend, bool hides)
    {
        // The last quad is the possible curtain. At 199 pixels a column stays open, at alpha FE
        // something shines through, and additive blending keeps what is below, so none of these
        // may hide anything.
        var inTarget = new DrawPass { Target = new("target", 10, 10) };
        Add(inTarget, 0, 0, 1, 1, Green);
        var pass = new DrawPass { ViewProjection = Pixels };
        Add(pass, 0, 0, 20, 20, Red, new() { Grey = 1 });
        Add(pass, 0, 0, 20, 20, Red, new() { DepthTest = true, IsSolid = true });
        Add(pass, 0, 0, width, 200, Blue with { A = alpha }, new() { Blend = blend });
        DrawPass[] passes = [inTarget, pass];

        var curtain = Curtain.Of(passes);
        Assert.False(curtain.Hides(passes, 0, 0));
        // Even in the hiding case only the first command goes: the depth-tested solid one and the
        // curtain itself are still drawn, as is the other pass.
        Assert.Equal([hides, false, false], Enumerable.Range(0, 3).Select(command => curtain.Hides(passes, 1, command)));
    }

    /// <summary>
    /// The inverse takes the rectangle to the unit square: for Region(20, 20, 100, 100), the point
    /// (70, 120) becomes (0.5, 1).
    /// </summary>
    private static ClipRegion Region(float x, float y, float width, float height) => new()
    {
        WorldToUnit = Invert(Matrix4x4.CreateScale(width, height, 1) * Matrix4x4.CreateTranslation(x, y, 0)),
    };

    /// <summary>
    /// A matrix that flattens space, such as one for a region of no width, has no inverse and
    /// throws here.
    /// </summary>
    private static Matrix4x4 Invert(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : throw new ArgumentException("flat");

    private static void Add(DrawPass pass, float x, float y, float width, float height, Colour32 colour,
        DrawCommand look = default, float z = 0)
    {
        // v counts downwards while y counts upwards, so the first row of a texture lies at the
        // upper edge. Commands without a texture get the white one, which leaves the vertex colour
        // as it is.
        Vertex At(float u, float v) => new(new(x + (u * width), y + ((1 - v) * height), z), new(u, v), colour);
        look.Texture ??= Texture.White;
        pass.Add([At(0, 0), At(1, 0), At(1, 1), At(1, 1), At(0, 1), At(0, 0)], look);
    }

    /// <summary>Counts from the lower left, as the game does.</summary>
    private static void AssertPixel(SKBitmap picture, int x, int y, uint rgb)
    {
        // Bitmap rows count from the top, so y = 0 reads the last one. The tolerance of 4 is for
        // the three channels together and absorbs rounding; alpha is not compared.
        var pixel = picture.GetPixel(x, picture.Height - 1 - y);
        var wanted = new SKColor(rgb | 0xFF000000);
        var distance = Math.Abs(pixel.Red - wanted.Red) + Math.Abs(pixel.Green - wanted.Green) + Math.Abs(pixel.Blue - wanted.Blue);
        Assert.True(distance <= 4, $"({x}, {y}) is {pixel}, not {wanted}.");
    }
}
