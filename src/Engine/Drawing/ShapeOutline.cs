using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>A closed line around the origin, clockwise as seen, made of sides that are each lit and painted as one piece.</summary>
/// <param name="Size">Width and height.</param>
/// <param name="Sides">Points and outward directions of each side, in order; it ends where the next one begins.</param>
internal sealed record ShapeOutline(Vector2 Size, IReadOnlyList<(Vector2 Point, Vector2 Outward)[]> Sides)
{
    private const int ArcSteps = 6;

    /// <summary>A rectangle with round corners.</summary>
    public static ShapeOutline Rounded(Vector2 size, float radius)
    {
        var sides = new List<(Vector2, Vector2)[]>();
        var inner = (size / 2) - new Vector2(radius);
        for (var side = 0; side < 4; side++)
        {
            // Top, right, bottom, left.
            var outward = side switch { 0 => Vector2.UnitY, 1 => Vector2.UnitX, 2 => -Vector2.UnitY, _ => -Vector2.UnitX };
            var along = new Vector2(outward.Y, -outward.X);
            var (from, to) = (inner * (outward - along), inner * (outward + along));
            sides.Add([(from + (outward * radius), outward), (to + (outward * radius), outward)]);
            if (radius > 0)
            {
                sides.Add(Arc(to, new(radius), outward, MathF.PI / 2, ArcSteps));
            }
        }

        return new(size, sides);
    }

    /// <summary>Half an ellipse on a flat foot.</summary>
    public static ShapeOutline Arch(Vector2 size)
    {
        var (left, right) = (-size / 2, new Vector2(size.X, -size.Y) / 2);
        return new(size,
        [
            Arc((left + right) / 2, new(size.X / 2, size.Y), -Vector2.UnitX, MathF.PI, ArcSteps * 3),
            [(right, -Vector2.UnitY), (left, -Vector2.UnitY)],
        ]);
    }

    private static (Vector2, Vector2)[] Arc(Vector2 centre, Vector2 radius, Vector2 from, float angle, int steps)
    {
        var points = new (Vector2, Vector2)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * i / steps);
            var outward = new Vector2((from.X * cos) + (from.Y * sin), (from.Y * cos) - (from.X * sin));
            points[i] = (centre + (outward * radius), outward);
        }

        return points;
    }
}
