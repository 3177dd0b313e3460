using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>A part of a texture with what is needed to place it. 100 of its pixels are one unit of the world.</summary>
public sealed class Sprite(string name, Texture texture, Rectangle part) : IAsset
{
    /// <summary>Sprite pixels in one unit of the world.</summary>
    public const float PixelsPerUnit = 100;

    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The texture that holds the sprite, often an atlas.</summary>
    public Texture Texture { get; } = texture;

    /// <summary>The sprite's place in the texture in pixels, counted from the top left.</summary>
    public Rectangle Part { get; } = part;

    /// <summary>The sprite's place in the texture: left, top, right, bottom, 0 to 1.</summary>
    public Vector4 Uv => new(Part.X / Texture.Width, Part.Y / Texture.Height,
        (Part.X + Part.Width) / Texture.Width, (Part.Y + Part.Height) / Texture.Height);

    /// <summary>The sprite's size in canvas units, without its bleed; art may be drawn at more pixels than that.</summary>
    public Vector2 Size { get; init; } = part.Size;

    /// <summary>What is drawn beyond the edges, such as shadows: left, top, right, bottom.</summary>
    public Vector4 Bleed { get; init; }

    /// <summary>The size with everything that is drawn.</summary>
    public Vector2 FullSize => Size + new Vector2(Bleed.X + Bleed.Z, Bleed.Y + Bleed.W);

    /// <summary>Widths of the edges that keep their size when the sprite is stretched, bleed included: left, top, right, bottom.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The point that sits on the object's origin, in parts of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>The rectangle around the pivot that everything drawn takes in the world, in units.</summary>
    public Rectangle Place =>
        new((-Pivot * Size - new Vector2(Bleed.X, Bleed.W)) / PixelsPerUnit, FullSize / PixelsPerUnit);

    /// <summary>The shape of what can be seen, flat in the world around the pivot, for touches.</summary>
    public Mesh Outline => field ??= SpriteOutline.Trace(this);
}
