/*
 * Turns the alpha of a sprite's pixels into a flat mesh in the world. Trace cuts the sprite's part
 * into horizontal bands, FindEnds scans the rows of each, and AddBand appends four corners for a
 * band that shows something. QuadAt then joins each four corners into two triangles.
 */
using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>Finds the shape of a picture: bands from its leftmost to its rightmost visible pixel.</summary>
internal static class SpriteOutline
{
    private const int Bands = 24;
    private const int VisibleAlpha = 32;

    public static Mesh Trace(Sprite sprite)
    {
        var (texture, part, place) = (sprite.Texture, sprite.Part, sprite.Place);
        var pixels = texture.Pixels;
        var vertices = new List<Vector3>();
        // Never more bands than rows, so each band has at least one. Without pixels, one band
        // covers the whole part.
        var bands = pixels.Length == 0 ? 1 : Math.Min(Bands, (int)part.Height);
        for (var band = 0; band < bands; band++)
        {
            // Neighbours share an edge, so no row is lost: 50 rows in 24 bands give 0 to 2 first
            // and 47 to 50 last.
            var (top, bottom) = (band * (int)part.Height / bands, (band + 1) * (int)part.Height / bands);
            if (FindEnds(pixels, texture.Width, part, top, bottom) is var (left, right))
            {
                // Rows count downward but the world's y grows upward, hence the subtraction from
                // 1.
                AddBand(vertices, place, new(left / part.Width, 1 - (bottom / part.Height)), new(right / part.Width, 1 - (top / part.Height)));
            }
        }

        return new(sprite.Name)
        {
            Vertices = [.. vertices],
            Triangles = [.. Enumerable.Range(0, vertices.Count / 4).SelectMany(static band => QuadAt(band * 4))],
        };
    }

    private static int[] QuadAt(int first) => [first, first + 1, first + 2, first + 2, first + 3, first];

    private static void AddBand(List<Vector3> vertices, Rectangle place, Vector2 min, Vector2 max)
    {
        (min, max) = (place.Min + (min * place.Size), place.Min + (max * place.Size));
        vertices.AddRange([new(min.X, max.Y, 0), new(max, 0), new(max.X, min.Y, 0), new(min, 0)]);
    }

    /// <summary>The first visible pixel and the end of the last one in some rows; null when they are empty.</summary>
    private static (int Left, int Right)? FindEnds(ReadOnlySpan<byte> pixels, int width, Rectangle part, int top, int bottom)
    {
        if (pixels.Length == 0)
        {
            return (0, (int)part.Width);
        }

        var (left, right) = ((int)part.Width, 0);
        for (var y = top; y < bottom; y++)
        {
            var first = ((((int)part.Y + y) * width) + (int)part.X) * 4;
            var row = pixels.Slice(first, (int)part.Width * 4);
            // Stops at the leftmost find so far, as only pixels further out can widen the band.
            for (var x = 0; x < left; x++)
            {
                left = row[(x * 4) + 3] >= VisibleAlpha ? x : left;
            }

            for (var x = (int)part.Width; x > right; x--)
            {
                // Here x is an exclusive end, so this reads the alpha of pixel x - 1.
                right = row[(x * 4) - 1] >= VisibleAlpha ? x : right;
            }
        }

        return left < right ? (left, right) : null;
    }
}
