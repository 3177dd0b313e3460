using Quorvel.Engine.Animation;

namespace Quorvel.Game.Framework;

/// <summary>
/// Plays music, effects, voices and the announcer's system voice. Sounds are asset paths, or streams that say how several
/// of them follow each other.
/// </summary>
public sealed partial class Sound : Module
{
    private const float FadeSeconds = 1;
    private const float SeScale = 0.6f;

    private static readonly Dictionary<string, int> StartFrames = [];

    private static AudioObject? bgm;
    private static AudioObject? sysVoice;
    private static AudioObjectPool? sePool;
    private static AudioObjectPool? voicePool;

    private static float bgmVolume;
    private static float bgmMasterVolume;
    private static float seVolume;
    private static float voiceVolume;
    private static float sysVoiceVolume;
    private static string? currBgmResource;

    // There is one fade-out at a time; what is asked for meanwhile waits for its end.
    private static bool _isFadingOut;
    private static (string Path, bool Loop)? _nextBgm;
    private static Action? _onBgmStopped;

    static Sound() => Reset();

    public static Cue Clicks { get; private set; } = new();

    public static Cue Dialogs { get; private set; } = new();

    public static void SetBgmVolume(float volume)
    {
        bgmVolume = volume;
        bgm?.SetVolume(GetBgmVolume());
    }

    /// <summary>A factor on the music's volume, by which cut-ins silence it for a while.</summary>
    public static void SetBgmMasterVolume(float volume)
    {
        bgmMasterVolume = volume;
        bgm?.SetVolume(GetBgmVolume());
    }

    public static float GetBgmVolume() => bgmVolume * bgmMasterVolume;

    public static float GetBgmMasterVolume() => bgmMasterVolume;

    public static void SetSeVolume(float volume) => seVolume = volume * SeScale;

    public static void SetVoiceVolume(float volume) => voiceVolume = volume;

    public static void SetSysVoiceVolume(float volume)
    {
        sysVoiceVolume = volume;
        sysVoice?.SetVolume(volume);
    }

    /// <summary>
    /// Changes the music: what plays fades out first, and the last request wins. The path started last is ignored until
    /// <see cref="StopBgm"/>.
    /// </summary>
    public static void PlayBgm(string? resourcePath, bool loop)
    {
        if (resourcePath is not null && bgm is not null && (resourcePath != currBgmResource || _nextBgm is not null))
        {
            _nextBgm = (resourcePath, loop);
            FadeOutBgm();
        }
    }

    public static void StopBgm(Action? callback = null)
    {
        currBgmResource = null;
        _nextBgm = null;
        _onBgmStopped += callback;
        FadeOutBgm();
    }

    /// <summary>Plays an effect and returns its source. The fifth at a time takes over the source of the oldest.</summary>
    public static AudioObject? PlaySe(string? resourcePath, Action? callback = null, bool loop = false) =>
        Play(sePool, seVolume, resourcePath, callback, loop);

    public static void PlaySe(SoundStream? stream, Action? onComplete = null) =>
        Play(stream, seVolume, static (path, done) => PlaySe(path, done), onComplete);

    /// <summary>
    /// Plays an effect unless it has begun in this very frame. For things that happen in numbers: copies of one sound would
    /// add up, and crowd out the others.
    /// </summary>
    public static void PlaySeOnce(string? resourcePath)
    {
        if (resourcePath is not null && StartFrames.GetValueOrDefault(resourcePath, -1) != Clock.Frame)
        {
            StartFrames[resourcePath] = Clock.Frame;
            PlaySe(resourcePath);
        }
    }

    public static void StopSe() => sePool?.RecycleAll();

    /// <summary>Plays a character's voice and returns its source, as <see cref="PlaySe(string?, Action?, bool)"/> does.</summary>
    public static AudioObject? PlayVoice(string? resourcePath, Action? callback = null, bool loop = false) =>
        Play(voicePool, voiceVolume, resourcePath, callback, loop);

