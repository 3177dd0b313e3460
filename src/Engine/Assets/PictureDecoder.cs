using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Engine.Assets;

/// <summary>Turns picture files into pixels. A file that is damaged or cut short throws an <see cref="InvalidDataException"/>.</summary>
internal static unsafe class PictureDecoder
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>How textures keep their pixels.</summary>
    public static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>The size of a picture, from the head of its file.</summary>
    public static SKSizeI Measure(byte[] file) => Read(file, static codec => codec.Info.Size);

    /// <summary>A texture that holds all pixels of a file.</summary>
    public static Texture Decode(string name, byte[] file)
    {
        var size = Measure(file);
        using var picture = Decode(file, Format(size.Width, size.Height));
        return new(name, size.Width, size.Height, picture.Bytes);
    }

    /// <summary>The picture at a size. Only the packer's format can be decoded to another size than its own.</summary>
    public static SKBitmap Decode(ReadOnlySpan<byte> file, SKImageInfo wanted) => Read(file, codec =>
    {
        var picture = new SKBitmap(wanted);
        var result = codec.GetPixels(wanted, picture.GetPixels());
        if (result == SKCodecResult.Success)
        {
            return picture;
        }

        picture.Dispose();
        throw new InvalidDataException($"The picture is damaged ({result}).");
    });

    /// <summary>A part of a texture at a size.</summary>
    public static SKBitmap Cut(Texture page, Rectangle part, SKImageInfo wanted)
    {
        var picture = new SKBitmap(wanted);
        fixed (byte* pixels = page.Pixels)
        {
            using var whole = new SKPixmap(Format(page.Width, page.Height), (nint)pixels);
            using var source = whole.ExtractSubset(SKRectI.Create((int)part.X, (int)part.Y, (int)part.Width, (int)part.Height))
                ?? throw new InvalidDataException("The picture lies beside its page.");
            using var target = picture.PeekPixels();
            source.ScalePixels(target, Smooth);
        }

        return picture;
    }

    private static T Read<T>(ReadOnlySpan<byte> file, Func<SKCodec, T> read)
    {
        fixed (byte* start = file)
        {
            using var data = SKData.Create((nint)start, file.Length);
            using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("It is no picture.");
            return read(codec);
        }
    }
}
