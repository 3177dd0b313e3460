using Quorvel.Engine.Typesetting;
using Quorvel.Engine.Ui;

namespace Quorvel.Support;

/// <summary>How a text stands in its box.</summary>
public static class TextLines
{
    /// <summary>The text with a stroke wherever it had to begin a new line, and two where that tears a phrase.</summary>
    public static string Of(TextGraphic text)
    {
        var layout = text.Arrange();
        var (lines, weights, first) = ("", new List<int>(), 0);
        foreach (ref readonly var line in layout.Lines)
        {
            foreach (ref readonly var letter in layout.Letters[line.First..line.End])
            {
                lines += char.ConvertFromUtf32(letter.Character);
            }

            if (line.Continues)
            {
                var paragraph = layout.Letters[first..];
                JapanesePhrases.Weigh(paragraph[..LengthOf(paragraph)], weights);
                lines += weights[line.End - first] > 0 || LineBreaks.EndsWord(layout.Letters[line.End - 1].Character) ? "/" : "//";
            }
            else
            {
                (lines, first) = (lines + '\n', line.End + 1);
            }
        }

        return lines[..^1];
    }

    private static int LengthOf(ReadOnlySpan<Letter> paragraph)
    {
        var length = 0;
        while (length < paragraph.Length && paragraph[length].Character != '\n')
        {
            length++;
        }

        return length;
    }
}
