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

        if (before is (>= '0' and <= '9') or (>= '０' and <= '９'))
        {
            // A number stays with what it counts.
            return false;
        }

        return before is ' ' or '-' or '\t' || before >= FirstWide || after >= FirstWide;
    }

    /// <summary>True where a reader would pause: after a space or a stop, and where a new word follows an ending in hiragana.</summary>
    public static bool BeginsPhrase(int before, int after) =>
        before is ' ' or '、' or '。' or '！' or '？' or 'を' || after is '「' or '（'
        || (IsHiragana(before) && before is not ('お' or 'ご') && !IsHiragana(after));

    private static bool IsHiragana(int letter) => letter is >= 'ぁ' and <= 'ゖ';
}
