using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>What can be seen of the sprite on the same object.</summary>
public sealed class OutlineCollider : WorldCollider
{
    /// <inheritdoc/>
    public override (Vector3 Min, Vector3 Max) Bounds =>
        Get<WorldSprite>()?.Sprite?.Outline.Bounds is var (min, max) ? Enclose(min, max) : default;

    private protected override (float Distance, Vector3 Normal)? HitLocal(in Ray ray) =>
        MeshHit.Nearest(Get<WorldSprite>()?.Sprite?.Outline, ray);
}
