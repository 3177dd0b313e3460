namespace Quorvel.Engine.Ui;

/// <summary>A font; "Arial.ttf" among the engine's own assets is the standard one.</summary>
public sealed class FontAsset(string name, byte[] file) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The font file.</summary>
    public ReadOnlyMemory<byte> File { get; } = file;
}
