using System.Numerics;

namespace Quorvel.Engine;

/// <summary>A rectangle by its lower left corner and size, y upward.</summary>
public readonly record struct Rectangle(float X, float Y, float Width, float Height)
{
    /// <summary>From x, y, width and height.</summary>
    public Rectangle(Vector4 parts) : this(parts.X, parts.Y, parts.Z, parts.W)
    {
    }

    /// <summary>From the lower left corner and the size.</summary>
    public Rectangle(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y)
    {
    }

    /// <summary>The lower left corner.</summary>
    public Vector2 Min => new(X, Y);

    /// <summary>The upper right corner.</summary>
    public Vector2 Max => new(X + Width, Y + Height);

    /// <summary>Width and height.</summary>
    public Vector2 Size => new(Width, Height);

    /// <summary>The middle.</summary>
    public Vector2 Centre => new(X + (Width / 2), Y + (Height / 2));

    /// <summary>True when a point lies inside or on the lower or left edge.</summary>
    public bool Contains(Vector2 point) =>
        point.X >= X && point.Y >= Y && point.X < X + Width && point.Y < Y + Height;

    /// <summary>The common part of two rectangles; empty when there is none.</summary>
    public Rectangle Intersect(Rectangle other)
    {
        var min = Vector2.Max(Min, other.Min);
        var size = Vector2.Max(Vector2.Zero, Vector2.Min(Max, other.Max) - min);
        return new(min.X, min.Y, size.X, size.Y);
    }

    /// <summary>The smallest rectangle that holds both.</summary>
    public Rectangle Union(Rectangle other)
    {
        var min = Vector2.Min(Min, other.Min);
        var size = Vector2.Max(Max, other.Max) - min;
        return new(min.X, min.Y, size.X, size.Y);
    }
}
