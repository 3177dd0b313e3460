namespace Quorvel.Engine.Audio;

/// <summary>A sound in memory or streamed from its package.</summary>
public sealed class SoundClip(string name, double seconds, Func<Stream> open) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Length in seconds.</summary>
    public double Seconds { get; } = seconds;

    /// <summary>Opens the encoded sound (ogg or wav).</summary>
    public Stream Open() => open();
}
