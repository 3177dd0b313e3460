/*
 * Walks a string once and turns it into letters, dropping each tag it accepts. An accepted tag
 * changes the state in OpenTags, and every letter takes its size, weight and colour from that
 * state at the moment it is added. Whatever Apply refuses is read again as ordinary characters,
 * beginning with the bracket itself.
 */
using System.Globalization;
using System.Text;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Typesetting;

/// <summary>
/// Reads a text with the tags color=#RRGGBB, b and size=N into letters. What is no tag, or a tag that nobody opened, is
/// shown as it stands.
/// </summary>
internal static class TagReader
{
    public static void Read(string text, FontFace face, float size, bool tags, List<Letter> letters)
    {
        letters.Clear();
        // Most texts have no tags and need no memory for them.
        var open = new OpenTags();
        for (var i = 0; i < text.Length;)
        {
            // IndexOf gives -1 when no bracket closes, and the test for > 0 sends that case on to
            // be shown as text.
            if (tags && text[i] == '<' && text.IndexOf('>', i) is var end and > 0
                && open.Apply(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end + 1;
                continue;
            }

            // Half of a surrogate pair standing alone becomes the replacement character and moves
            // on by one unit.
            var valid = Rune.TryGetRuneAt(text, i, out var rune);
            var character = valid ? rune.Value : Rune.ReplacementChar.Value;
            // Carriage returns are dropped, so "\r\n" gives one line break.
            if (character != '\r')
            {
                letters.Add(new()
                {
                    Character = character,
                    Index = i,
                    Glyph = face.Find(character is '\n' or '\t' ? ' ' : character),
                    Size = open.Sizes is { Count: > 0 } sizes ? sizes.Peek() : size,
                    Bold = open.Bold > 0,
                    Colour = open.Colours is { Count: > 0 } colours ? colours.Peek() : null,
                });
            }

            i += valid ? rune.Utf16SequenceLength : 1;
        }
    }

    /// <summary>
    /// Six digits get full alpha: FF8000 becomes 0xFF8000FF. Eight already carry theirs.
    /// </summary>
    private static Colour32? ReadColour(ReadOnlySpan<char> hex)
    {
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
        {
            return null;
        }

        return new(hex.Length == 6 ? (value << 8) | 0xFF : value);
    }

    /// <summary>
    /// Each kind of tag is counted on its own, so tags may close in another order than they opened.
    /// </summary>
    private struct OpenTags
    {
        public Stack<Colour32>? Colours;
        public Stack<float>? Sizes;
        public int Bold;

        /// <summary>Opens or closes a tag; false when it is none.</summary>
        public bool Apply(ReadOnlySpan<char> tag)
        {
            switch (tag)
            {
                case "b":
                    Bold++;
                    return true;
                case "/b" when Bold > 0:
                    Bold--;
                    return true;
                case "/color":
                    // With nothing open this is false, and the closing tag is shown.
                    return Colours?.TryPop(out _) ?? false;
                case "/size":
                    return Sizes?.TryPop(out _) ?? false;
            }

            if (tag.StartsWith("color=#") && ReadColour(tag[7..]) is { } colour)
            {
                (Colours ??= new()).Push(colour);
                return true;
            }

            // The size replaces the outer one and does not scale it; 0, 1000 and NaN are refused.
            if (tag.StartsWith("size=") && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out var size)
                && size is > 0 and < 1000)
            {
                (Sizes ??= new()).Push(size);
                return true;
            }

            return false;
        }
    }
}
