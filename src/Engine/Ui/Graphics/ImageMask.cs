using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Hides what lies below its object and outside the shape of its image.</summary>
public sealed class ImageMask : UiClip
{
    [NotCopied] private SlicedShape? _sliced;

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
        Get<ImageGraphic>() is not { IsRunning: true, ShownSprite: { } sprite } image ? null
        : image.Slices is { } slices ? ((_sliced ??= new()).Of(sprite, slices), new(0, 0, 1, 1))
        : (sprite.Texture, sprite.Uv);

    private protected override Rectangle Window =>
        Get<ImageGraphic>() is { IsRunning: true } image ? image.PictureRect : base.Window;
}
