using System.Numerics;

namespace Quorvel.Desktop.Rendering;

/// <summary>Whole pixels of a surface, counted from its lower left corner.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    /// <summary>The common part; empty when there is none.</summary>
    public PixelArea Intersect(PixelArea other)
    {
        var (left, bottom) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        var (right, top) = (Math.Min(X + Width, other.X + other.Width), Math.Min(Y + Height, other.Y + other.Height));
        return new(left, bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }

    /// <summary>A part of the area, given in shares of its size from the lower left.</summary>
    public PixelArea Part(Engine.Rectangle share)
    {
        var size = new Vector2(Width, Height);
        var min = Round(share.Min * size);
        var max = Round(share.Max * size);
        return new(X + (int)min.X, Y + (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y));
    }

    private static Vector2 Round(Vector2 point) => new(MathF.Round(point.X), MathF.Round(point.Y));
}
