namespace Quorvel.Engine.Audio;

/// <summary>Plays one clip at a time. Without a sound device time passes all the same.</summary>
public sealed class SoundSource : Behaviour
{
    private float _volume = 1;
    private bool _loop;
    [NotCopied] private VoiceSettings? _voice;
    [NotCopied] private double _seconds;
    [NotCopied] private double _startTime;
    [NotCopied] private double? _pauseTime;

    /// <summary>What to play next; null plays nothing.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>0 silent, 1 full.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            _voice?.Volume = value;
        }
    }

    /// <summary>Starts over at the end.</summary>
    public bool Loop
    {
        get => _loop;
        set
        {
            _loop = value;
            _voice?.Loop = value;
        }
    }

    /// <summary>True from <see cref="Play"/> until the clip has ended or was stopped.</summary>
    public bool IsPlaying => _voice is not null;

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not { } clip)
        {
            return;
        }

        _seconds = clip.Seconds;
        _startTime = Clock.RealTime;
        _pauseTime = null;
        _voice = new() { Volume = _volume, Loop = _loop };
        SoundMixer.Add(clip, _voice);
        SoundSources.Add(this);
    }

    /// <summary>Holds the clip where it is; <see cref="Resume"/> goes on.</summary>
    public void Pause()
    {
        _pauseTime ??= Clock.RealTime;
        _voice?.IsPaused = true;
    }

    /// <summary>Goes on after a pause.</summary>
    public void Resume()
    {
        _startTime += Clock.RealTime - (_pauseTime ?? Clock.RealTime);
        _pauseTime = null;
        _voice?.IsPaused = false;
    }

    /// <summary>Ends the clip.</summary>
    public void Stop()
    {
        if (_voice is not null)
        {
            _voice.IsStopped = true;
            _voice = null;
            SoundSources.Remove(this);
        }
    }

    /// <summary>Notes the end of the clip. What the device has not played yet still sounds.</summary>
    internal void Step()
    {
        if (_pauseTime is not null || Clock.RealTime - _startTime < _seconds)
        {
            return;
        }

        if (_loop && _seconds > 0)
        {
            _startTime += _seconds;
        }
        else
        {
            _voice = null;
            SoundSources.Remove(this);
        }
    }

    /// <inheritdoc/>
    protected override void OnDisabled() => Stop();
}
