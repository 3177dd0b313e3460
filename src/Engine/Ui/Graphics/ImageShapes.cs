using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>The triangles of images that are not simply stretched.</summary>
internal static class ImageShapes
{
    /// <summary>
    /// Nine parts: corners as drawn, edges stretched along, the middle stretched both ways. Given the middle's own size, it and
    /// the edges are repeated instead, as often as comes closest to that size.
    /// </summary>
    public static void AddSliced(List<UiVertex> vertices, in SliceGrid grid, Colour32 colour, Vector2? middle = null)
    {
        var (x, y, u, v) = grid;
        var (across, down) = middle is { } size ? (Times(x[2] - x[1], size.X), Times(y[1] - y[2], size.Y)) : (1, 1);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var (width, height) = (x[column + 1] - x[column], y[row] - y[row + 1]);
                if (width > 0 && height > 0)
                {
                    AddTiles(vertices, new(x[column], y[row + 1], width, height), column == 1 ? across : 1, row == 1 ? down : 1,
                        new(u[column], v[row], u[column + 1], v[row + 1]), colour);
                }
            }
        }

        static int Times(float length, float own) => own > 0 ? Math.Max((int)MathF.Round(length / own), 1) : 1;
    }

    private static void AddTiles(List<UiVertex> vertices, Rectangle place, int across, int down, Vector4 uv, Colour32 colour)
    {
        var (width, height) = (place.Width / across, place.Height / down);
        for (var i = 0; i < across * down; i++)
        {
            vertices.AddQuad(new(place.X + (i % across * width), place.Y + (i / across * height), width, height), uv, colour);
        }
    }

    /// <summary>The part of a picture that a gauge shows.</summary>
    public static void AddFilled(List<UiVertex> vertices, Rectangle place, Vector4 uv, Colour32 colour, FillFrom from, float amount)
    {
        if (amount <= 0)
        {
            return;
        }

        if (amount < 1 && from is FillFrom.Clockwise or FillFrom.Counterclockwise)
        {
            AddSweep(vertices, place, uv, colour, from == FillFrom.Clockwise ? amount : -amount);
            return;
        }

        var (left, bottom, right, top) = from switch
        {
            FillFrom.Left => (0f, 0f, amount, 1f),
            FillFrom.Right => (1 - amount, 0f, 1f, 1f),
            FillFrom.Bottom => (0f, 0f, 1f, amount),
            FillFrom.Top => (0f, 1 - amount, 1f, 1f),
            _ => (0f, 0f, 1f, 1f),
        };
        vertices.AddQuad(
            new(place.X + (left * place.Width), place.Y + (bottom * place.Height),
                (right - left) * place.Width, (top - bottom) * place.Height),
            new(float.Lerp(uv.X, uv.Z, left), float.Lerp(uv.W, uv.Y, top),
                float.Lerp(uv.X, uv.Z, right), float.Lerp(uv.W, uv.Y, bottom)),
            colour);
    }

    /// <summary>The hand of a clock sweeps over the picture, from the top; negative turns run backwards.</summary>
    private static void AddSweep(List<UiVertex> vertices, Rectangle place, Vector4 uv, Colour32 colour, float turns)
    {
        var half = place.Size / 2;
        var direction = MathF.Sign(turns);
        var end = MathF.Abs(turns) * MathF.Tau;
        var corner = MathF.Atan2(half.X, half.Y);
        ReadOnlySpan<float> corners = [corner, MathF.PI - corner, MathF.PI + corner, MathF.Tau - corner, MathF.Tau];

        var from = 0f;
        foreach (var next in corners)
        {
            var to = Math.Min(next, end);
            // A triangle written as a quad with two corners in the middle, so that effects still find quads.
            var centre = At(Vector2.Zero);
            vertices.AddQuad(At(OnEdge(from)), At(OnEdge(to)), centre, centre);
            if (end <= next)
            {
                return;
            }

            from = next;
        }

        Vector2 OnEdge(float angle)
        {
            var (x, y) = (MathF.Sin(angle) * direction, MathF.Cos(angle));
            return new Vector2(x, y) * Math.Min(half.X / Math.Max(MathF.Abs(x), 1e-6f), half.Y / Math.Max(MathF.Abs(y), 1e-6f));
        }

        UiVertex At(Vector2 fromCentre)
        {
            var part = (fromCentre / place.Size) + new Vector2(0.5f);
            var point = place.Centre + fromCentre;
            return UiQuads.Corner(point.X, point.Y, float.Lerp(uv.X, uv.Z, part.X), float.Lerp(uv.W, uv.Y, part.Y), colour);
        }
    }
}
