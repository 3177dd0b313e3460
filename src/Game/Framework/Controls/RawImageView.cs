/*
 * Puts a texture on the inherited img graphic; the setters write straight through to it and this
 * class keeps nothing itself, so GetTexture reads back what the graphic holds.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Shows a texture, or a part of it.</summary>
public class RawImageView : GraphicView<RawImageGraphic>
{
    public RawImageView() : this(new SceneObject("RawImageView", rect: true))
    {
    }

    public RawImageView(SceneObject obj) : base(obj)
    {
    }

    public RawImageView(string path) : this(Inflate(path))
    {
    }

    public virtual void SetImageSource(string path) => SetTexture(AssetManager.Load<Texture>(path));

    public void SetTexture(Texture? texture) => img.Texture = texture;

    public Texture? GetTexture() => img.Texture;

    /// <summary>The shown part in texture coordinates, 0 to 1.</summary>
    public void SetUv(float x, float y, float w, float h) => SetUv(new Rectangle(x, y, w, h));

    /// <summary>
    /// Counts in fractions of the texture, so (0.5, 0, 0.5, 1) shows its right half at any texture
    /// size.
    /// </summary>
    public void SetUv(Rectangle uv) => img.Window = uv;

    [Vocabulary]
    public void SetNativeSize() => img.SetNativeSize();
}
