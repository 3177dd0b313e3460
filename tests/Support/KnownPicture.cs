using SkiaSharp;

namespace Quorvel.Support;

/// <summary>Compares pictures with small ones that someone has looked at.</summary>
public static class KnownPicture
{
    private const int Width = 108;
    private const int Height = 192;

    /// <summary>How far a colour may be off, of 255; and how many spots in a thousand may be off by more.</summary>
    private const int Tolerance = 40;
    private const int SpotsAllowed = 1;

    /// <summary>
    /// Throws when a picture differs visibly from the known one. It is saved beside the picture as it should then be stored, in
    /// case the change is meant.
    /// </summary>
    public static void Compare(string known, string picture)
    {
        using var now = Shrink(picture);
        using var before = File.Exists(known) ? Shrink(known) : new SKBitmap(now.Info);
        var spots = now.Pixels.Zip(before.Pixels).Count(static pair => IsOff(pair.First, pair.Second));
        if (spots > Width * Height * SpotsAllowed / 1000)
        {
            var proposal = Path.ChangeExtension(picture, ".known.png");
            File.WriteAllBytes(proposal, now.Encode(SKEncodedImageFormat.Png, 100)!.ToArray());
            throw new InvalidOperationException(
                $"{spots} spots look different. Look at {picture}; if it is right, copy {proposal} to {Path.GetFileName(known)} in the source tree.");
        }
    }

    private static SKBitmap Shrink(string picture)
    {
        using var full = SKBitmap.Decode(picture);
        return full.Resize(new SKImageInfo(Width, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear))!;
    }

    private static bool IsOff(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue))) > Tolerance;
}
