namespace Quorvel.Engine.Audio;

/// <summary>Decodes a sound from its start to its end.</summary>
internal abstract class SoundReader : IDisposable
{
    public abstract int Channels { get; }

    public abstract int SampleRate { get; }

    public abstract double Seconds { get; }

    /// <summary>Tells ogg and wav files apart by their first bytes.</summary>
    public static SoundReader Open(Stream file)
    {
        try
        {
            var start = new byte[4];
            file.ReadExactly(start);
            file.Position = 0;
            return start.AsSpan().SequenceEqual("RIFF"u8) ? new WavReader(file) : new OggReader(file);
        }
        catch (Exception fault) when (fault is not InvalidDataException)
        {
            throw new InvalidDataException($"This is no ogg or wav sound: {fault.Message}", fault);
        }
    }

    /// <summary>Writes samples from -1 to 1, the channels taking turns; answers how many, 0 at the end.</summary>
    public abstract int Read(float[] samples);

    /// <summary>Goes back to the start.</summary>
    public abstract void Rewind();

    public abstract void Dispose();
}
