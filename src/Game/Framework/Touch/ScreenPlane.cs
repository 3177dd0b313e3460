using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Casts points of the screen onto planes of the world, through a camera or straight ahead without one.</summary>
internal static class ScreenPlane
{
    private const float BeforeEverything = -100_000;

    /// <summary>Where a screen point meets the plane of an object; null when it never does.</summary>
    public static Vector3? ToWorld(Transform plane, Vector2 screen, WorldCamera? camera)
    {
        var ray = camera?.ToRay(screen) ?? new Ray(new(screen, BeforeEverything), Vector3.UnitZ);
        return ray.Meet(plane.Position, plane.Forward);
    }

    /// <summary>The same point in the object's own coordinates.</summary>
    public static Vector2? ToLocal(Transform plane, Vector2 screen, WorldCamera? camera) =>
        ToWorld(plane, screen, camera) is { } world && plane.ToLocalPoint(world) is var local ? new(local.X, local.Y) : null;
}
