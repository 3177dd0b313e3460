using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;

namespace Quorvel.Support;

/// <summary>What the last frame looks like.</summary>
public static class Screen
{
    /// <summary>The colour of a pixel, counted from the lower left.</summary>
    public static Colour32 Pixel(int x, int y)
    {
        using var studio = new PictureStudio();
        using var picture = studio.Draw(FrameDrawing.Passes, Display.Width, Display.Height);
        var colour = picture.GetPixel(x, Display.Height - 1 - y);
        return new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
    }
}
