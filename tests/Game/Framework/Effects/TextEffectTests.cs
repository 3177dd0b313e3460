/*
 * Checks the mesh effects for text on a single letter made of two triangles. Letter builds its six
 * vertices, Apply runs an effect on a copy of them, and the tests compare the result with the
 * untouched letter. Vertices that come earlier in the list lie lower, so copies have to stand
 * before the letter itself.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class TextEffectTests
{
    /// <summary>
    /// Half transparent, so that the tests can tell whether an effect keeps, multiplies or replaces
    /// the alpha of the letter.
    /// </summary>
    private static readonly Colour32 Faded = new(255, 255, 255, 128);

    [Fact]
    public void An_outline_puts_copies_under_the_letters()
    {
        var letter = Letter(Vector2.Zero);
        var drawn = Apply(new Outline(), letter);
        // Eight copies and the letter, with six vertices each. The first copy is moved by 1 to the
        // right, and its alpha of 64 is half of the letter's 128.
        Assert.Equal(9 * 6, drawn.Count);
        Assert.Equal(letter, drawn[^6..]);
        Assert.Equal(letter[0].Position + Vector3.UnitX, drawn[0].Position);
        Assert.Equal(new Colour32(0, 0, 0, 64), drawn[0].Colour);
        // Zero copies leave the letter as it was.
        Assert.Equal(letter, Apply(new Outline { effectDivision = 0 }, letter));
    }

    [Fact]
    public void The_last_ring_of_several_lies_lowest()
    {
        var letter = Letter(Vector2.Zero);
        var rings = new OutlineMulti
        {
            effectColor = [new(1, 0, 0), new(0, 0, 1)],
            effectRadius = [2, 5],
            effectDivision = [8, 4],
            useGraphicAlpha = false,
        };
        var drawn = Apply(rings, letter);
        // Eight copies in the first ring, four in the second, and the letter. The second ring
        // comes first in the list, so the red one starts after 4 * 6 vertices. Both are opaque
        // because useGraphicAlpha is off.
        Assert.Equal(13 * 6, drawn.Count);
        Assert.Equal((new Colour32(0, 0, 255, 255), letter[0].Position + new Vector3(5, 0, 0)), (drawn[0].Colour, drawn[0].Position));
        Assert.Equal(new Colour32(255, 0, 0, 255), drawn[4 * 6].Colour);
        Assert.Equal(letter, drawn[^6..]);
    }

    [Fact]
    public void Corner_colours_keep_the_fading()
    {
        var (red, blue) = (new Colour(1, 0, 0), new Colour(0, 0, 1, 0.5f));
        var drawn = Apply(
            new TextVertexColor { topLeft = red, topRight = red, bottomLeft = blue, bottomRight = blue }, Letter(Vector2.Zero));
        // Alphas are multiplied: 1 * 128 stays 128, and 0.5 * 128 gives 64. The expected order
        // follows the corners in Letter.
        var (top, bottom) = (new Colour32(255, 0, 0, 128), new Colour32(0, 0, 255, 64));
        Assert.Equal([top, top, bottom, bottom, bottom, top], drawn.Select(static vertex => vertex.Colour));
    }

    /// <summary>
    /// The letter at 100 lands on a circle of radius 100, 45 degrees from its top: 100 * sin 45° =
    /// 70.71 and 100 * (cos 45° - 1) = -29.29. Flipping mirrors the height and the tilt.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0, 0, 0)]
    [InlineData(false, 100, 70.71f, -29.29f, -45)]
    [InlineData(true, 100, 70.71f, 29.29f, 45)]
    public void Letters_stand_on_an_arch(bool flip, float at, float x, float y, float degrees)
    {
        var drawn = Apply(new TextArch { flip = flip }, Letter(new(at, 0)));
        // Vertices 0 and 3 are opposite corners, so their mean is the middle; 0 to 1 is the upper
        // edge, whose direction gives the tilt.
        var middle = (drawn[0].Position + drawn[3].Position) / 2;
        var top = drawn[1].Position - drawn[0].Position;
        Assert.Equal(x, middle.X, 0.01f);
        Assert.Equal(y, middle.Y, 0.01f);
        Assert.Equal(degrees, MathF.Atan2(top.Y, top.X) * 180 / MathF.PI, 0.01f);
    }

    private static List<UiVertex> Apply(MeshEffect effect, List<UiVertex> letter)
    {
        // ModifyVertices changes the list it gets, so a copy keeps the letter fit for comparison.
        List<UiVertex> drawn = [.. letter];
        effect.ModifyVertices(drawn);
        return drawn;
    }

    private static List<UiVertex> Letter(Vector2 middle)
    {
        // Upper left, upper right, lower right, then lower right, lower left, upper left: a box 10
        // wide and 16 high around the middle.
        Vector2[] corners = [new(-5, 8), new(5, 8), new(5, -8), new(5, -8), new(-5, -8), new(-5, 8)];
        return [.. corners.Select(corner => UiVertex.Plain with { Position = new(middle + corner, 0), Colour = Faded })];
    }
}
