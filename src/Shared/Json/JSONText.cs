/*
 * Converts the text of JSON leaves to numbers and booleans and back, and appends text to a JSON
 * output. The readers never throw on unreadable text but fall back to a default. IsBare decides
 * whether a text may stand without quotes, first by cheap checks and then by a trial conversion;
 * AppendQuoted writes a text between quotes, with escapes. No state is kept between calls.
 */
using System.Buffers;
using System.Text;

namespace Quorvel.Shared;

/// <summary>How leaves turn into values and back, and how texts are written.</summary>
internal static class JSONText
{
    private const int LongestNumber = 32;

    /// <summary>
    /// Each character here needs its case in AppendEscaped's switch, except the quote and the
    /// backslash, which stand for themselves after the backslash.
    /// </summary>
    private static readonly SearchValues<char> Escaped = SearchValues.Create("\\\"\b\t\n\f\r");
    private static readonly SearchValues<char> NumberCharacters = SearchValues.Create("0123456789+-.E");

    /// <summary>
    /// The -1 of ToDigits leads to the full parse, which handles signs and longer texts;
    /// "3000000000" overflows there and gives 0.
    /// </summary>
    public static int ToInt(string text) => ToDigits(text) is >= 0 and var digits ? digits : int.TryParse(text, out var value) ? value : 0;

    public static long ToLong(string text) => long.TryParse(text, out var value) ? value : 0;

    /// <summary>
    /// Parsing turns "1E+39" into infinity instead of failing, so the finite check is what makes it
    /// 0.
    /// </summary>
    public static float ToFloat(string text) => float.TryParse(text, out var value) && float.IsFinite(value) ? value : 0;

    public static double ToDouble(string text) => double.TryParse(text, out var value) && double.IsFinite(value) ? value : 0;

    /// <summary>
    /// Text that is no boolean counts as true unless it is empty, so even "0" gives true.
    /// </summary>
    public static bool ToBool(string text) => bool.TryParse(text, out var value) ? value : text.Length > 0;

    public static string From(int value) => value.ToString();

    public static string From(long value) => value.ToString();

    /// <summary>
    /// ReadsBack tries the same G7, and G15 for doubles; change them together.
    /// </summary>
    public static string From(float value) => value.ToString("G7");

    public static string From(double value) => value.ToString("G15");

    public static string From(bool value) => value ? "true" : "false";

    /// <summary>Plain digits that surely fit, as nearly all numbers of the tables are; -1 for anything else.</summary>
    private static int ToDigits(string text)
    {
        // Nine digits reach at most 999999999, so the sum below cannot overflow an int.
        if (text.Length is 0 or > 9)
        {
            return -1;
        }

        var value = 0;
        foreach (var digit in text)
        {
            if (!char.IsAsciiDigit(digit))
            {
                return -1;
            }

            value = (value * 10) + digit - '0';
        }

        return value;
    }

    /// <summary>
    /// A leaf is written without quotes when one of the typed views reads its text and writes the very same text again.
    /// </summary>
    public static bool IsBare(ReadOnlySpan<char> text)
    {
        if (text.Length is 0 or > LongestNumber)
        {
            return false;
        }

        if (!char.IsAsciiDigit(text[0]) && text[0] != '-')
        {
            return text is "true" or "false";
        }

        return IsShortInteger(text) || (!text.ContainsAnyExcept(NumberCharacters) && ReadsBack(text));
    }

    public static void AppendQuoted(StringBuilder output, string text)
    {
        output.Append('"');
        AppendEscaped(output, text);
        output.Append('"');
    }

    public static void AppendEscaped(StringBuilder output, ReadOnlySpan<char> text)
    {
        for (var at = text.IndexOfAny(Escaped); at >= 0; at = text.IndexOfAny(Escaped))
        {
            output.Append(text[..at]).Append('\\').Append(text[at] switch
            {
                '\b' => 'b',
                '\t' => 't',
                '\n' => 'n',
                '\f' => 'f',
                '\r' => 'r',
                var other => other,
            });
            text = text[(at + 1)..];
        }

        output.Append(text);
    }

    // Nearly every number is one of these; they need no trial conversion.
    private static bool IsShortInteger(ReadOnlySpan<char> text)
    {
        var digits = text[0] == '-' ? text[1..] : text;
        // Eighteen digits always fit a long. "0" passes, but "007" does not, since a number would
        // lose its zeros.
        return digits.Length is > 0 and < 19
            && !digits.ContainsAnyExceptInRange('0', '9')
            && (digits[0] != '0' || text.Length == 1);
    }

    private static bool ReadsBack(ReadOnlySpan<char> text)
    {
        Span<char> written = stackalloc char[LongestNumber];
        // "1.50" comes back as "1.5" and so needs quotes; "123456789.5" fails as long and float
        // but passes as double.
        return (long.TryParse(text, out var whole) && whole.TryFormat(written, out var length) && text.SequenceEqual(written[..length]))
            || (float.TryParse(text, out var single) && single.TryFormat(written, out length, "G7") && text.SequenceEqual(written[..length]))
            || (double.TryParse(text, out var real) && real.TryFormat(written, out length, "G15") && text.SequenceEqual(written[..length]));
    }
}
