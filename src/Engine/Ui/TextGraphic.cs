using System.Numerics;

namespace Quorvel.Engine.Ui;

/// <summary>Places a text along one axis of its rectangle.</summary>
public enum TextAlign
{
    /// <summary>Left or top.</summary>
    Start,

    /// <summary>In the middle.</summary>
    Middle,

    /// <summary>Right or bottom.</summary>
    End,
}

/// <summary>Shows a text: wrapped, aligned, with colour tags, one quad a glyph.</summary>
public sealed class TextGraphic : Graphic
{
    /// <summary>The text; <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;b&gt;</c> and <c>&lt;size=N&gt;</c> are understood.</summary>
    public string Text { get; set; } = "";

    /// <summary>The font; null takes the standard one.</summary>
    public FontAsset? Font { get; set; }

    /// <summary>Height of the letters in canvas units.</summary>
    public float Size { get; set; } = 32;

    /// <summary>Place from left to right.</summary>
    public TextAlign Align { get; set; }

    /// <summary>Place from top to bottom.</summary>
    public TextAlign VerticalAlign { get; set; }

    /// <summary>Distance of lines, 1 as the font says.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get; set; } = true;

    /// <summary>Takes the largest size from <see cref="MinSize"/> up to <see cref="Size"/> that fits the rectangle.</summary>
    public bool BestFit { get; set; }

    /// <summary>The smallest size for <see cref="BestFit"/>.</summary>
    public float MinSize { get; set; } = 16;

    /// <summary>The size that the text takes at a given width, 0 for unlimited.</summary>
    public Vector2 Measure(float width = 0) => throw new NotImplementedException(width.ToString());

    /// <inheritdoc/>
    protected internal override void Fill(List<UiVertex> vertices) => throw new NotImplementedException();
}
