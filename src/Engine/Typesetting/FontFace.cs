using Quorvel.Engine.Ui;
using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>The letters of one font file. Measures are parts of the letters' size.</summary>
internal sealed class FontFace
{
    private const int Reference = 1000;

    private static readonly Lazy<FontFace> RareKanji = new(() => Read("rare kanji", FontFiles.Read("RareKanji.otf"), null)!);

    private readonly SKTypeface _typeface;
    private readonly SKFont _measure;
    private readonly FontAsset? _next;
    private readonly Dictionary<int, Glyph> _glyphs = [];

    private FontFace(SKTypeface typeface, FontAsset? next)
    {
        (_typeface, _next) = (typeface, next);
        _measure = FontAt(Reference, false);
        var metrics = _measure.Metrics;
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

    /// <summary>The outline of a glyph at a size in pixels, y downward from the base line.</summary>
    public SKPath OutlineOf(ushort glyph, float pixels, bool bold)
    {
        using var font = FontAt(pixels, bold);
        return font.GetGlyphPath(glyph) ?? new SKPath();
    }

    private Glyph? FindInChain(int character) => OwnGlyph(character) ?? _next?.Face.FindInChain(character);

    private Glyph? OwnGlyph(int character) => _measure.GetGlyph(character) is var glyph and not 0 ? GlyphAt(glyph) : null;

    private Glyph GlyphAt(ushort glyph) => new(this, glyph, _measure.GetGlyphWidths([glyph])[0] / Reference);

    private SKFont FontAt(float pixels, bool bold) => new(_typeface, pixels)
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
