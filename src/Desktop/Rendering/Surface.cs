namespace Quorvel.Desktop.Rendering;

/// <summary>Something to draw on: the window or a picture, and the part of it that is the game's screen.</summary>
public readonly record struct Surface(uint Framebuffer, int Width, int Height, PixelArea Screen)
{
    /// <summary>The whole surface.</summary>
    public PixelArea Whole => new(0, 0, Width, Height);

    /// <summary>Has several samples a pixel.</summary>
    public bool IsSmooth { get; init; }
}
