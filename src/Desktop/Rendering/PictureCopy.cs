using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop.Rendering;

/// <summary>A packed picture at one size: first on its way from another thread, then in the graphics driver.</summary>
internal sealed class PictureCopy
{
    // Half of the processor is left to the frames.
    private static readonly TaskScheduler Decoders =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Clamp(Environment.ProcessorCount / 2, 1, 4)).ConcurrentScheduler;

    private int _isClaimed;

    public PictureCopy(PackedTexture picture, int halvings, Uploader uploader, TimeSpan delay)
    {
        (Picture, Halvings) = (picture, halvings);
        Fetching = Task.Delay(delay).ContinueWith(_ => Fetch(uploader), Decoders);
    }

    public PackedTexture Picture { get; }

    public int Halvings { get; }

    /// <summary>Ends with the driver's name for the pixels, or with 0 when it was stopped.</summary>
    public Task<uint> Fetching { get; }

    /// <summary>The driver's name for the pixels; 0 until a frame has taken them in.</summary>
    public uint Id { get; set; }

    public bool IsComing => Id == 0;

    /// <summary>What it takes in the driver, where its smaller copies add a third.</summary>
    public long Bytes => (long)(Picture.Width >> Halvings) * (Picture.Height >> Halvings) * 4 * 4 / 3;

    /// <summary>The number of the last frame that wanted it.</summary>
    public int LastWanted { get; set; }

    /// <summary>A frame was shown without the picture, so it fades in.</summary>
    public bool IsLate { get; set; }

    /// <summary>The real time at which the pixels arrived.</summary>
    public double Arrival { get; set; }

    /// <summary>True for the first who asks: a decoder that begins, or whoever wants the copy no more and so stops it.</summary>
    public bool Claim() => Interlocked.Exchange(ref _isClaimed, 1) == 0;

    private uint Fetch(Uploader uploader)
    {
        if (!Claim())
        {
            return 0;
        }

        // The decoder waits, so that decoded pictures cannot pile up before the driver.
        using var pixels = new Mipmaps(Picture.Decode(Halvings));
        return uploader.Add(pixels).Result;
    }
}
