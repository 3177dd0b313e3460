using System.Numerics;
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>A texture that fills up with painted glyphs, row by row.</summary>
internal sealed class GlyphPage
{
    private const int Side = 2048;
    private const int Gap = 1;

    private readonly Dictionary<GlyphKey, GlyphImage> _images = [];
    private readonly List<Row> _rows = [];
    private readonly SKCanvas _canvas;
    private int _used;

    public GlyphPage()
    {
        var pixels = GC.AllocateArray<byte>(Side * Side * 4, pinned: true);
        Texture = new("glyphs", Side, Side, pixels) { HasMipmaps = false };
        var info = new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        // The pinned array lives as long as the texture, which this page holds.
        Surface = SKSurface.Create(info, Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0), info.RowBytes);
        _canvas = Surface.Canvas;
    }

    public Texture Texture { get; }

    private SKSurface Surface { get; }

    /// <summary>Finds a glyph's picture or paints it; false when the page is full.</summary>
    public bool TryGet(in GlyphKey key, out GlyphImage image)
    {
        if (_images.TryGetValue(key, out image))
        {
            return true;
        }

        using var outline = key.Face.OutlineOf(key.Glyph, key.Pixels, key.Bold);
        if (outline.IsEmpty)
        {
            _images.Add(key, image);
            return true;
        }

        var reach = (key.Look.Stroke * key.Pixels / 2) + (key.Look.Blur * key.Pixels * 1.5f) + 1;
        var bounds = outline.TightBounds;
        bounds.Offset(key.Shift, 0);
        bounds.Inflate(reach, reach);
        var area = SKRectI.Ceiling(bounds, true);
        if (!TryPlace(area.Width + Gap, area.Height + Gap, out var x, out var y))
        {
            return false;
        }

        Paint(key, outline, x - area.Left, y - area.Top, SKRect.Create(x, y, area.Width, area.Height));
        Texture.Touch(new(x, y, area.Width, area.Height));
        image = new(area.Left, area.Top, area.Width, area.Height,
            new Vector4(x, y, x + area.Width, y + area.Height) / Side);
        _images.Add(key, image);
        return true;
    }

    private void Paint(in GlyphKey key, SKPath outline, int x, int y, SKRect cell)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (key.Look.Stroke > 0)
        {
            (paint.Style, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, SKStrokeJoin.Round);
            paint.StrokeWidth = key.Look.Stroke * key.Pixels;
        }

        using var blur = key.Look.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, key.Look.Blur * key.Pixels / 2) : null;
        using var shader = key.Look.Gradient > 0 ? Gradients.ShaderOf(key.Look.Gradient, key.Pixels) : null;
        (paint.MaskFilter, paint.Shader) = (blur, shader);
        _canvas.Save();
        _canvas.ClipRect(cell);
        _canvas.Translate(x + key.Shift, y);
        _canvas.DrawPath(outline, paint);
        _canvas.Restore();
    }

    private bool TryPlace(int width, int height, out int x, out int y)
    {
        var index = LowestRowFor(width, height);
        // A low glyph in a high row wastes room, so it goes there only when no row of its own can be begun.
        var isSnug = index >= 0 && _rows[index].Height <= height + (height / 4) + 2;
        if (!isSnug && width <= Side && _used + height <= Side)
        {
            index = _rows.Count;
            _rows.Add(new() { Top = _used, Height = height });
            _used += height;
        }

        if (index < 0)
        {
            (x, y) = (0, 0);
            return false;
        }

        ref var row = ref CollectionsMarshal.AsSpan(_rows)[index];
        (x, y) = (row.Used, row.Top);
        row.Used += width;
        return true;
    }

    /// <summary>The lowest row that has room for a glyph; -1 when none has.</summary>
    private int LowestRowFor(int width, int height)
    {
        var best = -1;
        for (var i = 0; i < _rows.Count; i++)
        {
            if (_rows[i].Height >= height && _rows[i].Used + width <= Side && (best < 0 || _rows[i].Height < _rows[best].Height))
            {
                best = i;
            }
        }

        return best;
    }

    private struct Row
    {
        public int Top;
        public int Height;
        public int Used;
    }
}
