using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>
/// The four lines each way that cut a sliced picture into nine parts, in the rectangle that it fills (from left to right,
/// from top to bottom) and in its texture.
/// </summary>
internal readonly record struct SliceGrid(Vector4 X, Vector4 Y, Vector4 U, Vector4 V)
{
    public static SliceGrid Of(Rectangle place, Sprite sprite, float edgeScale)
    {
        // Border: left, top, right, bottom. A rectangle smaller than its edges squeezes them.
        var border = sprite.Border;
        var edges = border * Math.Min(edgeScale, Math.Min(place.Width / Math.Max(border.X + border.Z, 1e-6f),
            place.Height / Math.Max(border.Y + border.W, 1e-6f)));
        var (min, max, uv) = (place.Min, place.Max, sprite.Uv);
        var perUnit = new Vector2(uv.Z - uv.X, uv.W - uv.Y) / sprite.FullSize;
        return new(
            new(min.X, min.X + edges.X, max.X - edges.Z, max.X),
            new(max.Y, max.Y - edges.Y, min.Y + edges.W, min.Y),
            new(uv.X, uv.X + (border.X * perUnit.X), uv.Z - (border.Z * perUnit.X), uv.Z),
            new(uv.Y, uv.Y + (border.Y * perUnit.Y), uv.W - (border.W * perUnit.Y), uv.W));
    }
}
