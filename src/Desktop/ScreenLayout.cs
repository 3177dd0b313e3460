using Quorvel.Desktop.Rendering;

namespace Quorvel.Desktop;

/// <summary>Where the game's screen lies in a window.</summary>
internal static class ScreenLayout
{
    /// <summary>A portrait rectangle over the whole height, in the middle, at most three quarters as wide as high.</summary>
    public static PixelArea Fit(int width, int height)
    {
        var screen = Math.Max(1, Math.Min(width, height * 3 / 4));
        // Canvases follow the width up to 40:63, so beyond 9:16 they would be too low for their screens.
        if (screen * 63 <= height * 40)
        {
            screen = Math.Clamp(((height * 9) + 15) / 16, 1, screen);
        }

        return new((width - screen) / 2, 0, screen, Math.Max(1, height));
    }
}
