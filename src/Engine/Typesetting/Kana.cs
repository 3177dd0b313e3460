/*
 * Composes kana with the combining mark after them in one pass: the public Join keeps the letters
 * so far, and the private one decides whether the last of them and the next character make one.
 */
namespace Quorvel.Engine.Typesetting;

/// <summary>Japanese letters whose marks other systems keep apart: か and ゛ in place of が.</summary>
internal static class Kana
{
    private const char VoicedMark = '\u3099';
    private const char HalfVoicedMark = '\u309A';

    /// <summary>Puts each letter together with the mark that follows it.</summary>
    public static string Join(string text)
    {
        if (!text.AsSpan().ContainsAny(VoicedMark, HalfVoicedMark))
        {
            return text;
        }

        var joined = new List<char>(text.Length);
        foreach (var next in text)
        {
            // A mark at the start, or after a letter that cannot take it, stays as a character of
            // its own.
            if (joined is [.., var letter] && Join(letter, next) is { } whole)
            {
                joined[^1] = whole;
            }
            else
            {
                joined.Add(next);
            }
        }

        return string.Concat(joined);
    }

    /// <summary>
    /// Relies on the order of Unicode: か (U+304B) plus 1 is が, は (U+306F) plus 2 is ぱ, and う and ウ
    /// lie equally far from ゔ and ヴ.
    /// </summary>
    private static char? Join(char letter, char mark) => (letter, mark) switch
    {
        ('う' or 'ウ', VoicedMark) => (char)(letter + 'ゔ' - 'う'),
        (>= 'ワ' and <= 'ヲ', VoicedMark) => (char)(letter + '\u30F7' - 'ワ'),
        _ when mark == VoicedMark && "かきくけこさしすせそたちつてとはひふへほゝカキクケコサシスセソタチツテトハヒフヘホヽ".Contains(letter) => (char)(letter + 1),
        _ when mark == HalfVoicedMark && "はひふへほハヒフヘホ".Contains(letter) => (char)(letter + 2),
        _ => null,
    };
}
