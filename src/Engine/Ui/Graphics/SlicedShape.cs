/*
 * Turns the alpha of a nine-part sprite into one texture of the shape's own size, which ImageMask
 * lays over its picture rectangle with plain 0 to 1 coordinates. Of keeps the last result and
 * redraws only for another sprite or grid. Draw has Map work out once per axis where each pixel
 * falls in the source, then blends between two source rows that Stretch has already spread across
 * the full width.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>A sliced picture drawn out into one texture, since a mask has a single picture laid over it.</summary>
internal sealed class SlicedShape
{
    private const int LargestSide = 2048;
    private const uint EveryChannel = 0x01010101;

    private Sprite? _sprite;
    private SliceGrid _grid;
    private Texture? _texture;

    public Texture Of(Sprite sprite, SliceGrid grid)
    {
        if (_texture is null || sprite != _sprite || grid != _grid)
        {
            (_sprite, _grid) = (sprite, grid);
            _texture = Draw(sprite.Texture, grid);
        }

        return _texture;
    }

    private static Texture Draw(Texture source, in SliceGrid grid)
    {
        // One pixel per unit, rounded up; a longer side is spread over 2048 pixels, so 4096 units
        // give two units a pixel.
        var width = Math.Clamp((int)MathF.Ceiling(grid.X[3] - grid.X[0]), 1, LargestSide);
        var height = Math.Clamp((int)MathF.Ceiling(grid.Y[0] - grid.Y[3]), 1, LargestSide);
        var columns = Map(width, grid.X, grid.U, source.Width);
        var rows = Map(height, grid.Y, grid.V, source.Height);
        var pixels = new byte[width * height * 4];
        // No source row equals the starting value of top, so the first pass fills both buffers.
        var (top, upper, lower) = (int.MinValue, new float[width], new float[width]);
        for (var y = 0; y < height; y++)
        {
            // The stretched middle lies between the same two rows of the source for long.
            if ((int)MathF.Floor(rows[y]) is var above && above != top)
            {
                top = above;
                Stretch(source, top, columns, upper);
                Stretch(source, top + 1, columns, lower);
            }

            var line = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan(y * width * 4, width * 4));
            var down = rows[y] - top;
            for (var x = 0; x < width; x++)
            {
                // Rounds the alpha to a byte and copies it into all four channels: 128 becomes
                // 0x80808080.
                line[x] = (byte)(upper[x] + ((lower[x] - upper[x]) * down) + 0.5f) * EveryChannel;
            }
        }

        return new("shape", width, height, pixels) { HasMipmaps = false };
    }

    /// <summary>For each pixel along one side, its place in the source.</summary>
    private static float[] Map(int count, Vector4 place, Vector4 uv, int sourceSize)
    {
        var places = new float[count];
        for (var i = 0; i < count; i++)
        {
            var at = float.Lerp(place[0], place[3], (i + 0.5f) / count);
            var part = 0;
            // Distances from the first line serve both axes, as X rises while Y falls.
            while (part < 2 && MathF.Abs(at - place[0]) > MathF.Abs(place[part + 1] - place[0]))
            {
                part++;
            }

            var length = place[part + 1] - place[part];
            // A part without length would divide by zero. Subtracting half a pixel makes whole
            // numbers mean pixel centres.
            places[i] = (float.Lerp(uv[part], uv[part + 1], length == 0 ? 0 : (at - place[part]) / length) * sourceSize) - 0.5f;
        }

        return places;
    }

    private static void Stretch(Texture source, int row, float[] columns, float[] alphas)
    {
        for (var x = 0; x < columns.Length; x++)
        {
            // Enlarging can give -0.25 at the edge, hence column -1 and a weight of 0.75 for
            // column 0.
            var left = (int)MathF.Floor(columns[x]);
            alphas[x] = float.Lerp(source.AlphaAt(left, row), source.AlphaAt(left + 1, row), columns[x] - left);
        }
    }
}
