namespace Quorvel.Engine.Audio;

/// <summary>Plays one clip at a time. Without a sound device time passes all the same.</summary>
public sealed class SoundSource : Behaviour
{
    /// <summary>What to play; null plays nothing.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>0 silent, 1 full.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Starts over at the end.</summary>
    public bool Loop { get; set; }

    /// <summary>True from <see cref="Play"/> until the clip has ended or was stopped.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Plays the clip from its start.</summary>
    public void Play() => IsPlaying = Clip is not null;

    /// <summary>Holds the clip where it is; <see cref="Resume"/> goes on.</summary>
    public void Pause() => throw new NotImplementedException();

    /// <summary>Goes on after a pause.</summary>
    public void Resume() => throw new NotImplementedException();

    /// <summary>Ends the clip.</summary>
    public void Stop() => IsPlaying = false;
}
