using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvel.Engine.Typesetting;

/// <summary>Sets a text in lines. One layout serves every text, one after the other.</summary>
internal sealed class TextLayout
{
    /// <summary>Height that a line of letters takes, in parts of their size; half of it lies above their middle.</summary>
    public const float LetterBox = 1.2f;

    private const int ShortestLine = 4;
    private const int MostLettersMoved = 8;

    private readonly List<Letter> _letters = [];
    private readonly List<Line> _lines = [];

    /// <summary>The layout that was worked out last.</summary>
    public static TextLayout Shared { get; } = new();

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>Width of the longest line and height of them all.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Sets a text; a width of 0 never breaks a line.</summary>
    public void Set(string text, in TextStyle style, float size, float width)
    {
        TagReader.Read(text, style.Face, size, style.Tags, _letters);
        _lines.Clear();
        var letters = CollectionsMarshal.AsSpan(_letters);
        var continues = false;
        for (var first = 0; first <= letters.Length;)
        {
            var line = new Line { First = first, End = FindEnd(letters, first, style.Spacing, width, out var next), Size = size };
            // What a player types (it has no tags) must not jump between lines under the caret.
            if (next == line.End && style.Tags)
            {
                line.End = next = ChooseEnd(letters, line, style.Spacing, width);
            }

            if (line.End > line.First)
            {
                line.Size = 0;
                Measure(letters, style.Spacing, ref line);
            }

            var isLast = next > line.End;
            line.IsWrapped = continues || !isLast;
            continues = !isLast;
            _lines.Add(line);
            first = next;
        }

        Stack(style);
    }

    /// <summary>The line's end and, in <paramref name="next"/>, the start of the one after it; past the text for the last.</summary>
    private static int FindEnd(ReadOnlySpan<Letter> letters, int first, float spacing, float width, out int next)
    {
        var (x, lastBreak) = (0f, -1);
        for (var i = first; i < letters.Length; i++)
        {
            if (letters[i].Character == '\n')
            {
                next = i + 1;
                return i;
            }

            if (i > first && LineBreaks.Allows(letters[i - 1].Character, letters[i].Character))
            {
                lastBreak = i;
            }

            x += letters[i].Glyph.Advance * letters[i].Size;
            // The tolerance lets a text fit into the width that was measured for it.
            if (width > 0 && x > width + 0.01f && i > first && !letters[i].IsSpace)
            {
                next = lastBreak > 0 ? lastBreak : i;
                return next;
            }

            x += spacing * letters[i].Size;
        }

        next = letters.Length + 1;
        return letters.Length;
    }

    /// <summary>
    /// Where a full line ends best: before a phrase, and so that more than a few letters are left for the paragraph's last line.
    /// Neither is worth another line.
    /// </summary>
    private static int ChooseEnd(ReadOnlySpan<Letter> letters, in Line line, float spacing, float width)
    {
        int? best = null;
        var fewestLines = CountRest(letters, line.End, spacing, width).Lines;
        for (var end = line.End; end >= Math.Max(line.End - MostLettersMoved, line.First + ShortestLine); end--)
        {
            var (before, after) = (letters[end - 1].Character, letters[end].Character);
            if (!LineBreaks.Allows(before, after))
            {
                continue;
            }

            var (lines, lastLetters) = CountRest(letters, end, spacing, width);
            if (lines > fewestLines || lastLetters < ShortestLine)
            {
                continue;
            }

            if (LineBreaks.BeginsPhrase(before, after))
            {
                return end;
            }

            best ??= end;
        }

        return best ?? line.End;
    }

    /// <summary>The lines that the rest of a paragraph fills, and the letters in the last of them.</summary>
    private static (int Lines, int LastLetters) CountRest(ReadOnlySpan<Letter> letters, int first, float spacing, float width)
    {
        for (var lines = 1; ; lines++)
        {
            var end = FindEnd(letters, first, spacing, width, out var next);
            if (next > end)
            {
                return (lines, end - first);
            }

            first = next;
        }
    }

    private static void Measure(Span<Letter> letters, float spacing, ref Line line)
    {
        var x = 0f;
        foreach (ref var letter in letters[line.First..line.End])
        {
            letter.X = x;
            line.Size = Math.Max(line.Size, letter.Size);
            if (!letter.IsSpace)
            {
                line.Width = letter.End;
            }

            x = letter.End + (spacing * letter.Size);
        }
    }

    private void Stack(in TextStyle style)
    {
        var (width, middle) = (0f, 0f);
        var lines = CollectionsMarshal.AsSpan(_lines);
        for (var i = 0; i < lines.Length; i++)
        {
            ref var line = ref lines[i];
            middle += i == 0 ? line.Size * LetterBox / 2 : line.Size * style.Face.LineHeight * style.LineSpacing;
            line.BaseLine = middle + (line.Size * style.Face.Middle);
            width = Math.Max(width, line.Width);
        }

        Size = new(width, middle + (lines[^1].Size * LetterBox / 2));
    }

    /// <summary>A line of letters.</summary>
    internal struct Line
    {
        public int First;
        public int End;
        public float Width;

        /// <summary>True when its paragraph has more lines.</summary>
        public bool IsWrapped;

        /// <summary>The size of its largest letter.</summary>
        public float Size;

        /// <summary>Distance of the base line from the top of the text.</summary>
        public float BaseLine;
    }
}

/// <summary>What the setting of a text depends on, apart from its size; the spacing between letters is a part of it.</summary>
internal readonly record struct TextStyle(FontFace Face, float Spacing, float LineSpacing, bool Tags);
