using Quorvel.Engine.Typesetting;

namespace Quorvel.Engine.Ui;

/// <summary>A font; "Arial.ttf" among the engine's own assets is the standard one.</summary>
public sealed class FontAsset(string name, byte[] file) : IAsset
{
    private readonly Lazy<FontFace?> _face = new(() => FontFace.Read(name, file));

    /// <summary>The font of texts that name none. It holds Japanese, and lends other fonts the characters they lack.</summary>
    public static FontAsset Standard { get; } = new("Arial.ttf", FontFiles.Read("Mplus1-SemiBold.otf"));

    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The font file.</summary>
    public ReadOnlyMemory<byte> File { get; } = file;

    /// <summary>The letters; those of the standard font when the file is damaged.</summary>
    internal FontFace Face => _face.Value ?? Standard.Face;
}
