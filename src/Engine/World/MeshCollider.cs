using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>The exact shape of a mesh, from both sides.</summary>
public sealed class MeshCollider : WorldCollider
{
    /// <summary>The shape; null lets everything pass.</summary>
    public Mesh? Mesh { get; set; }

    /// <inheritdoc/>
    public override (Vector3 Min, Vector3 Max) Bounds => Mesh?.Bounds is var (min, max) ? Enclose(min, max) : default;

    private protected override (float Distance, Vector3 Normal)? HitLocal(in Ray ray) => MeshHit.Nearest(Mesh, ray);
}
