using Quorvel.Engine.Typesetting;

namespace Quorvel.Engine.Ui;

/// <summary>A font; "Arial.ttf" among the engine's own assets is the standard one.</summary>
public sealed class FontAsset(string name, ReadOnlyMemory<byte> file) : IAsset
{
    private FontFace? _face;

    /// <summary>The font of texts that name none. It lends other fonts the characters they lack, any kanji among them.</summary>
    public static FontAsset Standard { get; } = new("Arial.ttf", EmbeddedFiles.Read("Mplus1-SemiBold.otf"));

    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The font file.</summary>
    public ReadOnlyMemory<byte> File { get; } = file;

    /// <summary>Asked first for the characters that this font lacks; to be set before the font is used.</summary>
    public FontAsset? Next { get; init; }

    /// <summary>False for a character that neither this font nor one that lends to it has: a box would stand in its place.</summary>
    public bool Has(char character) => Face.Find(character).Number != 0;

    /// <summary>The letters; those of the standard font when the file is damaged.</summary>
    internal FontFace Face => _face ??= FontFace.Read(Name, File, Next) ?? Standard.Face;
}
