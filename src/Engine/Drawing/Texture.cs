namespace Quorvel.Engine.Drawing;

/// <summary>
/// A picture in memory: four bytes a pixel, red first, colour multiplied with alpha, top row first. The renderer keeps
/// its own copy and renews it when <see cref="Version"/> changes.
/// </summary>
public class Texture(string name, int width, int height, byte[] pixels) : IAsset
{
    /// <summary>One white pixel, for everything that is drawn without a picture.</summary>
    public static readonly Texture White = new("white", 1, 1, [255, 255, 255, 255]);

    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Width in pixels.</summary>
    public int Width { get; } = width;

    /// <summary>Height in pixels.</summary>
    public int Height { get; } = height;

    /// <summary>The pixels; empty for textures that only the renderer knows.</summary>
    public byte[] Pixels { get; } = pixels;

    /// <summary>Counts up with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>The renderer's own note about this texture.</summary>
    public object? RendererData { get; set; }

    /// <summary>Tells the renderer that the pixels changed.</summary>
    public void Touch() => Version++;
}
