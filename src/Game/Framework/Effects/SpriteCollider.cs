using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Gives the mesh collider of its object the shape of what a sprite shows. A <see cref="SpriteObject"/> keeps it up to date.</summary>
public sealed class SpriteCollider : Component
{
    /// <summary>The sprite to begin with; without one, the sprite that the object shows.</summary>
    public Sprite? sprite;

    /// <summary>Takes the sprite's shape; with null, touches pass through.</summary>
    public void SetSprite(Sprite? sprite)
    {
        this.sprite = sprite;
        Object.GetOrAdd<MeshCollider>().Mesh = sprite?.Outline;
    }

    protected override void OnCreated() => SetSprite(sprite ?? Get<WorldSprite>()?.Sprite);
}
