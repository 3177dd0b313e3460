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

    private static readonly Lazy<(Dictionary<long, Vote[]> Votes, int Against)> Model = new(ReadModel);

    /// <summary>Weighs each letter: above 0 where a phrase begins, and the lower, the firmer it belongs to the one before it.</summary>
    public static void Weigh(ReadOnlySpan<Letter> sentence, List<int> weights)
    {
        var (votes, against) = Model.Value;
        CollectionsMarshal.SetCount(weights, sentence.Length);
        var sums = CollectionsMarshal.AsSpan(weights);
        sums.Fill(-against);
        for (var first = 0; first < sentence.Length; first++)
        {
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
