using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>A picture in the world. A <see cref="SpriteCollider"/> on its object follows what the picture shows.</summary>
public class SpriteObject : ObjectWrapper
{
    private readonly WorldSprite renderer;

    public SpriteObject() : this(new SceneObject("Sprite"))
    {
    }

    public SpriteObject(SceneObject obj) : base(obj) => renderer = obj.GetOrAdd<WorldSprite>();

    public SpriteObject(string path) : this(CopyTemplate(path))
    {
    }

    public void SetImageSource(string path) => SetImageSource(AssetManager.Load<Sprite>(path));

    public void SetImageSource(Sprite? sprite)
    {
        renderer.Sprite = sprite;
        obj.Get<SpriteCollider>()?.SetSprite(sprite);
    }

    [Vocabulary]
    public Sprite? GetImageSource() => renderer.Sprite;

    [Vocabulary]
    public Texture? GetTexture() => renderer.Sprite?.Texture;

    public void SetColor(Colour color) => renderer.Colour = color;

    public void SetAlpha(float alpha) => renderer.Colour = renderer.Colour.WithAlpha(alpha);

    public float GetAlpha() => renderer.Colour.A;

    [Vocabulary]
    public void SetMaterial(Material material) => renderer.Material = material;

    public Material GetMaterial() => renderer.Material;

    /// <summary>Sets the layer of this picture only.</summary>
    [Vocabulary]
    public new void SetSortingLayer(string layer) => renderer.SortingLayer = layer;

    /// <summary>Sets the order of this picture only.</summary>
    public new void SetOrderInLayer(int order) => renderer.OrderInLayer = order;

    /// <summary>The box around the picture's outline and the object's origin, in local coordinates.</summary>
    [Vocabulary]
    public new (Vector3 Min, Vector3 Max) GetBounds() => renderer.Sprite?.Outline.Bounds is var (min, max)
        ? (Vector3.Min(min, Vector3.Zero), Vector3.Max(max, Vector3.Zero))
        : default;
}
