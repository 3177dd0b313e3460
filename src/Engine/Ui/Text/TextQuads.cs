using System.Numerics;
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Typesetting;

namespace Quorvel.Engine.Ui;

/// <summary>
/// Turns a set text into quads: one a letter, which mesh effects may change, and afterwards the outlines and the shadow
/// under all letters, which follow them wherever the effects put them.
/// </summary>
internal sealed class TextQuads
{
    // Larger letters are painted at this size and stretched: they would fill the page.
    private const float LargestPixels = 240;
    private const int Corners = 6;

    private readonly List<Painted> _letters = [];
    private readonly List<Under> _layers = [];
    private readonly List<UiVertex> _under = [];

    /// <summary>One that has done its work does the next text's, so that a text that changes costs no memory.</summary>
    private static TextQuads? _spare;

    /// <summary>Adds a quad for each visible letter. What it returns adds the layers, once the effects have been at work.</summary>
    public static TextQuads Fill(List<UiVertex> vertices, TextGraphic text, TextLayout layout, float pixelsPerUnit)
    {
        var quads = _spare ?? new();
        _spare = null;
        quads.AddLetters(vertices, text, layout, pixelsPerUnit);
        return quads;
    }

    /// <summary>Where a line begins in the text's rectangle.</summary>
    public static float LeftOf(TextGraphic text, TextLayout layout, in TextLayout.Line line) =>
        text.Rect.Rect.X + (Part(text.Align) * (text.Rect.Size.X - (text.Align == TextAlign.Paragraph && layout.IsWrapped ? layout.Size.X : line.Width)));

    /// <summary>Where the first line begins in the text's rectangle.</summary>
    public static float TopOf(TextGraphic text, TextLayout layout) =>
        text.Rect.Rect.Max.Y - (Part(text.VerticalAlign) * (text.Rect.Size.Y - layout.Size.Y));

    public static void Reset() => _spare = null;

    /// <summary>Puts the layers under the letters, and ends the work on this text.</summary>
    public void AddLayers(List<UiVertex> vertices)
    {
        _spare = this;
        // Effects that add copies leave the letters themselves at the end.
        var first = vertices.Count - (_letters.Count * Corners);
        if (_layers.Count == 0 || first < 0)
        {
            return;
        }

        _under.Clear();
        for (var layer = 0; layer < _layers.Count; layer++)
        {
            for (var i = 0; i < _letters.Count; i++)
            {
                AddLayer(CollectionsMarshal.AsSpan(vertices).Slice(first + (i * Corners), Corners), _letters[i], layer);
            }
        }

        vertices.InsertRange(0, _under);
    }

