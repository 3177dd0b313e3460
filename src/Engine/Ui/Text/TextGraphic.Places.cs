using System.Numerics;
using Quorvel.Engine.Typesetting;

namespace Quorvel.Engine.Ui;

public sealed partial class TextGraphic
{
    /// <summary>Where a character begins in local coordinates: left edge and middle of its line.</summary>
    internal Vector2 PlaceOf(int index)
    {
        var layout = Arrange();
        var line = layout.Lines[0];
        var x = 0f;
        foreach (ref readonly var letter in layout.Letters[line.First..line.End])
        {
            if (letter.Index >= index)
            {
                x = letter.X;
                break;
            }

            x = letter.End;
        }

        var middle = line.BaseLine - (line.Size * Style.Face.Middle);
        return new(TextQuads.LeftOf(this, layout, line) + x, TextQuads.TopOf(this, layout) - middle);
    }

    /// <summary>The rectangles, one a line, that the characters from the first to before the end take in local coordinates.</summary>
    internal List<Rectangle> AreasOf(int first, int end)
    {
        var (layout, areas) = (Arrange(), new List<Rectangle>());
        foreach (ref readonly var line in layout.Lines)
        {
            var (left, right) = (float.PositiveInfinity, 0f);
            foreach (ref readonly var letter in layout.Letters[line.First..line.End])
            {
                if (letter.Index >= first && letter.Index < end)
                {
                    (left, right) = (Math.Min(left, letter.X), Math.Max(right, letter.End));
                }
            }

            if (left < right)
            {
                var height = line.Size * TextLayout.LetterBox;
                var middle = TextQuads.TopOf(this, layout) - line.BaseLine + (line.Size * Style.Face.Middle);
                areas.Add(new(TextQuads.LeftOf(this, layout, line) + left, middle - (height / 2), right - left, height));
            }
        }

        return areas;
    }

    /// <summary>The character that begins nearest to a place in local coordinates.</summary>
    internal int IndexAt(float x)
    {
        var layout = Arrange();
        var line = layout.Lines[0];
        var inLine = x - TextQuads.LeftOf(this, layout, line);
        foreach (ref readonly var letter in layout.Letters[line.First..line.End])
        {
            if (inLine < letter.X + (letter.Glyph.Advance * letter.Size / 2))
            {
                return letter.Index;
            }
        }

        return _text.Length;
    }

    /// <summary>The part of a longer line that fits the rectangle and holds the caret, moved as little as possible.</summary>
    internal (int First, int Count) FindPart(string text, int first, int caret)
    {
        TextLayout.Shared.Set(text, Style with { Tags = false }, _size, 0);
        var letters = TextLayout.Shared.Letters;
        // Where the text before each character ends.
        var ends = new float[text.Length + 1];
        foreach (ref readonly var letter in letters)
        {
            ends.AsSpan(letter.Index + 1).Fill(letter.End);
        }

        var room = Rect.Size.X;
        first = Math.Min(first, caret);
        while (first > 0 && ends[^1] - ends[first - 1] <= room)
        {
            first--;
        }

        while (first < caret && ends[caret] - ends[first] > room)
        {
            first++;
        }

        var last = Math.Max(first, caret);
        while (last < text.Length && (ends[last + 1] - ends[first] <= room || last == first))
        {
            last++;
        }

        return (first, last - first);
    }
}
