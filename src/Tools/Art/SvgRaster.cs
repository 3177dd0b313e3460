using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Quorvel.Tools.Art;

/// <summary>Turns SVG text into pictures; any number of threads may draw at once.</summary>
public static class SvgRaster
{
    /// <summary>Draws the whole drawing stretched to the given size in pixels, on a clear ground.</summary>
    public static SKBitmap Draw(string svg, int width, int height)
    {
        using var drawing = new SKSvg();
        drawing.Settings.EnableJavaScript = false;
        var picture = Read(drawing, svg);
        var box = picture.CullRect;

        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(width / box.Width, height / box.Height);
        canvas.Translate(-box.Left, -box.Top);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    private static SKPicture Read(SKSvg drawing, string svg)
    {
        try
        {
            return drawing.FromSvg(svg) is { CullRect: { Width: > 0, Height: > 0 } } picture
                ? picture
                : throw new FormatException("The SVG holds nothing to draw");
        }
        catch (Exception e) when (e is XmlException or ArgumentException)
        {
            throw new FormatException($"The SVG cannot be read: {e.Message}", e);
        }
    }
}
