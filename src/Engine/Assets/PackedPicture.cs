using System.Globalization;
using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Assets;

/// <summary>How a package notes a picture: where its pixels lie and what a sprite must know. Lengths are canvas units.</summary>
/// <param name="Page">The entry with the pixels, which may hold many pictures; or another picture's path.</param>
/// <param name="Part">The picture's place on the page in pixels; nothing when the page is another picture.</param>
public sealed record PackedPicture(string Page, Rectangle Part)
{
    /// <summary>Size without what reaches beyond the edges.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Edges that are not stretched: left, top, right, bottom.</summary>
    public Vector4 Border { get; init; }

    /// <summary>What reaches beyond the edges: left, top, right, bottom.</summary>
    public Vector4 Bleed { get; init; }

    /// <summary>The point that stands on the object's place, in parts of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>True when this is only another name for a picture.</summary>
    public bool IsAlias => Part.Width == 0;

    /// <summary>Reads what <see cref="ToString"/> wrote.</summary>
    public static PackedPicture Parse(string text)
    {
        var words = text.Split(' ');
        var n = words.Skip(1).Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray();
        return n.Length == 16
            ? new(words[0], new(n[0], n[1], n[2], n[3]))
            {
                Size = new(n[4], n[5]),
                Border = new(n[6], n[7], n[8], n[9]),
                Bleed = new(n[10], n[11], n[12], n[13]),
                Pivot = new(n[14], n[15]),
            }
            : throw new FormatException($"{text} is no picture.");
    }

    /// <inheritdoc/>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Page} {Part.X} {Part.Y} {Part.Width} {Part.Height} {Size.X} {Size.Y} {Border.X} {Border.Y} {Border.Z} {Border.W} "
        + $"{Bleed.X} {Bleed.Y} {Bleed.Z} {Bleed.W} {Pivot.X} {Pivot.Y}");

    internal Sprite ToSprite(string name, Texture page) =>
        new(name, page, Part) { Size = Size, Border = Border, Bleed = Bleed, Pivot = Pivot };
}
