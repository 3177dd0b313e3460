/*
 * Reads a framebuffer into a bitmap with its top row first, and writes bitmaps to PNG files.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quorvel.Desktop.Rendering;

/// <summary>Reads back what was drawn.</summary>
internal static unsafe class Screenshot
{
    public static void Save(GL gl, uint framebuffer, int width, int height, string file)
    {
        using var picture = Read(gl, framebuffer, width, height);
        Save(picture, file);
    }

    public static void Save(SKBitmap picture, string file)
    {
        using var output = File.Create(file);
        picture.Encode(output, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>
    /// The caller owns the bitmap. The framebuffer must have one sample a pixel, as OpenGL refuses
    /// to read pixels from others; it stays bound for reading.
    /// </summary>
    public static SKBitmap Read(GL gl, uint framebuffer, int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var row = bitmap.RowBytes;
        var upsideDown = new byte[row * height];
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer);
        gl.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, upsideDown);
        var pixels = new Span<byte>((void*)bitmap.GetPixels(), row * height);
        for (var y = 0; y < height; y++)
        {
            // OpenGL delivers the bottom row first. With a height of 3, row 0 comes from row 2.
            upsideDown.AsSpan((height - 1 - y) * row, row).CopyTo(pixels[(y * row)..]);
        }

        return bitmap;
    }
}
