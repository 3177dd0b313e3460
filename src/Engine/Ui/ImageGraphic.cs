using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>How an image fills its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretched.</summary>
    Plain,

    /// <summary>Stretched between edges that keep their size.</summary>
    Sliced,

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
    /// <summary>The picture.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>How the picture fills the rectangle.</summary>
    public ImageKind Kind { get; set; }

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>The shown part of a filled image, 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>From where a filled image fills.</summary>
    public FillFrom FillFrom { get; set; }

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
    protected internal override void Fill(List<UiVertex> vertices) => throw new NotImplementedException();
}
