namespace Quorvel.Engine.Drawing;

/// <summary>A colour in four bytes, as vertices carry it.</summary>
public readonly record struct Colour32(byte R, byte G, byte B, byte A)
{
    /// <summary>Opaque white.</summary>
    public static readonly Colour32 White = new(255, 255, 255, 255);

    /// <summary>From 0xRRGGBBAA.</summary>
    public Colour32(uint rgba) : this((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba)
    {
    }

    /// <summary>From parts of 0 to 1, rounded.</summary>
    public Colour32(Colour colour) : this(Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A))
    {
    }

    /// <summary>Parts of 0 to 1.</summary>
    public Colour ToColour() => new(R / 255f, G / 255f, B / 255f, A / 255f);

    /// <summary>Eight hexadecimal digits, as text tags take them.</summary>
    public string ToHex() => $"{R:X2}{G:X2}{B:X2}{A:X2}";

    /// <summary>Each part multiplied, white keeping the other colour.</summary>
    public static Colour32 operator *(Colour32 a, Colour32 b) =>
        b == White ? a : new(Scale(a.R, b.R), Scale(a.G, b.G), Scale(a.B, b.B), Scale(a.A, b.A));

    private static byte Scale(byte value, byte by) => (byte)(((value * by) + 127) / 255);

    private static byte Byte(float part) => (byte)((Math.Clamp(part, 0, 1) * 255) + 0.5f);
}
