using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>Where a ray meets a collider; the normal points back to where the ray came from.</summary>
public readonly record struct RayHit(WorldCollider Collider, Vector3 Point, Vector3 Normal, float Distance);
