using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>A sliced picture drawn out into one texture, since a mask has a single picture laid over it.</summary>
internal sealed class SlicedShape
{
    private const int LargestSide = 2048;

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
        var width = Math.Clamp((int)MathF.Ceiling(grid.X[3] - grid.X[0]), 1, LargestSide);
        var height = Math.Clamp((int)MathF.Ceiling(grid.Y[0] - grid.Y[3]), 1, LargestSide);
        var columns = Map(width, grid.X, grid.U, source.Width);
        var rows = Map(height, grid.Y, grid.V, source.Height);
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                pixels.AsSpan(((y * width) + x) * 4, 4).Fill(AlphaAt(source, columns[x], rows[y]));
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
            while (part < 2 && MathF.Abs(at - place[0]) > MathF.Abs(place[part + 1] - place[0]))
            {
                part++;
            }

            var length = place[part + 1] - place[part];
            places[i] = (float.Lerp(uv[part], uv[part + 1], length == 0 ? 0 : (at - place[part]) / length) * sourceSize) - 0.5f;
        }

        return places;
    }

    private static byte AlphaAt(Texture source, float x, float y)
    {
        var (left, top) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (right, down) = (x - left, y - top);
        var upper = float.Lerp(source.AlphaAt(left, top), source.AlphaAt(left + 1, top), right);
        var lower = float.Lerp(source.AlphaAt(left, top + 1), source.AlphaAt(left + 1, top + 1), right);
        return (byte)(float.Lerp(upper, lower, down) + 0.5f);
    }
}
