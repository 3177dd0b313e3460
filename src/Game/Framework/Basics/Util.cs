using System.Globalization;

namespace Quorvel.Game.Framework;

public static class Util
{
    private static Xorshift rand = new();

    public static int Rand(int max) => rand.Next(max);

    [Vocabulary]
    public static void Rand(byte[] buffer) => rand.NextBytes(buffer);

    public static void Shuffle<T>(IList<T> list) => rand.Shuffle(list);

    public static string Bin2Hex(byte[] bytes) => Convert.ToHexString(bytes);

    public static byte[] Hex2Bin(string text) => Convert.FromHexString(text.AsSpan(0, text.Length & ~1));

    /// <summary>The number with separators; one with too many digits shows as the largest that fits and a plus sign.</summary>
    public static string NumberString(int number, int digits = 0)
    {
        var limit = digits < 1 ? long.MaxValue : (long)Math.Pow(10, digits);
        return number < limit ? $"{number:#,0}" : $"{limit - 1:#,0}+";
    }

    /// <summary>The number in a text of digits, also the wide ones of a Japanese keyboard; null for anything else.</summary>
    public static int? ParseDigits(string text)
    {
        var narrow = string.Concat(text.Trim().Select(static letter => letter is >= '０' and <= '９' ? (char)(letter - '０' + '0') : letter));
        return int.TryParse(narrow, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    /// <summary>The beginning of a text that fits into so many UTF-16 units, without half a letter at its end.</summary>
    public static string Shorten(string text, int max)
    {
        var end = 0;
        while (end < text.Length && end + StringInfo.GetNextTextElementLength(text, end) is var next && next <= max)
        {
            end = next;
        }

        return text[..end];
    }

    public static string TimeString(int sec) => $"{sec / 3600,2}:{sec % 3600 / 60:D2}:{sec % 60:D2}";

    public static string TimeStringWithoutHour(int sec) => $"{sec % 3600 / 60,2}:{sec % 60:D2}";

    public static string RemainTimeString(long sec) => Math.Abs(sec) switch
    {
        < 60 => $"{sec}秒",
        < 3600 => $"{(sec / 60) + 1}分",
        < 86400 => $"{(sec / 3600) + 1}時間",
        _ => $"{(sec / 86400) + 1}日",
    };

    public static void Reset() => rand = new();
}
