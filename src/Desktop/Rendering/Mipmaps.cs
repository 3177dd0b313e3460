using SkiaSharp;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// A picture and its ever smaller copies, down to one pixel. They are made beside the decoding: a driver that draws with the
/// processor would take a frame's time for a row of tiles.
/// </summary>
internal sealed class Mipmaps : IDisposable
{
    private static readonly SKSamplingOptions Average = new(SKFilterMode.Linear);

    private readonly List<SKBitmap> _levels;

    public Mipmaps(SKBitmap picture)
    {
        _levels = [picture];
        while (picture.Width > 1 || picture.Height > 1)
        {
            picture = picture.Resize(picture.Info.WithSize(Math.Max(picture.Width / 2, 1), Math.Max(picture.Height / 2, 1)), Average);
            _levels.Add(picture);
        }
    }

    public IReadOnlyList<SKBitmap> Levels => _levels;

    public void Dispose() => _levels.ForEach(static level => level.Dispose());
}
