using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Ui;

/// <summary>Leads from points of the screen to points on rectangles, through a camera or straight ahead without one.</summary>
internal static class ScreenRay
{
    public static Ray Through(Vector2 screen, WorldCamera? camera) => camera?.ToRay(screen) ?? new(new(screen, 0), Vector3.UnitZ);

    /// <summary>Finds where a ray meets the plane of a rectangle; a negative distance lies behind the ray's origin.</summary>
    public static bool TryMeet(RectTransform rect, in Ray ray, out Vector2 local, out float distance)
    {
        (local, distance) = (default, 0);
        if (!Matrix4x4.Invert(rect.LocalToWorld, out var toLocal))
        {
            return false;
        }

        var origin = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        if (MathF.Abs(direction.Z) < 1e-9f)
        {
            return false;
        }

        distance = -origin.Z / direction.Z;
        var point = origin + (direction * distance);
        local = new(point.X, point.Y);
        return true;
    }

    /// <summary>The point of a rectangle under a point of the screen; null when it is seen edge on.</summary>
    public static Vector2? ToLocal(RectTransform rect, Vector2 screen, WorldCamera? camera) =>
        TryMeet(rect, Through(screen, camera), out var local, out _) ? local : null;
}
