using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>Base of the shapes that rays and pointers hit.</summary>
public abstract class WorldCollider : Behaviour
{
    /// <summary>Bodies pass through it and are only told.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The smallest box around the shape in the world.</summary>
    public abstract (Vector3 Min, Vector3 Max) Bounds { get; }

    /// <summary>Where a ray first meets the shape; null when it passes.</summary>
    public RayHit? Hit(Ray ray)
    {
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal))
        {
            return null;
        }

        // Not made one unit long again, the direction keeps distances as they are in the world.
        var local = new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal));
        if (HitLocal(local) is not var (distance, normal))
        {
            return null;
        }

        var outward = Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(toLocal)));
        return new(this, ray.At(distance), Vector3.Dot(outward, ray.Direction) > 0 ? -outward : outward, distance);
    }

    /// <summary>The nearest hit in front of the ray's origin, in the collider's own space.</summary>
    private protected abstract (float Distance, Vector3 Normal)? HitLocal(in Ray ray);

    /// <summary>The box in the world around one in the collider's own space.</summary>
    private protected (Vector3 Min, Vector3 Max) Enclose(Vector3 min, Vector3 max)
    {
        var toWorld = Transform.LocalToWorld;
        var (centre, half) = (Vector3.Transform((min + max) / 2, toWorld), (max - min) / 2);
        var reach = (Vector3.Abs(new(toWorld.M11, toWorld.M12, toWorld.M13)) * half.X)
            + (Vector3.Abs(new(toWorld.M21, toWorld.M22, toWorld.M23)) * half.Y)
            + (Vector3.Abs(new(toWorld.M31, toWorld.M32, toWorld.M33)) * half.Z);
        return (centre - reach, centre + reach);
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => WorldColliders.Add(this);

    /// <inheritdoc/>
    protected override void OnDisabled() => WorldColliders.Remove(this);
}
