/*
 * Turns text into SVG path data with two font files from the "fonts" folder under the content
 * path. Gilded returns a complete picture of its own, while Line returns bare path elements that
 * the caller must put inside an svg, as Poster does for its title and note. Both go through
 * Outline, and the fonts are loaded by Load on first use and kept for the life of the object.
 * Since only outlines reach the markup, characters such as & in the text need no escaping.
 */
using SkiaSharp;

namespace Quorvel.Tools.Art;

/// <summary>Draws words as outlines, so that pictures need no fonts.</summary>
public sealed class Lettering(string content)
{
    /// <summary>
    /// Serves Gilded as both font size and y of the baseline. The picture's height of 180 and its
    /// top at -6 are written out separately, so a new value here needs new ones there.
    /// </summary>
    private const int Size = 120;

    /// <summary>
    /// Each font is read only when first asked for, so Line works without the serif file and Gilded
    /// without the heavy one. A Lazy built this way also keeps an exception from its factory: after
    /// a failed load the same object goes on throwing, even if the file appears later.
    /// </summary>
    private readonly Lazy<SKTypeface> _serif = new(() => Load(content, "NotoSerifJP-Black.otf"));
    private readonly Lazy<SKTypeface> _heavy = new(() => Load(content, "Mplus1-ExtraBold.otf"));

    /// <summary>A picture with a name in gilded letters.</summary>
    public string Gilded(string text)
    {
        // The extra 60 is a margin of 30 on each side, matching the viewBox that starts at -30:
        // text 240 wide gives a picture 300 wide, from -30 to 270. The margin must hold the widest
        // edge, a stroke of 26 that reaches 13 beyond the letters. The same outline is laid three
        // times, dark, brown, then gold, each narrower than the last.
        using var font = new SKFont(_serif.Value, Size);
        var (width, letters) = (font.MeasureText(text) + 60, Outline(font, text, 0, Size));
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{width:0}' height='180' viewBox='-30 -6 {width:0} 180'>" +
            "<defs><linearGradient id='g' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#FFFDE8'/><stop offset='.5' stop-color='#FFE08A'/><stop offset='1' stop-color='#F0A830'/></linearGradient></defs>" +
            $"<path d='{letters}' fill='#0D0720' stroke='#0D0720' stroke-width='26' stroke-linejoin='round'/><path d='{letters}' fill='#B36A1C' stroke='#B36A1C' stroke-width='8' stroke-linejoin='round'/><path d='{letters}' fill='url(#g)'/></svg>";
    }

    /// <summary>A line of strong letters with a dark edge.</summary>
    internal string Line(string text, double x, double y, double size, string colour)
    {
        // The point x, y is the left end of the baseline. The edge grows with the letters: at size
        // 50 its stroke is 12 wide, 6 of it outside the outline. The filled letters come second
        // and cover the inner half.
        using var font = new SKFont(_heavy.Value, (float)size);
        var letters = Outline(font, text, x, y);
        return $"<path d='{letters}' fill='#22125C' stroke='#22125C' stroke-width='{size * 0.24}' stroke-linejoin='round'/><path d='{letters}' fill='{colour}'/>";
    }

    /// <summary>
    /// The path is a native object and is released here; the returned string no longer depends on
    /// it.
    /// </summary>
    private static string Outline(SKFont font, string text, double x, double y)
    {
        using var path = font.GetTextPath(text, new SKPoint((float)x, (float)y));
        return path.ToSvgPathData();
    }

    /// <summary>
    /// FromFile answers null when it cannot load a font, which becomes an exception here so that
    /// the failure names the file.
    /// </summary>
    private static SKTypeface Load(string content, string file) =>
        SKTypeface.FromFile(Path.Combine(content, "fonts", file)) ?? throw new FormatException($"The font {file} is missing");
}
