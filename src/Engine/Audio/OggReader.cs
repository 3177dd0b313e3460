using NVorbis;

namespace Quorvel.Engine.Audio;

/// <summary>Decodes ogg files.</summary>
internal sealed class OggReader(Stream file) : SoundReader
{
    private readonly VorbisReader _vorbis = new(file);

    public override int Channels => _vorbis.Channels;

    public override int SampleRate => _vorbis.SampleRate;

    public override double Seconds => _vorbis.TotalTime.TotalSeconds;

    public override int Read(float[] samples) => _vorbis.ReadSamples(samples, 0, samples.Length - (samples.Length % Channels));

    public override void Rewind() => _vorbis.SeekTo(0);

    public override void Dispose() => _vorbis.Dispose();
}
