using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvel.Engine.Typesetting;

/// <summary>Sets a text in lines. One layout serves every text, one after the other.</summary>
internal sealed class TextLayout
{
    /// <summary>Height that a line of letters takes, in parts of their size; half of it lies above their middle.</summary>
    public const float LetterBox = 1.2f;

    /// <summary>Lets a text fit into the width that was measured for it.</summary>
    public const float Tolerance = 0.01f;

    private readonly List<Letter> _letters = [];
    private readonly List<Line> _lines = [];
    private readonly LineEnds _ends = new();

    /// <summary>The layout that was worked out last.</summary>
    public static TextLayout Shared { get; } = new();

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>True when a paragraph takes more than a line.</summary>
    public bool IsWrapped => _lines.Exists(static line => line.Continues);

    /// <summary>True when the box was too small to keep all phrases whole.</summary>
    public bool TearsPhrase { get; private set; }

    /// <summary>Width of the longest line and height of them all.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Sets a text; a width of 0 never breaks a line. A text may take more lines than it needs where the height has room.</summary>
    public void Set(string text, in TextStyle style, float size, float width, float height = 0)
    {
        TagReader.Read(text, style.Face, size, style.Tags, _letters);
        var letters = CollectionsMarshal.AsSpan(_letters);
        FillLines(letters, style.Spacing, width);
        var room = (height - (size * LetterBox)) / (size * style.Face.LineHeight * style.LineSpacing);
        ChooseEnds(letters, width, spareLines: (int)Math.Clamp(room + 1.01f - _lines.Count, 0, letters.Length));
        foreach (ref var line in CollectionsMarshal.AsSpan(_lines))
        {
            // An empty line is as high as its letters would be.
            line.Size = line.End > line.First ? 0 : size;
            Measure(letters, style.Spacing, ref line);
        }

        Stack(style);
    }

    /// <summary>Puts as much on each line as it holds, and notes where the letters of a paragraph stand on one endless line.</summary>
    private void FillLines(Span<Letter> letters, float spacing, float width)
    {
        _lines.Clear();
        var (first, lastBreak, x) = (0, 0, 0f);
        for (var i = 0; i < letters.Length; i++)
        {
            ref var letter = ref letters[i];
            letter.X = x;
            x = letter.End + (spacing * letter.Size);
            if (letter.Character == '\n')
            {
                _lines.Add(new() { First = first, End = i });
                first = lastBreak = i + 1;
                continue;
            }

            letter.MayBeginLine = width > 0 && i > first && LineBreaks.Allows(letters[i - 1].Character, letter.Character);
            lastBreak = letter.MayBeginLine ? i : lastBreak;
            while (width > 0 && i > first && !letter.IsSpace && letter.End - letters[first].X > width + Tolerance)
            {
                var end = lastBreak > first ? lastBreak : i;
                _lines.Add(new() { First = first, End = end, Continues = true });
                // A word that is longer than a line breaks anywhere.
                letters[end].MayBeginLine = true;
                first = end;
            }
        }

        _lines.Add(new() { First = first, End = letters.Length });
    }

    /// <summary>Ends the lines of each longer paragraph where they read best.</summary>
    private void ChooseEnds(ReadOnlySpan<Letter> letters, float width, int spareLines)
    {
        TearsPhrase = false;
        for (var first = 0; first < _lines.Count; first++)
        {
            var count = _lines.FindIndex(first, static line => !line.Continues) + 1 - first;
            if (count > 1)
            {
                var chosen = _ends.Choose(letters, CollectionsMarshal.AsSpan(_lines).Slice(first, count), width, spareLines);
                TearsPhrase |= _ends.TearsPhrase;
                _lines.RemoveRange(first, count);
                _lines.InsertRange(first, chosen);
                spareLines -= chosen.Count - count;
                first += chosen.Count - 1;
            }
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

        /// <summary>True when its paragraph goes on in the next line.</summary>
        public bool Continues;

        /// <summary>The size of its largest letter.</summary>
        public float Size;

        /// <summary>Distance of the base line from the top of the text.</summary>
        public float BaseLine;
    }
}

/// <summary>What the setting of a text depends on, apart from its size; the spacing between letters is a part of it.</summary>
internal readonly record struct TextStyle(FontFace Face, float Spacing, float LineSpacing, bool Tags);
