using System.Numerics;

namespace Quorvel.Engine;

/// <summary>Rotations by angles in degrees: about z first, then x, then y.</summary>
public static class Rotations
{
    private const float Degree = MathF.PI / 180;

    /// <summary>The rotation by three angles.</summary>
    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    /// <summary>The three angles of a rotation, each from 0 up to 360. A hair below 360 counts as 0.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var sinX = Math.Clamp(2 * ((q.W * q.X) - (q.Y * q.Z)), -1, 1);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // Looking straight up or down, turns about y and z are the same thing: all of it goes to y.
            x = MathF.CopySign(90, sinX);
            y = 2 * MathF.Atan2(q.Y, q.W) / Degree;
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX) / Degree;
            y = MathF.Atan2(2 * ((q.W * q.Y) + (q.X * q.Z)), 1 - (2 * ((q.X * q.X) + (q.Y * q.Y)))) / Degree;
            z = MathF.Atan2(2 * ((q.W * q.Z) + (q.X * q.Y)), 1 - (2 * ((q.X * q.X) + (q.Z * q.Z)))) / Degree;
        }

        return new(Positive(x), Positive(y), Positive(z));
    }

    /// <summary>The rotation that turns +z towards a direction and keeps +y up.</summary>
    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f)
        {
            return Quaternion.Identity;
        }

        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        right = right.LengthSquared() < 1e-12f ? Vector3.UnitX : Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0,
            above.X, above.Y, above.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }

    private static float Positive(float degrees)
    {
        var turned = degrees % 360;
        turned = turned < 0 ? turned + 360 : turned;
        return turned > 359.999f ? 0 : turned;
    }
}
