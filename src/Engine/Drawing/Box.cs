using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>A rectangle by two corners, for fast tests of what covers what.</summary>
internal readonly record struct Box(Vector2 Min, Vector2 Max)
{
    /// <summary>Holds nothing and grows to whatever joins it.</summary>
    public static readonly Box Empty = new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    /// <summary>Holds everything.</summary>
    public static readonly Box Everywhere = new(new(float.NegativeInfinity), new(float.PositiveInfinity));

    public bool Overlaps(in Box other) =>
        Min.X < other.Max.X && Min.Y < other.Max.Y && other.Min.X < Max.X && other.Min.Y < Max.Y;

    public bool Holds(in Box other) =>
        Min.X <= other.Min.X && Min.Y <= other.Min.Y && Max.X >= other.Max.X && Max.Y >= other.Max.Y;

    public Box Join(in Box other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public Box Intersect(in Box other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    public Box Grow(float by) => new(Min - new Vector2(by), Max + new Vector2(by));
}
