using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Typesetting;

/// <summary>One character of a text as it is set.</summary>
internal struct Letter
{
    public int Character;

    /// <summary>Where the character stands in the text, in UTF-16 units.</summary>
    public int Index;

    public Glyph Glyph;
    public float Size;
    public bool Bold;

    /// <summary>The colour that a tag gave; null for the text's own.</summary>
    public Colour32? Colour;

    /// <summary>True when a new line may begin here.</summary>
    public bool MayBeginLine;

    /// <summary>Distance from the start of the line.</summary>
    public float X;

    /// <summary>Where the letter ends in its line.</summary>
    public readonly float End => X + (Glyph.Advance * Size);

    public readonly bool IsSpace => Character is ' ' or '\n' or '\t' or 0x3000;
}
