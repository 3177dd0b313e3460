using Quorvel.Engine.Ui;
using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>The letters of one font file. Measures are parts of the letters' size.</summary>
internal sealed class FontFace
{
    private const int Reference = 1000;

    private static readonly Lazy<FontFace> RareKanji = new(() => Read("rare kanji", EmbeddedFiles.Read("RareKanji.otf"), null)!);

    private readonly SKFont _regular;
    private readonly SKFont _bold;
    private readonly FontAsset? _next;
    private readonly Dictionary<int, Glyph> _glyphs = [];
    private readonly Dictionary<(ushort Glyph, bool Bold), GlyphOutline> _outlines = [];

    private FontFace(SKTypeface typeface, FontAsset? next)
    {
        _regular = FontOf(typeface, bold: false);
        _bold = FontOf(typeface, bold: true);
        _next = next;
        var metrics = _regular.Metrics;
        Middle = metrics.CapHeight / 2 / Reference;
        LineHeight = Math.Max(TextLayout.LetterBox, (metrics.Descent - metrics.Ascent) / Reference);
    }

    /// <summary>How far the middle of the letters lies above the base line.</summary>
    public float Middle { get; }

    /// <summary>From one base line to the next.</summary>
    public float LineHeight { get; }

    /// <summary>Reads a font file; null, with a line in the log, when it is damaged.</summary>
    public static FontFace? Read(string name, ReadOnlyMemory<byte> file, FontAsset? next)
    {
        using var data = SKData.CreateCopy(file.Span);
        if (SKTypeface.FromData(data) is { } typeface)
        {
            return new(typeface, next);
        }

        GameLog.Error($"The font {name} cannot be read.");
        return null;
    }

    /// <summary>The glyph of a character, from another font when this one lacks it.</summary>
    public Glyph Find(int character)
    {
        if (!_glyphs.TryGetValue(character, out var glyph))
        {
            glyph = FindInChain(character) ?? FontAsset.Standard.Face.OwnGlyph(character)
                ?? RareKanji.Value.OwnGlyph(character) ?? FontAsset.Standard.Face.GlyphAt(0);
            _glyphs.Add(character, glyph);
        }

        return glyph;
    }

    public GlyphOutline OutlineOf(ushort glyph, bool bold)
    {
        if (!_outlines.TryGetValue((glyph, bold), out var outline))
        {
            _outlines.Add((glyph, bold), outline = new((bold ? _bold : _regular).GetGlyphPath(glyph) ?? new(), Reference));
        }

        return outline;
    }

    private Glyph? FindInChain(int character) => OwnGlyph(character) ?? _next?.Face.FindInChain(character);

    private Glyph? OwnGlyph(int character) => _regular.GetGlyph(character) is var glyph and not 0 ? GlyphAt(glyph) : null;

    private Glyph GlyphAt(ushort glyph) => new(this, glyph, _regular.GetGlyphWidths([glyph])[0] / Reference);

    private static SKFont FontOf(SKTypeface typeface, bool bold) => new(typeface, Reference)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        LinearMetrics = true,
        Subpixel = true,
        Embolden = bold,
    };
}

/// <summary>A glyph with the font that holds it and the way to the next one, in parts of the size.</summary>
internal readonly record struct Glyph(FontFace Face, ushort Number, float Advance);
