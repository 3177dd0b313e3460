namespace Quorvel.Engine.Typesetting;

/// <summary>
/// How a glyph is painted: filled, grown by a stroke, blurred. Widths are parts of the letters' size; a gradient is one
/// of <see cref="Gradients"/>, 0 for none.
/// </summary>
internal readonly record struct GlyphLook(float Stroke, float Blur, int Gradient);

/// <summary>One picture in the atlas; the shift to the right is a part of a pixel.</summary>
internal readonly record struct GlyphKey(FontFace Face, ushort Glyph, float Pixels, float Shift, bool Bold, GlyphLook Look);
