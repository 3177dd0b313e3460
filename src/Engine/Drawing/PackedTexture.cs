using Quorvel.Engine.Assets;
using SkiaSharp;

namespace Quorvel.Engine.Drawing;

/// <summary>
/// A picture that stays as small as its file. It knows its size at once; the renderer has it decoded when it is drawn, and only
/// as large as it is drawn.
/// </summary>
public sealed class PackedTexture : Texture
{
    private readonly Decoder _decode;
    private readonly WeakReference<byte[]?> _pixels = new(null);
    private byte[]? _alphas;
    private int _damageReports;

    /// <summary>Reads the head of a picture file; one that is none throws an <see cref="InvalidDataException"/>.</summary>
    public PackedTexture(string name, byte[] file)
        : this(name, PictureDecoder.Measure(file), (_, wanted) => PictureDecoder.Decode(file, wanted))
    {
    }

    /// <summary>A picture whose size is known without its file.</summary>
    internal PackedTexture(string name, SKSizeI size, Decoder decode) : base(name, size.Width, size.Height, []) => _decode = decode;

    internal delegate SKBitmap Decoder(int halvings, SKImageInfo wanted);

    /// <summary>All pixels, decoded on the spot and kept only until the next collection.</summary>
    public override Span<byte> Pixels
    {
        get
        {
            lock (_pixels)
            {
                if (!_pixels.TryGetTarget(out var pixels))
                {
                    using var whole = Decode(0);
                    _pixels.SetTarget(pixels = whole.Bytes);
                }

                return pixels;
            }
        }
    }

    /// <summary>The picture with its sides halved so many times; a stand-in when it is damaged. Any thread may ask.</summary>
    public SKBitmap Decode(int halvings)
    {
        var wanted = PictureDecoder.Format(Math.Max(Width >> halvings, 1), Math.Max(Height >> halvings, 1));
        try
        {
            return _decode(halvings, wanted);
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException)
        {
            if (Interlocked.Increment(ref _damageReports) == 1)
            {
                OutsideWork.Post(() => AssetPackages.ReportDamage(Name, fault));
            }

            var standIn = Assets.Markup.StandIns.Texture;
            return PictureDecoder.Cut(standIn, new(0, 0, standIn.Width, standIn.Height), wanted);
        }
    }

    /// <summary>A part of this picture as one of its own.</summary>
    internal PackedTexture Part(string name, Rectangle part) => (part.Width, part.Height) == (Width, Height)
        ? this
        : new(name, new((int)part.Width, (int)part.Height), (_, wanted) => PictureDecoder.Cut(this, part, wanted));

    // Masks ask again and again, so a quarter of the pixels is kept for them.
    private protected override byte AlphaAt(int pixel) => (_alphas ??= AlphasOf(Pixels))[pixel];

    private static byte[] AlphasOf(ReadOnlySpan<byte> pixels)
    {
        var alphas = new byte[pixels.Length / 4];
        for (var i = 0; i < alphas.Length; i++)
        {
            alphas[i] = pixels[(i * 4) + 3];
        }

        return alphas;
    }
}
