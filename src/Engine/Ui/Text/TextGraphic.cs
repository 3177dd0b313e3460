using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Typesetting;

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

    /// <summary>In the middle. The lines of a text that is wrapped stand there as a block, each beginning at its left edge, so that they read easily.</summary>
    Paragraph,
}

/// <summary>Shows a text: wrapped, aligned, one quad a glyph.</summary>
public sealed partial class TextGraphic : Graphic
{
    private const float LeastForPhrases = 0.8f;

    private string _text = "";
    private FontAsset? _font;
    private float _size = 32;
    private TextAlign _align;
    private TextAlign _verticalAlign;
    private float _spacing;
    private float _lineSpacing = 1;
    private bool _wrap = true;
    private bool _tags;
    private bool _bestFit;
    private float _minSize = 16;
    private Colour[]? _gradient;
    private Colour _outline = Colour.Black;
    private float _outlineWidth;
    private Colour _rim = Colour.White;
    private float _rimWidth;
    private Colour _shadow = new(0, 0, 0, 0.5f);
    private float _shadowBlur;
    private Vector2 _shadowOffset;
    [NotCopied] private TextSharpness _sharpness;
    [NotCopied] private Texture _glyphs = Texture.White;
    [NotCopied] private TextQuads? _quads;
    [NotCopied] private int? _page;

    /// <summary>The text, shown as it stands unless <see cref="Tags"/> are read.</summary>
    public string Text
    {
        get => _text;
        set => Change(ref _text, value ?? "");
    }

    /// <summary>The font; null takes the standard one.</summary>
    public FontAsset? Font
    {
        get => _font;
        set => Change(ref _font, value);
    }

    /// <summary>Height of the letters in canvas units.</summary>
    public float Size
    {
        get => _size;
        set => Change(ref _size, Math.Max(value, 1));
    }

    /// <summary>Place from left to right.</summary>
    public TextAlign Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    /// <summary>Place from top to bottom.</summary>
    public TextAlign VerticalAlign
    {
        get => _verticalAlign;
        set => Change(ref _verticalAlign, value);
    }

    /// <summary>Room added between letters, in canvas units.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Distance of lines, 1 as the font says.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Change(ref _lineSpacing, value);
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap
    {
        get => _wrap;
        set => Change(ref _wrap, value);
    }

    /// <summary>
    /// Reads <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;b&gt;</c> and <c>&lt;size=N&gt;</c> in the text. Only for texts without a word
    /// that somebody typed: a tag in a player's name could cover the screen.
    /// </summary>
    public bool Tags
    {
        get => _tags;
        set => Change(ref _tags, value);
    }

    /// <summary>Takes the largest size from <see cref="MinSize"/> up to <see cref="Size"/> that fits the rectangle, or one a little smaller that keeps phrases whole.</summary>
    public bool BestFit
    {
        get => _bestFit;
        set => Change(ref _bestFit, value);
    }

    /// <summary>The smallest size for <see cref="BestFit"/>.</summary>
    public float MinSize
    {
        get => _minSize;
        set => Change(ref _minSize, value);
    }

    /// <summary>Colours from the head to the foot of the letters, at even distances, in place of the text's own.</summary>
    public Colour[]? Gradient
    {
        get => _gradient;
        set => Change(ref _gradient, value);
    }

    /// <summary>Colour of the outline under the letters.</summary>
    public Colour Outline
    {
        get => _outline;
        set => Change(ref _outline, value);
    }

    /// <summary>
    /// Width of the outline's stroke in canvas units, half of it outside the letters; 0 for none. Like everything here it
    /// shrinks with letters that are smaller than <see cref="Size"/>.
    /// </summary>
    public float OutlineWidth
    {
        get => _outlineWidth;
        set => Change(ref _outlineWidth, value);
    }

    /// <summary>Colour of a second outline, under the first.</summary>
    public Colour Rim
    {
        get => _rim;
        set => Change(ref _rim, value);
    }

    /// <summary>Width of the second outline, counted as the first; it shows where it is wider.</summary>
    public float RimWidth
    {
        get => _rimWidth;
        set => Change(ref _rimWidth, value);
    }

