using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>A texture that fills up with painted glyphs, row by row.</summary>
internal sealed class GlyphPage
{
    private const int Side = 2048;
    private const int Gap = 1;

    private readonly Dictionary<GlyphKey, GlyphImage> _images = [];
    private readonly List<Row> _rows = [];
    private int _used;

    public GlyphTexture Texture { get; } = new(Side);

    /// <summary>Finds a glyph's picture or has it painted; false when the page is full.</summary>
    public bool TryGet(in GlyphKey key, out GlyphImage image)
    {
        if (_images.TryGetValue(key, out image))
        {
            return true;
        }

        var outline = key.Face.OutlineOf(key.Glyph, key.Bold);
        if (outline.IsEmpty)
        {
            _images.Add(key, image);
            return true;
        }

        var reach = (key.Look.Stroke * key.Pixels / 2) + (key.Look.Blur * key.Pixels * 1.5f) + 1;
        var bounds = outline.BoundsAt(key.Pixels);
        bounds.Offset(key.Shift, 0);
        bounds.Inflate(reach, reach);
        var area = SKRectI.Ceiling(bounds, true);
        if (!TryPlace(area.Width + Gap, area.Height + Gap, out var x, out var y))
        {
            return false;
        }

        Texture.Add(new(key, outline, new(x - area.Left, y - area.Top), SKRectI.Create(x, y, area.Width, area.Height)));
        image = new(area.Left, area.Top, area.Width, area.Height,
            new Vector4(x, y, x + area.Width, y + area.Height) / Side);
        _images.Add(key, image);
        return true;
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
