using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>
/// The pixels of a glyph page. Glyphs are painted only when the pixels are asked for, then all new ones side by side on several
/// cores, or aside while a list moves: a row of names that scrolls in brings a hundred.
/// </summary>
internal sealed class GlyphTexture : Texture
{
    private readonly List<Order> _orders = [];
    private readonly Queue<Task<Order[]>> _aside = [];

    // Outside the collector's heap, so that only the painted rows take memory and a full page can go at once.
    private SKBitmap? _pixels;
    private int _begun;

    public GlyphTexture(int side) : base("glyphs", side, side, []) => HasMipmaps = false;

    public override Span<byte> Pixels
    {
        get
        {
            _pixels ??= new(Assets.PictureDecoder.Format(Width, Height), SKBitmapAllocFlags.ZeroPixels);
            Parallel.For(_begun, _orders.Count, index => Paint(_orders[index]));
            _begun = _orders.Count;
            return _pixels.GetPixelSpan();
        }
    }

    /// <summary>Gives a glyph a cell that no other has, with its pen at a pixel of the page.</summary>
    public void Add(in GlyphKey key, GlyphOutline outline, SKPointI pen, SKRectI cell)
    {
        _orders.Add(new(key, outline, pen, cell));
        Touch(cell);
    }

    /// <summary>Takes in the glyphs that were painted aside, and in haste has the new ones painted there; their cells stay empty meanwhile.</summary>
    public void PaintAside(bool inHaste)
    {
        while (_aside.TryPeek(out var oldest) && (oldest.IsCompleted || !inHaste))
        {
            Array.ForEach(_aside.Dequeue().Result, order => Touch(order.Cell));
        }

        if (inHaste && _pixels is not null && _begun < _orders.Count)
        {
            _aside.Enqueue(PaintLater(CollectionsMarshal.AsSpan(_orders)[_begun..].ToArray()));
            _begun = _orders.Count;
        }
    }

    /// <summary>Should a text still show the page after all, its glyphs are painted again.</summary>
    public override void Release()
    {
        PaintAside(inHaste: false);
        _pixels?.Dispose();
        (_pixels, _begun) = (null, 0);
    }

    private void Touch(SKRectI cell) => Touch(new Rectangle(cell.Left, cell.Top, cell.Width, cell.Height));

    private Task<Order[]> PaintLater(Order[] orders) => Task.Run(async () =>
    {
        await Task.Delay(FrameDrawing.AfterTheFrame).ConfigureAwait(false);
        Array.ForEach(orders, Paint);
        return orders;
    });

    private void Paint(Order order)
    {
        var (key, cell) = (order.Key, order.Cell);
        using var outline = order.Outline.At(key.Pixels);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (key.Look.Stroke > 0)
        {
            (paint.Style, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, SKStrokeJoin.Round);
            paint.StrokeWidth = key.Look.Stroke * key.Pixels;
        }

        using var blur = key.Look.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, key.Look.Blur * key.Pixels / 2) : null;
        using var shader = key.Look.Gradient > 0 ? Gradients.ShaderOf(key.Look.Gradient, key.Pixels) : null;
        (paint.MaskFilter, paint.Shader) = (blur, shader);
        // A surface would leave a kilobyte of garbage for each glyph.
        using var bitmap = new SKBitmap();
        bitmap.InstallPixels(Assets.PictureDecoder.Format(cell.Width, cell.Height), _pixels!.GetAddress(cell.Left, cell.Top), Width * 4);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(order.Pen.X - cell.Left + key.Shift, order.Pen.Y - cell.Top);
        canvas.DrawPath(outline, paint);
    }

    private readonly record struct Order(GlyphKey Key, GlyphOutline Outline, SKPointI Pen, SKRectI Cell);
}
