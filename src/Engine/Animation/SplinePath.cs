using System.Numerics;

namespace Quorvel.Engine.Animation;

/// <summary>A smooth (Catmull-Rom) path through points. The first and the last point only steer its ends.</summary>
public sealed class SplinePath
{
    private readonly Vector3[] _points;

    /// <summary>A path through all but the outer two of at least four points.</summary>
    public SplinePath(params IReadOnlyList<Vector3> points)
    {
        _points = points.Count >= 4 ? [.. points] : throw new ArgumentException("A path needs at least four points.");
    }

    /// <summary>The point at a part of the way, 0 to 1; every stretch between two points takes the same part.</summary>
    public Vector3 At(float part)
    {
        var stretches = _points.Length - 3;
        var index = Math.Clamp((int)(part * stretches), 0, stretches - 1);
        var t = (part * stretches) - index;
        var (a, b, c, d) = (_points[index], _points[index + 1], _points[index + 2], _points[index + 3]);
        return b + (t / 2 * (c - a + (t * ((2 * a) - (5 * b) + (4 * c) - d + (t * ((3 * (b - c)) + d - a))))));
    }
}
