using System.Globalization;
using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>A colour with alpha, each part 0 to 1, not multiplied with alpha.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    /// <summary>Opaque white.</summary>
    public static readonly Colour White = new(1, 1, 1);

    /// <summary>Opaque black.</summary>
    public static readonly Colour Black = new(0, 0, 0);

    /// <summary>Nothing at all.</summary>
    public static readonly Colour Clear = new(0, 0, 0, 0);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA".</summary>
    public static Colour Parse(string hex)
    {
        var value = uint.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return hex.Length switch
        {
            6 => new Colour32((value << 8) | 0xFF).ToColour(),
            8 => new Colour32(value).ToColour(),
            _ => throw new FormatException($"{hex} is no colour."),
        };
    }

    /// <summary>The same colour with another alpha.</summary>
    public Colour WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>The colour between two others.</summary>
    public static Colour Mix(Colour from, Colour to, float part) =>
        new(Vector4.Lerp(from.ToVector(), to.ToVector(), part));

    /// <summary>Each part multiplied.</summary>
    public static Colour operator *(Colour a, Colour b) => new(a.ToVector() * b.ToVector());

    /// <summary>From red, green, blue and alpha.</summary>
    public Colour(Vector4 parts) : this(parts.X, parts.Y, parts.Z, parts.W)
    {
    }

    /// <summary>Red, green, blue and alpha.</summary>
    public Vector4 ToVector() => new(R, G, B, A);
}
