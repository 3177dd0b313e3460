namespace Quorvel.Engine.Typesetting;

/// <summary>Where a line may end: between words, and between Japanese characters unless a mark belongs to its neighbour.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；？！」』）〕］｝〉》】”’ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々〜～…‥％"
        + ",.:;?!)]}%";

    private const string NeverLast = "「『（〔［｛〈《【“‘￥＄([{¥$";

    private const int FirstWide = 0x2E80;

    /// <summary>True when the second character may begin a new line.</summary>
    public static bool Allows(int before, int after)
    {
        if (after == ' ' || (after <= char.MaxValue && NeverFirst.Contains((char)after, StringComparison.Ordinal))
            || (before <= char.MaxValue && NeverLast.Contains((char)before, StringComparison.Ordinal)))
        {
            return false;
        }

        return before is ' ' or '-' or '\t' || before >= FirstWide || after >= FirstWide;
    }
}
