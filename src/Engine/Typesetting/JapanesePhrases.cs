using System.Collections.Frozen;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Quorvel.Engine.Typesetting;

/// <summary>
/// Tells where phrases begin in Japanese, which writes no spaces: a word with its endings and particles is one phrase. Letters,
/// pairs and threes vote for the places around them, with weights that were learned from sentences.
/// </summary>
internal static class JapanesePhrases
{
    private const int BitsOfLetter = 21;
    private const int LongestRun = 3;

    /// <summary>Votes that no others outweigh.</summary>
    private const int Never = -1_000_000;
    private const int Always = 1_000_000;

    private static readonly Lazy<(Dictionary<long, Vote[]> Votes, int Against)> Model = new(ReadModel);

    /// <summary>Words that the table would tear, by their first letters.</summary>
    private static readonly FrozenDictionary<int, string[]> Words = ByFirstLetter(
        "捨て山", "召喚はがし", "効果音", "上書き", "払い戻し", "占い師", "夜明け", "夜空", "夜どおし", "夜ふかし", "夜食番", "笑い声", "雪だるま", "季節はずれ",
        "追い打ち", "二度打ち", "なぎ払い", "はむかう", "羽ばたき", "食らいつき", "かみつき", "からみ根", "角みがき", "燃えなおし", "大いそがし", "泡あそび",
        "山すそ", "札宮そのもの", "向こう見ず", "三つ機嫌", "風邪ひき", "まばたかぬ", "さいころ", "ろうそく", "揺りかご", "かぼちゃ", "ぷるぷる", "ぷんぷん",
        "からす弁護士", "かたつむり", "かまきり", "豆だぬき", "鉄甲がめ", "苔むしがえる", "おたまがえる", "たてがみ", "にやり", "火の鳥", "火の粉",
        "願い売り", "三夜織り", "止まり忘れ", "ひと突き");

    /// <summary>Those before which it sees no new phrase.</summary>
    private static readonly FrozenDictionary<int, string[]> Nouns = ByFirstLetter("どんぐり", "ひよこ", "ひつじ", "かたつむり", "ぬし", "不死鳥");

    /// <summary>Weighs each letter: above 0 where a phrase begins, and the lower, the firmer it belongs to the one before it.</summary>
    public static void Weigh(ReadOnlySpan<Letter> sentence, List<int> weights)
    {
        var (votes, against) = Model.Value;
        CollectionsMarshal.SetCount(weights, sentence.Length);
        var sums = CollectionsMarshal.AsSpan(weights);
        sums.Fill(-against);
        for (var first = 0; first < sentence.Length; first++)
        {
            foreach (var word in Words.GetValueOrDefault(sentence[first].Character, []))
            {
                if (Begins(sentence[first..], word))
                {
                    sums.Slice(first + 1, word.Length - 1).Fill(Never);
                }
            }

            foreach (var noun in Nouns.GetValueOrDefault(sentence[first].Character, []))
            {
                if (Begins(sentence[first..], noun))
                {
                    sums[first] = Always;
                }
            }

            var run = 0L;
            for (var last = first; last < Math.Min(first + LongestRun, sentence.Length); last++)
            {
                run = (run << BitsOfLetter) | (uint)sentence[last].Character;
                foreach (var vote in votes.GetValueOrDefault(run, []))
                {
                    if ((uint)(first + vote.Place) < (uint)sums.Length)
                    {
                        sums[first + vote.Place] += vote.Weight;
                    }
                }
            }
        }
    }

    private static FrozenDictionary<int, string[]> ByFirstLetter(params string[] words) =>
        words.GroupBy(static word => (int)word[0]).ToFrozenDictionary(static alike => alike.Key, static alike => alike.ToArray());

    private static bool Begins(ReadOnlySpan<Letter> sentence, string word)
    {
        var i = 0;
        while (i < word.Length && i < sentence.Length && sentence[i].Character == word[i])
        {
            i++;
        }

        return i == word.Length;
    }

    /// <summary>
    /// The table names where a run stands to the place that it votes for: UW1 to UW6 are single letters, BW1 to BW3 pairs and TW1
    /// to TW4 threes, from left to right. A phrase begins where more than half of all weights speak for it.
    /// </summary>
    private static (Dictionary<long, Vote[]> Votes, int Against) ReadModel()
    {
        using var table = JsonDocument.Parse(EmbeddedFiles.Read("JapanesePhrases.json"));
        var (votes, total) = (new Dictionary<long, Vote[]>(), 0);
        foreach (var window in table.RootElement.EnumerateObject())
        {
            var place = (window.Name[0] == 'B' ? 3 : 4) - (window.Name[2] - '0');
            foreach (var entry in window.Value.EnumerateObject())
            {
                var (run, weight) = (0L, entry.Value.GetInt32());
                foreach (var letter in entry.Name)
                {
                    run = (run << BitsOfLetter) | letter;
                }

                votes[run] = [.. votes.GetValueOrDefault(run, []), new(place, 2 * weight)];
                total += weight;
            }
        }

        return (votes, total);
    }

    /// <summary>What a run of letters says about the place so many letters after its first.</summary>
    private readonly record struct Vote(int Place, int Weight);
}
