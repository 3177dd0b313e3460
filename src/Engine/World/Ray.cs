using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>A half line.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>The point at a distance.</summary>
    public Vector3 At(float distance) => Origin + (Direction * distance);

    /// <summary>Where the ray meets a plane; null when it never does.</summary>
    public Vector3? Meet(Vector3 planePoint, Vector3 planeNormal)
    {
        var slope = Vector3.Dot(Direction, planeNormal);
        if (MathF.Abs(slope) < 1e-9f)
        {
            return null;
        }

        var distance = Vector3.Dot(planePoint - Origin, planeNormal) / slope;
        return distance < 0 ? null : At(distance);
    }
}
