using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// A picture and its ever smaller copies, down to one pixel. They are made beside the decoding: a driver that draws with the
/// processor would take a frame's time for a row of tiles.
/// </summary>
internal sealed unsafe class Mipmaps : IDisposable
{
    private static readonly SKSamplingOptions Average = new(SKFilterMode.Linear);

    private readonly SKBitmap _picture;
    private readonly Level[] _levels;

    public Mipmaps(SKBitmap picture)
    {
        _picture = picture;
        _levels = new Level[int.Log2(Math.Max(picture.Width, picture.Height)) + 1];
        _levels[0] = new(picture.Info, picture.GetPixels());
        using SKPixmap larger = new(), smaller = new();
        for (var i = 1; i < _levels.Length; i++)
        {
            var format = picture.Info.WithSize(Math.Max(picture.Width >> i, 1), Math.Max(picture.Height >> i, 1));
            _levels[i] = new(format, (nint)NativeMemory.Alloc((nuint)format.BytesSize));
            _levels[i - 1].ShowIn(larger);
            _levels[i].ShowIn(smaller);
            larger.ScalePixels(smaller, Average);
        }
    }

    public ReadOnlySpan<Level> Levels => _levels;

    public void Dispose()
    {
        _picture.Dispose();
        foreach (var level in Levels[1..])
        {
            NativeMemory.Free((void*)level.Pixels);
        }
    }

    /// <summary>The picture at one size.</summary>
    public readonly record struct Level(SKImageInfo Format, nint Pixels)
    {
        public void ShowIn(SKPixmap view) => view.Reset(Format, Pixels, Format.RowBytes);
    }
}