    /// <summary>Colour of the shadow.</summary>
    public Colour Shadow
    {
        get => _shadow;
        set => Change(ref _shadow, value);
    }

    /// <summary>How far the shadow is blurred, in canvas units.</summary>
    public float ShadowBlur
    {
        get => _shadowBlur;
        set => Change(ref _shadowBlur, value);
    }

    /// <summary>Where the shadow falls, in canvas units. Without blur and offset there is none.</summary>
    public Vector2 ShadowOffset
    {
        get => _shadowOffset;
        set => Change(ref _shadowOffset, value);
    }

    /// <inheritdoc/>
    public override Texture MainTexture => _glyphs;

    internal override float Slack => _size;

    private TextStyle Style => new((_font ?? FontAsset.Standard).Face, _spacing / _size, _lineSpacing, _tags);

    /// <summary>The size that the text takes at a given width, 0 for unlimited.</summary>
    public Vector2 Measure(float width = 0)
    {
        TextLayout.Shared.Set(_text, Style, _size, width, float.PositiveInfinity);
        return TextLayout.Shared.Size;
    }

    /// <inheritdoc/>
    protected internal override void Fill(List<UiVertex> vertices)
    {
        _quads = TextQuads.Fill(vertices, this, Arrange(), _sharpness.PixelsPerUnit);
        _glyphs = GlyphAtlas.Page.Texture;
        _page = GlyphAtlas.PageNumber;
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_page == GlyphAtlas.PageNumber)
        {
            _glyphs = GlyphAtlas.Page.Texture;
        }
        else
        {
            SetVerticesDirty();
        }
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A text may lie hidden for the rest of the game, and would keep a whole page of letters for its few.
        _glyphs = Texture.White;
    }

    private protected override void Complete(List<UiVertex> vertices)
    {
        _quads!.AddLayers(vertices);
        _quads = null;
    }

    internal override void NoteScale(UiCanvas canvas, in Matrix4x4 toWorld)
    {
        if (_sharpness.Note(canvas, toWorld))
        {
            TextsAtWork.Add(this);
        }

        if (_sharpness.Outgrow())
        {
            SetVerticesDirty();
        }
    }

    internal override void SnapToPixels(UiCanvas canvas, ref Matrix4x4 toWorld) => _sharpness.Snap(canvas, ref toWorld);

    /// <summary>Paints the letters anew when they came to rest at another scale; false while they still change.</summary>
    internal bool Sharpen()
    {
        if (!_sharpness.IsAtRest)
        {
            return false;
        }

        if (_sharpness.Settle())
        {
            SetVerticesDirty();
        }

        return true;
    }

    /// <summary>The text as it is set in its rectangle; holds until the next text is set.</summary>
    internal TextLayout Arrange()
    {
        var (layout, style, room) = (TextLayout.Shared, Style, Rect.Rect.Size);
        Set(_size);
        if (!_bestFit || (Fits() && !layout.TearsPhrase))
        {
            return layout;
        }

        // Whole sizes are enough to fit, and keep the number of painted glyphs small.
        var least = (int)MathF.Ceiling(Math.Min(_minSize, _size));
        var (low, high) = (least, (int)MathF.Ceiling(_size));
        while (low < high)
        {
            var size = (low + high + 1) / 2;
            Set(size);
            (low, high) = Fits() ? (size, high) : (low, size - 1);
        }

        // Letters that are a little smaller are better than a torn phrase.
        var largest = Math.Min(low, _size);
        Set(largest);
        for (var size = low - 1; layout.TearsPhrase && size >= Math.Max(least, largest * LeastForPhrases); size--)
        {
            Set(size);
        }

        if (layout.TearsPhrase)
        {
            Set(largest);
        }

        return layout;

        void Set(float size) => layout.Set(_text, style, size, _wrap ? room.X : 0, room.Y);

        bool Fits() => layout.Size.X <= room.X + 0.01f && layout.Size.Y <= room.Y + 0.01f;
    }
}
