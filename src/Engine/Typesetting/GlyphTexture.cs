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
    private readonly List<GlyphOrder> _orders = [];
    private readonly Queue<Task<GlyphOrder[]>> _aside = [];

    // Outside the collector's heap, so that only the painted rows take memory and a full page can go at once.
    private SKBitmap? _pixels;
    private int _begun;

    public GlyphTexture(int side) : base("glyphs", side, side, []) => HasMipmaps = false;

    public override Span<byte> Pixels
    {
        get
        {
            _pixels ??= new(Assets.PictureDecoder.Format(Width, Height), SKBitmapAllocFlags.ZeroPixels);
            if (_begun < _orders.Count)
            {
                PaintOnAllCores(_pixels);
                _begun = _orders.Count;
            }

            return _pixels.GetPixelSpan();
        }
    }

    public void Add(in GlyphOrder order)
    {
        _orders.Add(order);
        Touch(order.Cell);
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

    private Task<GlyphOrder[]> PaintLater(GlyphOrder[] orders) => Task.Run(async () =>
    {
        await Task.Delay(FrameDrawing.AfterTheFrame).ConfigureAwait(false);
        using var brush = new GlyphBrush(_pixels!);
        Array.ForEach(orders, order => brush.Paint(order));
        return orders;
    });

    private void PaintOnAllCores(SKBitmap pixels) => Parallel.For(_begun, _orders.Count, () => new GlyphBrush(pixels), (index, _, brush) =>
    {
        brush.Paint(_orders[index]);
        return brush;
    }, static brush => brush.Dispose());
}
