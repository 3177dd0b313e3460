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
        var (colours, sizes, bold) = (new Stack<Colour32>(), new Stack<float>(), 0);
        for (var i = 0; i < text.Length;)
        {
            if (tags && text[i] == '<' && text.IndexOf('>', i) is var end and > 0
                && Apply(text.AsSpan(i + 1, end - i - 1), colours, sizes, ref bold))
            {
                i = end + 1;
                continue;
            }

            var valid = Rune.TryGetRuneAt(text, i, out var rune);
            var character = valid ? rune.Value : Rune.ReplacementChar.Value;
            if (character != '\r')
            {
                letters.Add(new()
                {
                    Character = character,
                    Index = i,
                    Glyph = face.Find(character is '\n' or '\t' ? ' ' : character),
                    Size = sizes.Count > 0 ? sizes.Peek() : size,
                    Bold = bold > 0,
                    Colour = colours.Count > 0 ? colours.Peek() : null,
                });
            }

            i += valid ? rune.Utf16SequenceLength : 1;
        }
    }

    private static bool Apply(ReadOnlySpan<char> tag, Stack<Colour32> colours, Stack<float> sizes, ref int bold)
    {
        switch (tag)
        {
            case "b":
                bold++;
                return true;
            case "/b" when bold > 0:
                bold--;
                return true;
            case "/color":
                return colours.TryPop(out _);
            case "/size":
                return sizes.TryPop(out _);
        }

        if (tag.StartsWith("color=#") && ReadColour(tag[7..]) is { } colour)
        {
            colours.Push(colour);
            return true;
        }

        if (tag.StartsWith("size=") && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out var size)
            && size is > 0 and < 1000)
        {
            sizes.Push(size);
            return true;
        }

        return false;
    }

    private static Colour32? ReadColour(ReadOnlySpan<char> hex)
    {
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
        {
            return null;
        }

        return new(hex.Length == 6 ? (value << 8) | 0xFF : value);
    }
}
