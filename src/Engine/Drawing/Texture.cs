namespace Quorvel.Engine.Drawing;

/// <summary>
/// A picture in memory: four bytes a pixel, red first, colour multiplied with alpha, top row first. The renderer keeps
/// its own copy and renews it when <see cref="Version"/> changes.
/// </summary>
public class Texture(string name, int width, int height, byte[] pixels) : IAsset
{
    /// <summary>One white pixel, for everything that is drawn without a picture.</summary>
    public static readonly Texture White = new("white", 1, 1, [255, 255, 255, 255]);

    private readonly List<Rectangle> _changes = [];

    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Width in pixels.</summary>
    public int Width { get; } = width;

    /// <summary>Height in pixels.</summary>
    public int Height { get; } = height;

    /// <summary>The pixels; empty for textures that only the renderer knows.</summary>
    public virtual Span<byte> Pixels => pixels;

    /// <summary>True when it will soon be drawn no more: then the renderer lets go of it without waiting for a collection.</summary>
    public bool IsRetired { get; internal set; }

    /// <summary>Keeps smaller copies, so that the picture stays smooth when it is drawn small. Costs time with each change.</summary>
    public bool HasMipmaps { get; init; } = true;

    /// <summary>Counts up with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>The parts that hold every change since the renderer last looked, in pixels from the top left.</summary>
    public IReadOnlyList<Rectangle> Changes => _changes;

    /// <summary>The renderer's own note about this texture.</summary>
    public object? RendererData { get; set; }

    /// <summary>How much a pixel covers, counted from the top left; beyond an edge, the pixel at the edge.</summary>
    public byte AlphaAt(int x, int y) => AlphaAt((Math.Clamp(y, 0, Height - 1) * Width) + Math.Clamp(x, 0, Width - 1));

    /// <summary>Tells the renderer that the pixels changed.</summary>
    public void Touch() => Touch(new(0, 0, Width, Height));

    /// <summary>Tells the renderer that the pixels in a part changed, counted from the top left.</summary>
    public void Touch(Rectangle part)
    {
        // New letters lie side by side in a few rows, with most of their page between the rows.
        var row = _changes.Count - 1;
        while (row >= 0 && _changes[row].Y != part.Y)
        {
            row--;
        }

        if (row < 0)
        {
            _changes.Add(part);
        }
        else
        {
            _changes[row] = _changes[row].Union(part);
        }

        Version++;
    }

    /// <summary>Called by the renderer when its copy is up to date.</summary>
    public void Settle() => _changes.Clear();

    /// <summary>Called by the renderer when it has given up its copy. Pixels that can be made again go with it.</summary>
    public virtual void Release()
    {
    }

    private protected virtual byte AlphaAt(int pixel) => Pixels is [] ? byte.MaxValue : Pixels[(pixel * 4) + 3];
}
