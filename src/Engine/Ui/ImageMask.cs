using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Hides what lies below its object and outside the shape of its image.</summary>
public sealed class ImageMask : UiClip
{
    /// <summary>Also draws the image itself.</summary>
    public bool ShowImage
    {
        get;
        set
        {
            field = value;
            UiCanvases.NoteOrder(Transform);
        }
    } = true;

    private protected override (Texture Picture, Vector4 Uv)? Shape =>
        Get<ImageGraphic>() is { IsRunning: true, ShownSprite: { } sprite } ? (sprite.Texture, sprite.Uv) : null;

    private protected override Rectangle Window =>
        Get<ImageGraphic>() is { IsRunning: true } image ? image.PictureRect : base.Window;
}
