using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>One thread's tools for painting glyphs into their cells of a page.</summary>
internal sealed class GlyphBrush(SKBitmap page) : IDisposable
{
    private readonly SKCanvas _canvas = new(page);
    private readonly SKPaint _paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    private readonly SKPath _outline = new();

    public void Paint(in GlyphOrder order)
    {
        var (look, pixels) = (order.Key.Look, order.Key.Pixels);
        using var blur = look.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, look.Blur * pixels / 2) : null;
        using var shader = look.Gradient > 0 ? Gradients.ShaderOf(look.Gradient, pixels) : null;
        (_paint.Style, _paint.StrokeWidth) = (look.Stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, look.Stroke * pixels);
        (_paint.MaskFilter, _paint.Shader) = (blur, shader);
        order.Outline.CopyTo(_outline, pixels);

        _canvas.Save();
        _canvas.ClipRect(order.Cell);
        _canvas.Translate(order.Pen.X + order.Key.Shift, order.Pen.Y);
        _canvas.DrawPath(_outline, _paint);
        _canvas.Restore();
    }

    public void Dispose()
    {
        _outline.Dispose();
        _paint.Dispose();
        _canvas.Dispose();
    }
}

/// <summary>A glyph with a cell that no other has, and its pen at a pixel of the page.</summary>
internal readonly record struct GlyphOrder(GlyphKey Key, GlyphOutline Outline, SKPointI Pen, SKRectI Cell);
