using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Web;

namespace Quorvel.Engine.Movies;

/// <summary>
/// Plays moving pictures: an animated WebP file, and the ogg file of the same name beside it for its sound. The pictures
/// appear in a texture; whoever shows it takes it from there.
/// </summary>
public sealed class MoviePlayer : Behaviour
{
    private string _url = "";
    [NotCopied] private MovieFile? _file;
    [NotCopied] private Routine? _preparing;
    [NotCopied] private double _startTime;
    [NotCopied] private bool _isDecoding;

    /// <summary>Where the pictures are: an address on the web, or a file of this machine. Another address ends what plays.</summary>
    public string Url
    {
        get => _url;
        set
        {
            Close();
            _url = value;
        }
    }

    /// <summary>Starts over at the end.</summary>
    public bool Loop { get; set; }

    /// <summary>Plays the sound; null for a silent movie.</summary>
    public SoundSource? Sound { get; set; }

    /// <summary>True once the first picture is there.</summary>
    public bool IsPrepared => Picture is not null;

    /// <summary>True from <see cref="Play"/> until the end or <see cref="Stop"/>.</summary>
    [field: NotCopied]
    public bool IsPlaying { get; private set; }

    /// <summary>The picture that is due, from 0; <see cref="FrameCount"/> once the movie is over.</summary>
    [field: NotCopied]
    public int Frame { get; private set; }

    /// <summary>How many pictures there are, 0 until it is prepared.</summary>
    public int FrameCount => _file?.FrameCount ?? 0;

    /// <summary>Shows the present picture; null until it is prepared.</summary>
    [field: NotCopied]
    public Texture? Picture { get; private set; }

    /// <summary>Fetches the movie and makes its first picture ready.</summary>
    public void Prepare()
    {
        if (!IsPrepared && _preparing is not { IsDone: false })
        {
            _preparing = Routines.Start(Object, PrepareSteps());
        }
    }

    /// <summary>Plays from the start; nothing until it is prepared.</summary>
    public void Play()
    {
        if (IsPrepared)
        {
            IsPlaying = true;
            Frame = 0;
            _startTime = Clock.RealTime;
            Sound?.Loop = false;
            Sound?.Play();
        }
    }

    /// <summary>Ends it where it is.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Sound?.Stop();
    }

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (!IsPlaying || _file is null)
        {
            return;
        }

        var frame = _file.FrameAt(Clock.RealTime - _startTime);
        if (frame >= FrameCount && Loop)
        {
            _startTime += _file.Seconds;
            frame = Math.Min(_file.FrameAt(Clock.RealTime - _startTime), FrameCount - 1);
            Sound?.Play();
        }

        IsPlaying = frame < FrameCount;
        if (frame != Frame)
        {
            Frame = frame;
            Show(_file, Math.Min(frame, FrameCount - 1));
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => Close();

    private void Close()
    {
        Stop();
        _preparing?.Stop();
        _file?.Dispose();
        _file = null;
        Picture = null;
        Frame = 0;
        _isDecoding = false;
    }

    private IEnumerator<object?> PrepareSteps()
    {
        var (pictures, sound) = (Fetch(_url), Fetch(Path.ChangeExtension(_url, ".ogg")));
        yield return pictures;
        yield return sound;
        var opening = new AsyncOperation<(MovieFile? File, SoundClip? Sound)>();
        OutsideWork.Run(() => Open(pictures.Result, sound.Result), opening.Complete, fault =>
        {
            GameLog.Error($"The movie {_url} cannot be shown: {fault.Message}");
            opening.Complete(default);
        });
        yield return opening;
        if (opening.Result.File is { } file)
        {
            _file = file;
            Picture = new(_url, file.Width, file.Height, new byte[file.Width * file.Height * 4]) { HasMipmaps = false };
            file.CopyTo(Picture.Pixels);
            Sound?.Clip = opening.Result.Sound;
        }
    }

    private static (MovieFile File, SoundClip? Sound) Open(byte[]? pictures, byte[]? sound)
    {
        var file = new MovieFile(pictures ?? throw new InvalidDataException("It is not there."));
        file.Decode(0);
        return (file, sound is null ? null : SoundClip.Read("movie", sound));
    }

    /// <summary>The bytes at an address; null when there are none.</summary>
    private static AsyncOperation<byte[]> Fetch(string url)
    {
        if (!url.StartsWith("http", StringComparison.Ordinal))
        {
            return OutsideWork.Start(() => File.Exists(url) ? File.ReadAllBytes(url) : null);
        }

        var fetching = new AsyncOperation<byte[]>();
        Routines.Start(null, FetchSteps(url, fetching));
        return fetching;
    }

    private static IEnumerator<object?> FetchSteps(string url, AsyncOperation<byte[]> fetching)
    {
        var download = new WebDownload(url);
        yield return download.Request;
        fetching.Complete(download.Error is null ? download.Body : null);
    }

    /// <summary>Decodes a picture while frames go on. Those that fall due meanwhile are left out, but for the latest.</summary>
    private void Show(MovieFile file, int frame)
    {
        if (_isDecoding)
        {
            return;
        }

        _isDecoding = true;
        OutsideWork.Run(
            () =>
            {
                file.Decode(frame);
                return file;
            },
            decoded =>
            {
                if (_file == decoded && Picture is { } picture)
                {
                    _isDecoding = false;
                    file.CopyTo(picture.Pixels);
                    picture.Touch();
                    if (Math.Min(Frame, FrameCount - 1) is var due && due != frame)
                    {
                        Show(file, due);
                    }
                }
            });
    }
}
