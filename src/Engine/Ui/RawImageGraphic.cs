using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Shows a texture, or a window of it.</summary>
public sealed class RawImageGraphic : Graphic
{
    /// <summary>The picture; null for a plain rectangle.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The shown part in texture coordinates, 0 to 1 from the lower left.</summary>
    public Rectangle Window { get; set; } = new(0, 0, 1, 1);

    /// <summary>Gives the rectangle the texture's own size.</summary>
    public void SetNativeSize()
    {
        if (Texture is { } texture)
        {
            Rect.AnchorMax = Rect.AnchorMin;
            Rect.SizeDelta = new(texture.Width * Window.Width, texture.Height * Window.Height);
        }
    }

    /// <inheritdoc/>
    protected internal override void Fill(List<UiVertex> vertices) => throw new NotImplementedException();
}
