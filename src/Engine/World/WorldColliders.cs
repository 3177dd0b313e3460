namespace Quorvel.Engine.World;

/// <summary>All running colliders, and what rays hit among them.</summary>
public static class WorldColliders
{
    private static readonly List<WorldCollider> All = [];

    internal static IReadOnlyList<WorldCollider> Running => All;

    /// <summary>The first hit of a ray on some layers; null when it meets nothing.</summary>
    public static RayHit? Cast(Ray ray, int layers = Layers.All, float distance = float.PositiveInfinity)
    {
        RayHit? nearest = null;
        foreach (var collider in All)
        {
            if (Layers.Holds(layers, collider.Object.Layer) && collider.Hit(ray) is { } hit && hit.Distance <= distance)
            {
                (nearest, distance) = (hit, hit.Distance);
            }
        }

        return nearest;
    }

    internal static void Add(WorldCollider collider) => All.Add(collider);

    internal static void Remove(WorldCollider collider) => All.Remove(collider);

    internal static void Reset() => All.Clear();
}
