using Quorvel.Engine;
using Quorvel.Engine.Audio;

namespace Quorvel.Tools.Sounds;

/// <summary>What a player hears of a sound file who has changed no volume.</summary>
/// <param name="OverMusic">Its loudest moment, in dB over the music.</param>
/// <param name="Tail">How far its last 0.005 seconds lie below its loudest, in dB.</param>
public sealed record SoundMeasure(string Name, double Seconds, double OverMusic, double Tail)
{
    // As scripts/render-sound.sh levels them: music in LUFS, and how much louder the game plays the announcer.
    private const double Music = -18;
    private const double AnnouncerGain = 4.4;

    public static SoundMeasure Of(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var samples = Play(SoundClip.Read(name, File.ReadAllBytes(file)));
        var isCall = Path.GetFileName(Path.GetDirectoryName(file)) == "systemvoice";
        var powers = samples.Chunk(SoundMixer.SampleRate / 200 * 2).Select(static part => part.Average(static sample => sample * sample)).ToList();
        return new(
            name, samples.Length / 2.0 / SoundMixer.SampleRate,
            Loudness.OfLoudestMoment(samples) - Music + (isCall ? AnnouncerGain : 0),
            10 * Math.Log10((powers[^1] + 1e-9) / powers.Max()));
    }

    /// <summary>All samples, as the mixer gives them to the device.</summary>
    private static float[] Play(SoundClip clip)
    {
        SoundMixer.HasListener = true;
        var source = new SceneObject(clip.Name).Add<SoundSource>();
        source.Clip = clip;
        source.Play();
        var samples = new float[2 * (int)Math.Round(clip.Seconds * SoundMixer.SampleRate)];
        SoundMixer.Read(samples);
        source.Stop();
        SoundMixer.Read(new float[2]);
        return samples;
    }
}
