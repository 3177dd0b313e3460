using SkiaSharp;

namespace Quorvel.Tools.Art;

/// <summary>Draws names of summons in gilded letters. The letters are outlines, so that pictures need no fonts.</summary>
public sealed class Lettering(string content)
{
    private const int Size = 120;

    private readonly Lazy<SKTypeface> _typeface = new(() =>
        SKTypeface.FromFile(Path.Combine(content, "fonts", "NotoSerifJP-Black.otf")) ?? throw new FormatException("The font for the names of summons is missing"));

    public string Draw(string text)
    {
        using var font = new SKFont(_typeface.Value, Size);
        using var outline = font.GetTextPath(text, new SKPoint(0, Size));
        var (width, letters) = (font.MeasureText(text) + 60, outline.ToSvgPathData());
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{width:0}' height='180' viewBox='-30 -6 {width:0} 180'>" +
            "<defs><linearGradient id='g' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#FFFDE8'/><stop offset='.5' stop-color='#FFE08A'/><stop offset='1' stop-color='#F0A830'/></linearGradient></defs>" +
            $"<path d='{letters}' fill='#0D0720' stroke='#0D0720' stroke-width='26' stroke-linejoin='round'/><path d='{letters}' fill='#B36A1C' stroke='#B36A1C' stroke-width='8' stroke-linejoin='round'/><path d='{letters}' fill='url(#g)'/></svg>";
    }
}
