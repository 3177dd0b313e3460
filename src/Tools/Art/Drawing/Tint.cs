/*
 * Converts between six-digit sRGB and OKLab, so that colours are blended by perceived lightness
 * and hue and not by raw channel values. Parse undoes the sRGB curve, weighs the channels into
 * three cone responses, takes their cube roots and gets the coordinates from those; ToString takes
 * the same steps backwards. Mix and Lighter work on the coordinates alone and may leave the sRGB
 * range, so the channels are clamped when they are written.
 */
namespace Quorvel.Tools.Art.Drawing;

/// <summary>A colour that is mixed and lightened as the eye sees it (OKLab).</summary>
public readonly record struct Tint(double Lightness, double A, double B)
{
    public static readonly Tint White = Parse("FFFFFF");
    public static readonly Tint Night = Parse("0D0720");

    /// <summary>Reads "RRGGBB".</summary>
    public static Tint Parse(string hex)
    {
        if (hex.Length != 6 || !int.TryParse(hex, System.Globalization.NumberStyles.HexNumber, null, out var rgb))
            throw new FormatException($"\"{hex}\" is no colour: six hexadecimal digits are needed");
        var (r, g, b) = (Linear(rgb >> 16), Linear(rgb >> 8), Linear(rgb));
        var l = Math.Cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
        var m = Math.Cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
        var s = Math.Cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
        return new(0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s,
            1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s,
            0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s);
    }

    /// <summary>
    /// Part 0 gives this tint and 1 the other. It is not clamped: with lightness 0.5 here and 0.1
    /// there, -0.1 gives 0.54, away from the other.
    /// </summary>
    public Tint Mix(Tint other, double part) => new(
        Lightness + (other.Lightness - Lightness) * part, A + (other.A - A) * part, B + (other.B - B) * part);

    public Tint Lighter(double by, double saturation = 1) =>
        new(Math.Clamp(Lightness + by, 0, 1), A * saturation, B * saturation);

    /// <summary>"#RRGGBB".</summary>
    public override string ToString()
    {
        var l = Math.Pow(Lightness + 0.3963377774 * A + 0.2158037573 * B, 3);
        var m = Math.Pow(Lightness - 0.1055613458 * A - 0.0638541728 * B, 3);
        var s = Math.Pow(Lightness - 0.0894841775 * A - 1.2914855480 * B, 3);
        return $"#{Byte(4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s):X2}" +
            $"{Byte(-1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s):X2}" +
            $"{Byte(-0.0041960863 * l - 0.7034186147 * m + 1.7076147010 * s):X2}";
    }

    private static double Linear(int value)
    {
        // The mask lets Parse pass shifted values with higher bytes still in them: 0D0720 >> 8 is
        // 0D07, of which 07 stays.
        var c = (value & 255) / 255.0;
        return c <= 0.04045 ? c / 12.92 : Math.Pow((c + 0.055) / 1.055, 2.4);
    }

    private static int Byte(double c)
    {
        // A channel below zero would otherwise become a negative int, which X2 prints with eight
        // digits and not two.
        c = Math.Clamp(c, 0, 1);
        return (int)Math.Round(255 * (c <= 0.0031308 ? 12.92 * c : 1.055 * Math.Pow(c, 1 / 2.4) - 0.055));
    }
}
