using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Texture = Quorvel.Engine.Drawing.Texture;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// The pixels of packed pictures, which only the graphics driver holds. They are fetched as large as frames draw them, and those
/// not drawn for longest go when too many lie idle.
/// </summary>
internal sealed class PictureStore(TextureStore textures, Uploader uploader) : IDisposable
{
    private const float FadeSeconds = 0.12f;

    /// <summary>All copies, those still on their way included.</summary>
    private readonly Dictionary<(PackedTexture Picture, int Halvings), PictureCopy> _copies = [];

    /// <summary>The pictures of the present frame, and how often their sides may be halved for it.</summary>
    private readonly Dictionary<PackedTexture, int> _wanted = [];
    private int _coming;
    private int _frame;
    private double _fadesUntil = double.NegativeInfinity;

    /// <summary>
    /// Bytes in the driver for pictures that the present frame does not show. What it does show is not counted: in a large window
    /// it would leave no room for what a cut-in hides for a moment.
    /// </summary>
    public long Budget { get; set; } = 96 << 20;

    public long Bytes { get; private set; }

    /// <summary>Counts the pictures that have arrived.</summary>
    public int Arrivals { get; private set; }

    public bool IsFetching => _coming > 0;

    /// <summary>True from the start of a fade until a frame has shown its end.</summary>
    public bool IsFading { get; private set; }

    /// <summary>Begins a frame that wants no picture yet.</summary>
    public void Begin()
    {
        _frame++;
        _wanted.Clear();
    }

    /// <summary>Notes the pictures of passes, at the size at which they are drawn on a screen; whole without one.</summary>
    public void Want(IReadOnlyList<DrawPass> passes, PixelArea? screen)
    {
        for (var i = 0; i < passes.Count; i++)
        {
            var pass = passes[i];
            var size = pass.Target is { } target ? new(target.Width, target.Height) : new Vector2(screen?.Width ?? 0, screen?.Height ?? 0);
            foreach (ref readonly var command in pass.Commands)
            {
                if (command.Texture is PackedTexture picture && _wanted.GetValueOrDefault(picture, DrawnSize.MostHalvings) is > 0 and var before)
                {
                    var triangles = pass.Vertices.Slice(command.First, command.Count);
                    _wanted[picture] = screen is null ? 0
                        : Math.Min(before, DrawnSize.Halvings(triangles, picture, pass.ViewProjection, size * pass.Viewport.Size));
                }

                if (command.Texture.Changes.Count > 0)
                {
                    // Renewed in the middle of a frame, it would have the driver finish all that was drawn before.
                    textures.Bind(command.Texture, 0);
                }

                for (var clip = command.Clip; clip is not null; clip = clip.Outer)
                {
                    if (clip.Shape is PackedTexture shape)
                    {
                        _wanted[shape] = 0;
                    }
                }
            }
        }
    }

    /// <summary>Keeps the pictures that will be wanted soon. They are sent for one at a time, and no frame waits for them.</summary>
    public void Expect(IReadOnlyList<PicturesAhead> expected)
    {
        for (var i = 0; i < expected.Count; i++)
        {
            var ahead = expected[i];
            for (var j = 0; j < ahead.Pictures.Count; j++)
            {
                Expect(ahead.Pictures[j], ahead.Halvings);
            }
        }
    }

    /// <summary>Sends for what is wanted and takes in what has come; true when every wanted picture can be drawn at some size.</summary>
    public bool Fetch(TimeSpan patience)
    {
        foreach (var (picture, halvings) in _wanted)
        {
            Order(picture, halvings, patience);
        }

        IsFading &= Clock.RealTime - Clock.RealDelta < _fadesUntil;
        KeepToBudget();
        if (!IsFetching)
        {
            return true;
        }

        DropUnwanted();
        Await(patience);
        TakeIn();
        KeepToBudget();
        return Coming(IsMissing).Count == 0;
    }

    /// <summary>Binds a texture to a numbered unit and answers how far it has faded in: 0 while there is nothing to draw.</summary>
    public float Bind(Texture texture, int unit)
    {
        if (texture is not PackedTexture picture)
        {
            textures.Bind(texture, unit);
            return 1;
        }

        if (Best(picture) is not { } copy)
        {
            CopyFor(picture, _wanted[picture])!.IsLate = true;
            return 0;
        }

        textures.Bind(copy.Id, unit);
        return copy.IsLate ? Math.Min((float)(Clock.RealTime - copy.Arrival + Clock.RealDelta) / FadeSeconds, 1) : 1;
    }

    public void Dispose()
    {
        foreach (var copy in _copies.Values)
        {
            copy.Claim();
            uploader.Delete(copy.Fetching.Result);
        }

        uploader.Dispose();
    }

