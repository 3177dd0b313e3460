/*
 * Wraps a Vorbis decoder around a seekable stream that this reader owns, and replaces the decoder
 * to start over.
 */
using NVorbis;

namespace Quorvel.Engine.Audio;

/// <summary>Decodes ogg files.</summary>
internal sealed class OggReader(Stream file) : SoundReader
{
    private VorbisReader _vorbis = new(file, closeOnDispose: false);

    public override int Channels => _vorbis.Channels;

    public override int SampleRate => _vorbis.SampleRate;

    public override double Seconds => _vorbis.TotalTime.TotalSeconds;

    /// <summary>
    /// Asks for whole sample groups only: with 2 channels, a buffer of 4097 takes at most 4096.
    /// </summary>
    public override int Read(float[] samples) => _vorbis.ReadSamples(samples, 0, samples.Length - (samples.Length % Channels));

    // Seeking drops the first samples of some files.
    public override void Rewind()
    {
        // The stream stays open here, so the next decoder can read it from position 0.
        _vorbis.Dispose();
        file.Position = 0;
        _vorbis = new(file, closeOnDispose: false);
    }

    public override void Dispose()
    {
        _vorbis.Dispose();
        file.Dispose();
    }
}
