namespace Quorvel.Engine.Audio;

/// <summary>A sound in memory or streamed from its package.</summary>
public sealed class SoundClip(string name, double seconds, Func<Stream> open) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Length in seconds.</summary>
    public double Seconds { get; } = seconds;

    /// <summary>Takes a whole ogg or wav file; a broken one throws <see cref="InvalidDataException"/>.</summary>
    public static SoundClip Read(string name, byte[] file)
    {
        using var reader = SoundReader.Open(new MemoryStream(file, writable: false));
        return new(name, reader.Seconds, () => new MemoryStream(file, writable: false));
    }

    /// <summary>Opens the encoded sound (ogg or wav).</summary>
    public Stream Open() => open();
}
