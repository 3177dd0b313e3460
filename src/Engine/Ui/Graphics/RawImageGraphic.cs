using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Shows a texture, or a window of it.</summary>
public sealed class RawImageGraphic : Graphic
{
    private Texture? _texture;
    private Rectangle _window = new(0, 0, 1, 1);

    /// <summary>The picture; null for a plain rectangle.</summary>
    public Texture? Texture
    {
        get => _texture;
        set => Change(ref _texture, value);
    }

    /// <summary>The shown part in texture coordinates, 0 to 1 from the lower left.</summary>
    public Rectangle Window
    {
        get => _window;
        set => Change(ref _window, value);
    }

    /// <inheritdoc/>
    public override Texture MainTexture => _texture ?? Texture.White;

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
    protected internal override void Fill(List<UiVertex> vertices) => vertices.AddQuad(
        Rect.Rect,
        new(_window.X, 1 - _window.Y - _window.Height, _window.X + _window.Width, 1 - _window.Y),
        new(Colour));
}
