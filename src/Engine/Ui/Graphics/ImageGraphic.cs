using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>How an image fills its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretched.</summary>
    Plain,

    /// <summary>Stretched between edges that keep their size.</summary>
    Sliced,

    /// <summary>Repeated between edges that keep their size, for patterns.</summary>
    Repeated,

    /// <summary>Shown in part, for gauges.</summary>
    Filled,
}

/// <summary>From where a filled image fills.</summary>
public enum FillFrom
{
    /// <summary>Left to right.</summary>
    Left,

    /// <summary>Right to left.</summary>
    Right,

    /// <summary>Upward.</summary>
    Bottom,

    /// <summary>Downward.</summary>
    Top,

    /// <summary>Clockwise from the top.</summary>
    Clockwise,

    /// <summary>Counterclockwise from the top.</summary>
    Counterclockwise,
}

/// <summary>Shows a sprite; without one a plain rectangle.</summary>
public sealed class ImageGraphic : Graphic
{
    private Sprite? _sprite;
    private ImageKind _kind;
    private bool _keepAspect;
    private bool _cover;
    private float _fillAmount = 1;
    private FillFrom _fillFrom;
    [NotCopied] private Sprite? _replacement;

    /// <summary>The picture.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    /// <summary>How the picture fills the rectangle.</summary>
    public ImageKind Kind
    {
        get => _kind;
        set => Change(ref _kind, value);
    }

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    public bool KeepAspect
    {
        get => _keepAspect;
        set => Change(ref _keepAspect, value);
    }

    /// <summary>Keeps the picture's proportions and covers the rectangle; what is too much reaches beyond it, as for backgrounds.</summary>
    public bool Cover
    {
        get => _cover;
        set => Change(ref _cover, value);
    }

    /// <summary>The shown part of a filled image, 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => Change(ref _fillAmount, Math.Clamp(value, 0, 1));
    }

    /// <summary>From where a filled image fills.</summary>
    public FillFrom FillFrom
    {
        get => _fillFrom;
        set => Change(ref _fillFrom, value);
    }

    /// <inheritdoc/>
    public override Texture MainTexture => ShownSprite?.Texture ?? Texture.White;

    /// <summary>Shown in place of the sprite while a control is pressed or off.</summary>
    internal Sprite? Replacement
    {
        set => Change(ref _replacement, value);
    }

    internal Sprite? ShownSprite => _replacement ?? _sprite;

    /// <summary>How the picture is cut when it is drawn in nine parts.</summary>
    internal SliceGrid? Slices => IsSliced ? SliceGrid.Of(PictureRect, ShownSprite!, EdgeScale) : null;

    /// <summary>The area that the picture covers, with what it draws beyond the rectangle.</summary>
    internal Rectangle PictureRect
    {
        get
        {
            var rect = Rect.Rect;
            if (ShownSprite is not { } sprite)
            {
                return rect;
            }

            var scale = rect.Size / sprite.Size;
            if (_keepAspect || _cover)
            {
                scale = new(_cover ? Math.Max(scale.X, scale.Y) : Math.Min(scale.X, scale.Y));
                var size = sprite.Size * scale;
                rect = new(rect.Min + ((rect.Size - size) * Rect.Pivot), size);
            }

            var bleed = sprite.Bleed * (IsSliced ? new Vector4(EdgeScale) : new Vector4(scale, scale.X, scale.Y));
            return new(rect.X - bleed.X, rect.Y - bleed.W, rect.Width + bleed.X + bleed.Z, rect.Height + bleed.Y + bleed.W);
        }
    }

    private bool IsSliced => _kind is ImageKind.Sliced or ImageKind.Repeated && ShownSprite is { } sprite && sprite.Border != Vector4.Zero;

    /// <summary>
    /// The scale of a sliced picture's edges: one, or that of the direction in which it has none, so that the ends of a low
    /// button keep their shape.
    /// </summary>
    private float EdgeScale => ShownSprite switch
    {
        { Border: { Y: 0, W: 0 } } sprite => Rect.Size.Y / sprite.Size.Y,
        { Border: { X: 0, Z: 0 } } sprite => Rect.Size.X / sprite.Size.X,
        _ => 1,
    };

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (Sprite is { } sprite)
        {
            Rect.AnchorMax = Rect.AnchorMin;
            Rect.SizeDelta = sprite.Size;
        }
    }

    /// <inheritdoc/>
    protected internal override void Fill(List<UiVertex> vertices)
    {
        var colour = new Colour32(Colour);
        var uv = ShownSprite?.Uv ?? new(0, 0, 1, 1);
        switch (_kind)
        {
            case ImageKind.Sliced when Slices is { } slices:
                ImageShapes.AddSliced(vertices, slices, colour);
                break;
            case ImageKind.Repeated when Slices is { } slices:
                var middle = ShownSprite!.FullSize - new Vector2(ShownSprite.Border.X + ShownSprite.Border.Z, ShownSprite.Border.Y + ShownSprite.Border.W);
                ImageShapes.AddSliced(vertices, slices, colour, middle);
                break;
            case ImageKind.Filled:
                ImageShapes.AddFilled(vertices, PictureRect, uv, colour, _fillFrom, _fillAmount);
                break;
            default:
                vertices.AddQuad(PictureRect, uv, colour);
                break;
        }
    }
}
