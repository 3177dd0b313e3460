using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Engine.Assets;

/// <summary>Turns picture files into textures.</summary>
internal static class PictureDecoder
{
    /// <summary>The texture; a picture that is damaged or cut short throws an <see cref="InvalidDataException"/>.</summary>
    public static Texture Decode(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("It is no picture.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* start = pixels)
            {
                var result = codec.GetPixels(info, (nint)start);
                return result == SKCodecResult.Success
                    ? new(name, info.Width, info.Height, pixels)
                    : throw new InvalidDataException($"The picture is damaged ({result}).");
            }
        }
    }

    /// <summary>A part of a texture as one of its own.</summary>
    public static Texture Cut(string name, Texture page, Rectangle part)
    {
        var (left, top, width, height) = ((int)part.X, (int)part.Y, (int)part.Width, (int)part.Height);
        if ((width, height) == (page.Width, page.Height))
        {
            return page;
        }

        var pixels = new byte[width * height * 4];
        for (var row = 0; row < height; row++)
        {
            page.Pixels.AsSpan((((top + row) * page.Width) + left) * 4, width * 4).CopyTo(pixels.AsSpan(row * width * 4));
        }

        return new(name, width, height, pixels);
    }
}
