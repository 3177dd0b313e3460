using System.Numerics;

namespace Quorvel.Engine.Typesetting;

/// <summary>A painted glyph: its place relative to the pen in whole pixels, y downward, and its place in the atlas.</summary>
internal readonly record struct GlyphImage(int Left, int Top, int Width, int Height, Vector4 Uv)
{
    public bool IsEmpty => Width == 0;
}
