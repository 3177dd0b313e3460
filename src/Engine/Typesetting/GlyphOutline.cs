using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>The shape of a glyph, y downward from the base line. It is read from its font once, at one size, and serves for all.</summary>
internal sealed class GlyphOutline(SKPath path, float size)
{
    private readonly SKRect _bounds = path.TightBounds;

    public bool IsEmpty { get; } = path.IsEmpty;

    public SKRect BoundsAt(float pixels) => ScaleTo(pixels).MapRect(_bounds);

    /// <summary>Makes a path this shape at a size; any thread may ask.</summary>
    public void CopyTo(SKPath scaled, float pixels) => path.Transform(ScaleTo(pixels), scaled);

    private SKMatrix ScaleTo(float pixels) => SKMatrix.CreateScale(pixels / size, pixels / size);
}
