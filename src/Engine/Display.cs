namespace Quorvel.Engine;

/// <summary>The game's area of the window: a portrait rectangle. Screen points count from its lower left corner.</summary>
public static class Display
{
    /// <summary>Width in pixels.</summary>
    public static int Width { get; private set; } = 1080;

    /// <summary>Height in pixels.</summary>
    public static int Height { get; private set; } = 1920;

    /// <summary>Pixels an inch.</summary>
    public static float Dpi { get; private set; } = 400;

    /// <summary>How finely the player wants the game drawn in full screen, as a part of the screen's own resolution.</summary>
    public static float RenderScale { get; set; } = 1;

    /// <summary>Counts up with every change of size.</summary>
    public static int Version { get; private set; }

    /// <summary>Called by the window when the game's area changes.</summary>
    public static void Resize(int width, int height, float dpi)
    {
        if ((width, height, dpi) != (Width, Height, Dpi))
        {
            Width = width;
            Height = height;
            Dpi = dpi;
            Version++;
        }
    }

    internal static void Reset()
    {
        Width = 1080;
        Height = 1920;
        Dpi = 400;
        RenderScale = 1;
        Version = 0;
    }
}
