using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Quorvel.Tools.Art;
using SkiaSharp;

namespace Quorvel.Tools.Pack;

/// <summary>One texture with the pixels of pictures that are shown together.</summary>
public sealed class PicturePage
{
    private const int Side = 2048;

    /// <summary>Pictures repeat their edge pixels around them, so that neighbours never shine through when drawn small.</summary>
    private const int Margin = 4;

    /// <summary>To be raised when the same drawings come out differently.</summary>
    private const int Version = 1;

    /// <summary>Larger pictures get a page of their own: they are loaded alone.</summary>
    private const int LargestShared = 600 * 600;

    private static readonly SKWebpEncoderOptions Exact = new(SKWebpEncoderCompression.Lossless, 30);

    /// <summary>Scenes and illustrations take a sixth of the room and look the same.</summary>
    private static readonly SKWebpEncoderOptions Small = new(SKWebpEncoderCompression.Lossy, 92);

    /// <summary>Small copies are seen pixel for pixel.</summary>
    private static readonly SKWebpEncoderOptions Halved = new(SKWebpEncoderCompression.Lossy, 95);

    private readonly List<(Drawing Drawing, int X, int Y)> _places = [];
    private readonly int _margin;
    private int _width;
    private int _height;
    private (int X, int Y, int Height) _row;

    private PicturePage(int margin) => _margin = margin;

    public IReadOnlyList<(Drawing Drawing, int X, int Y)> Places => _places;

    /// <summary>The page is one large picture, and nothing else.</summary>
    public bool IsSingle => _margin == 0;

    private SKWebpEncoderOptions Form => IsSingle ? Small : Exact;

    /// <summary>Puts drawings on as few pages as their sizes allow.</summary>
    public static IEnumerable<PicturePage> Arrange(IEnumerable<Drawing> drawings)
    {
        var shared = new PicturePage(Margin);
        foreach (var drawing in drawings.OrderByDescending(drawing => drawing.Pixels.Height).ThenBy(drawing => drawing.Path, StringComparer.Ordinal))
        {
            var (width, height) = drawing.Pixels;
            if (width * height > LargestShared || Math.Max(width, height) > Side / 2)
            {
                var own = new PicturePage(margin: 0);
                own.TryAdd(drawing);
                yield return own;
            }
            else if (!shared.TryAdd(drawing))
            {
                yield return shared;
                shared = new(Margin);
                shared.TryAdd(drawing);
            }
        }

        if (shared._places.Count > 0)
        {
            yield return shared;
        }
    }

    /// <summary>The page as a picture file, from the cache when nothing on it changed. Drawings that fail are reported and leave a gap.</summary>
    public byte[] Render(string cache, ConcurrentBag<string> faults) => Cached(Path.Combine(cache, Key() + ".webp"), () =>
    {
        using var page = new SKBitmap(Format(0));
        page.Erase(SKColors.Transparent);
        var before = faults.Count;
        Parallel.ForEach(_places, place =>
        {
            try
            {
                Draw(page, place.Drawing, place.X, place.Y);
            }
            catch (FormatException fault)
            {
                faults.Add($"{place.Drawing.Path}:1: {fault.Message}");
            }
        });
        return (Encode(page, Form), faults.Count == before);
    });

    /// <summary>The rendered page once more, with its sides halved so many times.</summary>
    public byte[] Halve(string cache, byte[] rendered, int halvings)
    {
        var key = $"{Convert.ToHexStringLower(MD5.HashData(rendered))}-{halvings}-{Halved.Quality}";
        return Cached(Path.Combine(cache, key + ".webp"), () =>
        {
            using var page = SKBitmap.Decode(rendered, Format(halvings));
            return (Encode(page, Halved), true);
        });
    }

    private static byte[] Cached(string file, Func<(byte[] Bytes, bool IsSound)> make)
    {
        // A power cut can leave it empty.
        if (new FileInfo(file) is { Exists: true, Length: > 0 })
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }

        var (bytes, isSound) = make();
        if (isSound)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var unfinished = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            File.WriteAllBytes(unfinished, bytes);
            File.Move(unfinished, file, overwrite: true);
        }

        return bytes;
    }

    private static byte[] Encode(SKBitmap page, SKWebpEncoderOptions form)
    {
        using var pixels = page.PeekPixels();
        using var encoded = pixels!.Encode(form);
        return encoded!.ToArray();
    }

    private SKImageInfo Format(int halvings) =>
        new(Math.Max(_width >> halvings, 1), Math.Max(_height >> halvings, 1), SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>Rows from top to bottom, each filled from left to right.</summary>
    private bool TryAdd(Drawing drawing)
    {
        var (width, height) = (drawing.Pixels.Width + (2 * _margin), drawing.Pixels.Height + (2 * _margin));
        if (_row.X + width > Side && _row.X > 0)
        {
            _row = (0, _row.Y + _row.Height, 0);
        }

        if (_row.Y + height > Side && _places.Count > 0)
        {
            return false;
        }

        _places.Add((drawing, _row.X + _margin, _row.Y + _margin));
        _row = (_row.X + width, _row.Y, Math.Max(_row.Height, height));
        (_width, _height) = (Math.Max(_width, _row.X), Math.Max(_height, _row.Y + height));
        return true;
    }

    private string Key()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        hash.AppendData(Encoding.UTF8.GetBytes($"{Version} {_width} {_height} {_margin} {Form.Compression} {Form.Quality}"));
        foreach (var (drawing, x, y) in _places)
        {
            hash.AppendData(Encoding.UTF8.GetBytes($"{x} {y} {drawing.Svg}"));
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private void Draw(SKBitmap page, Drawing drawing, int left, int top)
    {
        using var picture = SvgRaster.Draw(drawing.Svg, drawing.Pixels.Width, drawing.Pixels.Height);
        var from = picture.GetPixelSpan();
        var to = page.GetPixelSpan();
        for (var y = -_margin; y < picture.Height + _margin; y++)
        {
            var source = from.Slice(Math.Clamp(y, 0, picture.Height - 1) * picture.RowBytes, picture.Width * 4);
            var target = to.Slice(((top + y) * page.RowBytes) + ((left - _margin) * 4), (picture.Width + (2 * _margin)) * 4);
            source.CopyTo(target[(_margin * 4)..]);
            for (var x = 0; x < _margin; x++)
            {
                source[..4].CopyTo(target[(x * 4)..]);
                source[^4..].CopyTo(target[^((x + 1) * 4)..]);
            }
        }
    }
}
