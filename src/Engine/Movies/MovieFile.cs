using SkiaSharp;

namespace Quorvel.Engine.Movies;

/// <summary>The pictures of an animated WebP file, decoded one after the other on whatever thread asks.</summary>
internal sealed class MovieFile : IDisposable
{
    private const double ShortestFrame = 0.01;

    private readonly Lock _gate = new();
    private readonly SKCodec _codec;
    private readonly SKImageInfo _info;
    private readonly byte[] _pixels;
    private readonly double[] _ends;
    private int _decoded = -1;
    private bool _isDisposed;

    /// <summary>Opens a file; one that is damaged throws an <see cref="InvalidDataException"/>.</summary>
    public MovieFile(byte[] file)
    {
        _codec = SKCodec.Create(new MemoryStream(file)) ?? throw new InvalidDataException("It is no picture.");
        _info = new(_codec.Info.Width, _codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        _pixels = new byte[_info.BytesSize];
        _ends = new double[Math.Max(1, _codec.FrameCount)];
        for (var i = 0; i < _ends.Length; i++)
        {
            var seconds = _codec.FrameCount > 0 ? _codec.FrameInfo[i].Duration / 1000d : 0;
            _ends[i] = (i > 0 ? _ends[i - 1] : 0) + Math.Max(seconds, ShortestFrame);
        }
    }

    public int Width => _info.Width;

    public int Height => _info.Height;

    public int FrameCount => _ends.Length;

    public double Seconds => _ends[^1];

    /// <summary>The picture that shows at a moment; the number of pictures after the last one.</summary>
    public int FrameAt(double seconds)
    {
        var index = Array.BinarySearch(_ends, seconds);
        return index >= 0 ? index + 1 : ~index;
    }

    /// <summary>Decodes up to a picture; what is damaged keeps the picture before.</summary>
    public void Decode(int frame)
    {
        lock (_gate)
        {
            // Each picture may only tell what differs from the one before.
            for (var next = frame > _decoded ? _decoded + 1 : 0; next <= frame && !_isDisposed; next++)
            {
                Decode(next, prior: next - 1);
                _decoded = next;
            }
        }
    }

    /// <summary>Copies the picture that was decoded last.</summary>
    public void CopyTo(Span<byte> pixels)
    {
        lock (_gate)
        {
            _pixels.CopyTo(pixels);
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _isDisposed = true;
            _codec.Dispose();
        }
    }

    private unsafe void Decode(int frame, int prior)
    {
        fixed (byte* start = _pixels)
        {
            _codec.GetPixels(_info, (nint)start, _info.RowBytes, new SKCodecOptions(frame, prior));
        }
    }
}
