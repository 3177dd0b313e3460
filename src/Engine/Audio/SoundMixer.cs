using System.Collections.Concurrent;

namespace Quorvel.Engine.Audio;

/// <summary>Mixes everything that plays into one stream of stereo samples for the sound device.</summary>
public static class SoundMixer
{
    /// <summary>Sample pairs a second.</summary>
    public const int SampleRate = 44100;

    private const int MostVoices = 16;

    private static readonly ConcurrentQueue<SoundVoice> New = new();
    private static readonly List<SoundVoice> Voices = [];

    /// <summary>Set by whoever reads the samples; without a listener nothing is decoded.</summary>
    public static bool HasListener { get; set; }

    /// <summary>Writes the next samples, left and right taking turns. Called by one thread, any but the main one.</summary>
    public static void Read(Span<float> samples)
    {
        samples.Clear();
        while (New.TryDequeue(out var voice))
        {
            if (Voices.Count < MostVoices)
            {
                Voices.Add(voice);
            }
        }

        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            if (!TryMix(Voices[i], samples))
            {
                Voices[i].Dispose();
                Voices.RemoveAt(i);
            }
        }

        foreach (ref var sample in samples)
        {
            sample = Math.Clamp(sample, -1, 1);
        }
    }

    internal static void Add(SoundClip clip, VoiceSettings settings)
    {
        if (HasListener)
        {
            New.Enqueue(new(clip, settings));
        }
    }

    internal static void Reset()
    {
        HasListener = false;
        New.Clear();
        Voices.Clear();
    }

    private static bool TryMix(SoundVoice voice, Span<float> samples)
    {
        try
        {
            return voice.MixInto(samples);
        }
        catch (Exception fault)
        {
            OutsideWork.Post(() => GameLog.Error($"The sound {voice.Name} cannot be played: {fault.Message}"));
            return false;
        }
    }
}