    private void AddLetters(List<UiVertex> vertices, TextGraphic text, TextLayout layout, float pixelsPerUnit)
    {
        FindLayers(text);
        if (!Paint(text, layout, pixelsPerUnit))
        {
            // All letters of a text lie on one page, so a text that meets the end of a page begins the next one.
            GlyphAtlas.TurnPage();
            Paint(text, layout, pixelsPerUnit);
        }

        var own = new Colour32(text.Gradient is { Length: > 1 } ? Colour.White.WithAlpha(text.Colour.A) : text.Colour);
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(_letters))
        {
            var image = letter.Image;
            vertices.AddQuad(
                new((letter.Pen.X + image.Left) * letter.Unit, (letter.Pen.Y - image.Top - image.Height) * letter.Unit,
                    image.Width * letter.Unit, image.Height * letter.Unit),
                image.Uv,
                letter.Colour is { } colour ? colour with { A = (byte)(colour.A * own.A / 255) } : own);
        }
    }

    private void FindLayers(TextGraphic text)
    {
        _layers.Clear();
        var (size, outline) = (text.Size, Math.Max(text.OutlineWidth, text.RimWidth));
        if (text.ShadowBlur > 0 || text.ShadowOffset != Vector2.Zero)
        {
            _layers.Add(new(new(outline / size, text.ShadowBlur / size, 0), new(text.Shadow), text.ShadowOffset / size));
        }

        if (text.RimWidth > text.OutlineWidth)
        {
            _layers.Add(new(new(text.RimWidth / size, 0, 0), new(text.Rim), Vector2.Zero));
        }

        if (text.OutlineWidth > 0)
        {
            _layers.Add(new(new(text.OutlineWidth / size, 0, 0), new(text.Outline), Vector2.Zero));
        }
    }

    /// <summary>Finds or paints every letter with its layers; false when the page is full.</summary>
    private bool Paint(TextGraphic text, TextLayout layout, float pixelsPerUnit)
    {
        _letters.Clear();
        var page = GlyphAtlas.Page;
        var fill = new GlyphLook(0, 0, Gradients.NumberOf(text.Gradient));
        var top = TopOf(text, layout);
        foreach (ref readonly var line in layout.Lines)
        {
            var left = LeftOf(text, layout, line);
            foreach (ref readonly var letter in layout.Letters[line.First..line.End])
            {
                var pixels = letter.Size * pixelsPerUnit;
                var unit = 1 / pixelsPerUnit;
                if (pixels > LargestPixels)
                {
                    unit *= pixels / LargestPixels;
                    pixels = LargestPixels;
                }

                var x = Split((left + letter.X) / unit, pixels, out var shift);
                var key = new GlyphKey(letter.Glyph.Face, letter.Glyph.Number, pixels, shift, letter.Bold, fill);
                if (!page.TryGet(key, out var image))
                {
                    return false;
                }

                if (image.IsEmpty)
                {
                    continue;
                }

                for (var layer = 0; layer < _layers.Count; layer++)
                {
                    if (!page.TryGet(key with { Look = _layers[layer].Look }, out _))
                    {
                        return false;
                    }
                }

                _letters.Add(new(key, image, new(x, MathF.Round((top - line.BaseLine) / unit)), unit, letter.Colour));
            }
        }

        return true;
    }

    private void AddLayer(ReadOnlySpan<UiVertex> quad, in Painted letter, int index)
    {
        var layer = _layers[index];
        GlyphAtlas.Page.TryGet(letter.Key with { Look = layer.Look }, out var image);
        var shift = layer.Offset * letter.Key.Pixels;
        var size = new Vector2(letter.Image.Width, letter.Image.Height);
        var from = new Vector2(image.Left - letter.Image.Left + shift.X, image.Top - letter.Image.Top - shift.Y) / size;
        var to = from + (new Vector2(image.Width, image.Height) / size);

        // The letter's own corners, wherever effects put them, span the plane of its layers.
        var (topLeft, right, down) = (quad[0].Position, quad[1].Position - quad[0].Position, quad[4].Position - quad[0].Position);
        _under.AddQuad(
            Corner(from.X, from.Y, image.Uv.X, image.Uv.Y, quad[0]),
            Corner(to.X, from.Y, image.Uv.Z, image.Uv.Y, quad[1]),
            Corner(to.X, to.Y, image.Uv.Z, image.Uv.W, quad[2]),
            Corner(from.X, to.Y, image.Uv.X, image.Uv.W, quad[4]));

        UiVertex Corner(float x, float y, float u, float v, in UiVertex of) => UiVertex.Plain with
        {
            Position = topLeft + (right * x) + (down * y),
            Uv = new(u, v),
            Colour = layer.Colour with { A = (byte)(layer.Colour.A * of.Colour.A / 255) },
        };
    }

    /// <summary>The whole pixel for a letter; the rest is painted into small ones, or their distances would look uneven.</summary>
    private static float Split(float x, float pixels, out float shift)
    {
        var steps = pixels < 24 ? 4 : pixels < 48 ? 2 : 1;
        var rounded = MathF.Round(x * steps) / steps;
        var whole = MathF.Floor(rounded);
        shift = rounded - whole;
        return whole;
    }

    private static float Part(TextAlign align) => align == TextAlign.Paragraph ? 0.5f : (int)align / 2f;

    private readonly record struct Painted(GlyphKey Key, GlyphImage Image, Vector2 Pen, float Unit, Colour32? Colour);

    private readonly record struct Under(GlyphLook Look, Colour32 Colour, Vector2 Offset);
}