    private void Expect(PackedTexture picture, int halvings)
    {
        if (CopyFor(picture, halvings) is { } copy)
        {
            copy.LastWanted = _frame;
            // As it is kept anyway, it also serves where the frame draws the picture much smaller.
            if (!copy.IsComing && _wanted.GetValueOrDefault(picture) > copy.Halvings)
            {
                _wanted[picture] = copy.Halvings;
            }
        }
        else if (!IsFetching)
        {
            SendFor(picture, halvings);
        }
    }

    private void Order(PackedTexture picture, int halvings, TimeSpan patience)
    {
        // Pictures that only get sharper take turns: a card that comes close would bring all its parts in one frame.
        var isQueued = patience != Timeout.InfiniteTimeSpan && IsFetching && Best(picture) is not null;
        var delay = patience == TimeSpan.Zero ? FrameDrawing.AfterTheFrame : TimeSpan.Zero;
        if ((CopyFor(picture, halvings) ?? (isQueued ? null : SendFor(picture, halvings, delay))) is { } copy)
        {
            copy.LastWanted = _frame;
        }

        if (Best(picture) is { } shown)
        {
            shown.LastWanted = _frame;
        }
    }

    /// <summary>A copy of twice the size will do; a larger one should not be kept for the sake of a tile.</summary>
    private PictureCopy? CopyFor(PackedTexture picture, int halvings) =>
        _copies.GetValueOrDefault((picture, halvings)) ?? _copies.GetValueOrDefault((picture, halvings - 1));

    private PictureCopy SendFor(PackedTexture picture, int halvings, TimeSpan delay = default)
    {
        var copy = _copies[(picture, halvings)] = new(picture, halvings, uploader, delay) { LastWanted = _frame };
        _coming++;
        return copy;
    }

    /// <summary>The wanted copy or, while that is on its way, the sharpest one there is.</summary>
    private PictureCopy? Best(PackedTexture picture)
    {
        var wanted = _wanted[picture];
        var best = Arrived(picture, wanted) ?? Arrived(picture, wanted - 1);
        for (var halvings = 0; best is null && halvings <= DrawnSize.MostHalvings; halvings++)
        {
            best = Arrived(picture, halvings);
        }

        return best;
    }

    private bool IsMissing(PictureCopy copy) => copy.LastWanted == _frame && _wanted.ContainsKey(copy.Picture) && Best(copy.Picture) is null;

    private PictureCopy? Arrived(PackedTexture picture, int halvings) =>
        _copies.GetValueOrDefault((picture, halvings)) is { IsComing: false } copy ? copy : null;

    private List<PictureCopy> Coming(Predicate<PictureCopy> which) => [.. _copies.Values.Where(copy => copy.IsComing && which(copy))];

    /// <summary>Tiles that have flown past must not keep those in the window waiting.</summary>
    private void DropUnwanted()
    {
        foreach (var copy in Coming(copy => copy.LastWanted != _frame && copy.Claim()))
        {
            _copies.Remove((copy.Picture, copy.Halvings));
            _coming--;
        }
    }

    /// <summary>A picture that can be shown less sharp meanwhile is worth no time of a frame.</summary>
    private void Await(TimeSpan patience)
    {
        var awaited = Coming(copy => patience == Timeout.InfiniteTimeSpan || IsMissing(copy));
        Task.WaitAll([.. awaited.Select(static copy => copy.Fetching)], patience);
    }

    private void TakeIn()
    {
        foreach (var copy in Coming(static copy => copy.Fetching.IsCompleted))
        {
            (copy.Id, copy.Arrival) = (copy.Fetching.Result, Clock.RealTime);
            _coming--;
            Bytes += copy.Bytes;
            Arrivals++;
            if (copy.IsLate)
            {
                (IsFading, _fadesUntil) = (true, copy.Arrival + FadeSeconds);
            }
        }
    }

    private void KeepToBudget()
    {
        for (var (idle, oldest) = Unwanted(); idle > Budget; (idle, oldest) = Unwanted())
        {
            uploader.Delete(oldest!.Id);
            _copies.Remove((oldest.Picture, oldest.Halvings));
            Bytes -= oldest.Bytes;
        }
    }

    /// <summary>The bytes of what the present frame does not show, and which of it was shown longest ago.</summary>
    private (long Bytes, PictureCopy? Oldest) Unwanted()
    {
        var (bytes, oldest) = (0L, (PictureCopy?)null);
        foreach (var copy in _copies.Values)
        {
            if (!copy.IsComing && copy.LastWanted < _frame)
            {
                bytes += copy.Bytes;
                oldest = copy.LastWanted < (oldest?.LastWanted ?? _frame) ? copy : oldest;
            }
        }

        return (bytes, oldest);
    }
}