    [Vocabulary]
    public static void PlayVoice(SoundStream? stream, Action? onComplete = null) =>
        Play(stream, voiceVolume, static (path, done) => PlayVoice(path, done), onComplete);

    [Vocabulary]
    public static void StopVoice() => voicePool?.RecycleAll();

    /// <summary>Lets the announcer speak. An interrupted line never calls back.</summary>
    public static void PlaySysVoice(string? resourcePath, Action? callback = null)
    {
        if (resourcePath is null || sysVoiceVolume <= 0 || sysVoice is null)
        {
            callback?.Invoke();
            return;
        }

        sysVoice.Stop();
        sysVoice.Play(resourcePath, () => callback?.Invoke());
    }

    public static void PlaySysVoice(SoundStream? stream, Action? onComplete = null) =>
        Play(stream, sysVoiceVolume, static (path, done) => PlaySysVoice(path, done), onComplete);

    public static new void Reset()
    {
        bgm = sysVoice = null;
        sePool = voicePool = null;
        bgmVolume = seVolume = voiceVolume = sysVoiceVolume = 0.5f;
        bgmMasterVolume = 0.6f;
        (Clicks, Dialogs) = (new(), new());
        StartFrames.Clear();
        ForgetBgm();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The new source is silent, so any music may start.
        ForgetBgm();
        bgm = Need<AudioObject>("BgmAudioSource");
        bgm.SetVolume(GetBgmVolume());
        bgm.SetLoop(true);
        sysVoice = Need<AudioObject>("SystemVoiceAudioSource");
        sysVoice.SetVolume(sysVoiceVolume);
        sePool = Need<AudioObjectPool>("SeAudioSource");
        voicePool = Need<AudioObjectPool>("VoiceAudioSource");
    }

    private static void ForgetBgm()
    {
        currBgmResource = null;
        _nextBgm = null;
        _onBgmStopped = null;
        _isFadingOut = false;
    }

    private static void FadeOutBgm()
    {
        if (_isFadingOut)
        {
            return;
        }

        if (bgm?.IsPlay() == true)
        {
            _isFadingOut = true;
            FadeBgm(bgm, 0).Then(GoOnAfterBgm);
        }
        else
        {
            GoOnAfterBgm();
        }
    }

    private static void GoOnAfterBgm()
    {
        var (next, onStopped) = (_nextBgm, _onBgmStopped);
        _nextBgm = null;
        _onBgmStopped = null;
        _isFadingOut = false;
        bgm?.Stop();
        if (next is var (path, loop) && bgm is not null)
        {
            currBgmResource = path;
            bgm.Play(path, null);
            bgm.SetLoop(loop);
            FadeBgm(bgm, 1);
        }

        onStopped?.Invoke();
    }

    private static Tween FadeBgm(AudioObject music, float to)
    {
        // Silenced music does not tell how far a fade was.
        var from = GetBgmVolume() > 0 ? music.GetVolume() / GetBgmVolume() : 1;
        return Tweens.Value(music, from, to, FadeSeconds, part => music.SetVolume(GetBgmVolume() * part)).Ease(Easing.OutCubic);
    }

    private static AudioObject? Play(AudioObjectPool? pool, float volume, string? resourcePath, Action? callback, bool loop)
    {
        if (pool is null)
        {
            callback?.Invoke();
            return null;
        }

        // Callers keep the source and play it again, also one that they got while muted.
        var source = pool.Get();
        source.SetVolume(volume);
        if (resourcePath is null || volume <= 0)
        {
            pool.Recycle(source);
            callback?.Invoke();
            return source;
        }

        source.SetLoop(loop);
        source.Play(resourcePath, () =>
        {
            pool.Recycle(source);
            callback?.Invoke();
        });
        return source;
    }

    private static void Play(SoundStream? stream, float volume, PlayMethod play, Action? onComplete)
    {
        if (stream is not null && volume > 0)
        {
            PlaySoundStream(stream.GetRoot(), play, onComplete);
        }
        else
        {
            onComplete?.Invoke();
        }
    }
}
