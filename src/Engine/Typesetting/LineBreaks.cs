using System.Buffers;

namespace Quorvel.Engine.Typesetting;

/// <summary>Where a line may end: between words, and between Japanese characters unless a mark belongs to its neighbour.</summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> NeverFirst = SearchValues.Create("、。，．・：；？！」』）〕］｝〉》】”’ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々〜～…‥％"
        + ",.:;?!)]}%");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("「『（〔［｛〈《【“‘￥＄([{¥$");

    private const int FirstWide = 0x2E80;

    /// <summary>True when the second character may begin a new line.</summary>
    public static bool Allows(int before, int after)
    {
        if (after == ' ' || (after <= char.MaxValue && NeverFirst.Contains((char)after))
            || (before <= char.MaxValue && NeverLast.Contains((char)before)))
        {
            return false;
        }

        // A number stays with its sign and with what it counts.
        if (IsDigit(before) || (before is '-' or '+' && IsDigit(after)))
        {
            return false;
        }

        return EndsWord(before) || before >= FirstWide || after >= FirstWide;
    }

    /// <summary>True for what parts the words of languages that write spaces.</summary>
    public static bool EndsWord(int letter) => letter is ' ' or '-' or '\t';

    private static bool IsDigit(int letter) => letter is (>= '0' and <= '9') or (>= '０' and <= '９');
}
