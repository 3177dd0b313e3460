using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Finds where rays meet the triangles of a mesh.</summary>
internal static class MeshHit
{
    public static (float Distance, Vector3 Normal)? Nearest(Mesh? mesh, in Ray ray)
    {
        (float Distance, Vector3 Normal)? nearest = null;
        var (corners, triangles) = (mesh?.Vertices ?? [], mesh?.Triangles ?? []);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var corner = corners[triangles[i]];
            var (first, second) = (corners[triangles[i + 1]] - corner, corners[triangles[i + 2]] - corner);
            if (Distance(ray, corner, first, second) is { } distance && !(distance >= nearest?.Distance))
            {
                nearest = (distance, Vector3.Cross(first, second));
            }
        }

        return nearest;
    }

    /// <summary>The way to a triangle, given by a corner and the two edges from there; null when the ray passes it.</summary>
    private static float? Distance(in Ray ray, Vector3 corner, Vector3 first, Vector3 second)
    {
        var across = Vector3.Cross(ray.Direction, second);
        var volume = Vector3.Dot(first, across);
        if (volume == 0)
        {
            return null;
        }

        var offset = ray.Origin - corner;
        var along = Vector3.Cross(offset, first);
        var u = Vector3.Dot(offset, across) / volume;
        var v = Vector3.Dot(ray.Direction, along) / volume;
        var distance = Vector3.Dot(second, along) / volume;
        return u >= 0 && v >= 0 && u + v <= 1 && distance >= 0 ? distance : null;
    }
}
