/*
 * Mixes one clip into stereo buffers, blending between two neighbouring decoded frames to bridge
 * the clip's sample rate and the mixer's. The first MixInto opens the reader; later calls go on
 * from the kept position, and TryDecode refills the decoded block when it runs out. Each call
 * fades the gain towards what the settings ask for.
 */
namespace Quorvel.Engine.Audio;

/// <summary>One sound on its way to the device.</summary>
internal sealed class SoundVoice(SoundClip clip, VoiceSettings settings) : IDisposable
{
    private readonly float[] _decoded = new float[4096];
    private SoundReader? _reader;
    private int _next;
    private int _count;
    private (float Left, float Right) _from;
    private (float Left, float Right) _to;
    private float _between;
    private float _gain;

    public string Name => clip.Name;

    /// <summary>Adds the sound to stereo samples; false when nothing more will come.</summary>
    public bool MixInto(Span<float> samples)
    {
        if (_reader is null)
        {
            if (settings.IsStopped)
            {
                return false;
            }

            _reader = SoundReader.Open(clip.Open());
            _gain = settings.Volume;
            if (!TryDecode(out _from))
            {
                return false;
            }

            TryDecode(out _to);
        }

        // Loudness changes over the whole run: a jump would crackle.
        var target = settings.IsPaused || settings.IsStopped ? 0 : settings.Volume;
        // A pause first plays one run that fades to 0; after that nothing is decoded, so the sound
        // resumes where it fell silent.
        if (settings.IsPaused && _gain == 0)
        {
            return !settings.IsStopped;
        }

        // Source frames per output frame: a clip at half the mixer's rate gives 0.5, so each pair
        // of frames serves two outputs.
        var step = (float)_reader.SampleRate / SoundMixer.SampleRate;
        var frames = samples.Length / 2;
        var change = (target - _gain) / frames;
        for (var i = 0; i < frames; i++)
        {
            _gain += change;
            samples[i * 2] += (_from.Left + ((_to.Left - _from.Left) * _between)) * _gain;
            samples[(i * 2) + 1] += (_from.Right + ((_to.Right - _from.Right) * _between)) * _gain;
            // With a step above 1 several frames may pass at once; the fraction left over carries
            // into the next output frame and the next call.
            for (_between += step; _between >= 1; _between--)
            {
                _from = _to;
                if (!TryDecode(out _to))
                {
                    return false;
                }
            }
        }

        _gain = target;
        return !settings.IsStopped;
    }

    public void Dispose() => _reader?.Dispose();

    private bool TryDecode(out (float Left, float Right) frame)
    {
        frame = default;
        if (_next >= _count)
        {
            _next = 0;
            _count = _reader!.Read(_decoded);
            // An empty clip gives 0 again after the rewind, which ends the voice instead of
            // looping for ever.
            if (_count == 0 && settings.Loop)
            {
                _reader.Rewind();
                _count = _reader.Read(_decoded);
            }

            if (_count == 0)
            {
                return false;
            }
        }

        var channels = _reader!.Channels;
        // Mono goes to both sides; of more than two channels only the first two are heard.
        frame = (_decoded[_next], _decoded[_next + (channels > 1 ? 1 : 0)]);
        _next += channels;
        return true;
    }
}
