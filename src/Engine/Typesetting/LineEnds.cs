using System.Runtime.InteropServices;

namespace Quorvel.Engine.Typesetting;

/// <summary>
/// Chooses where the lines of a paragraph end, all together: between phrases wherever that can be, and so that the lines are
/// evenly long. What reads badly has a price, and the cheapest way through the paragraph wins.
/// </summary>
internal sealed class LineEnds
{
    // The raggedness of a line costs 1 at most: no phrase is torn and no line added to look even.
    private const float TornPhrase = 100;
    private const float LoosePhrase = 0.25f;
    private const float Line = 5;
    private const float FewLetters = 1;
    private const int ShortestEnd = 4;

    /// <summary>What a phrase weighs that stands after a comma or an object.</summary>
    private const float FirmPhrase = 10000;

    private readonly List<int> _phrases = [];
    private readonly List<float> _breaks = [];
    private readonly List<Way> _ways = [];
    private readonly List<TextLayout.Line> _chosen = [];

    /// <summary>True when the paragraph chosen last could not keep all phrases whole.</summary>
    public bool TearsPhrase { get; private set; }

    /// <summary>The lines of a paragraph, given as many letters on each as it holds; a few more are allowed where there is room.</summary>
    public List<TextLayout.Line> Choose(ReadOnlySpan<Letter> letters, ReadOnlySpan<TextLayout.Line> filled, float width, int spareLines)
    {
        var first = filled[0].First;
        var paragraph = letters[first..filled[^1].End];
        PriceBreaks(paragraph);

        // Mostly the fewest lines will do. Phrases that fill half a line each need twice as many.
        var counts = 1;
        var best = FindBest(paragraph, filled, width, counts);
        if (_ways[best].Price >= TornPhrase && spareLines > 0)
        {
            counts += Math.Min(spareLines, filled.Length);
            best = FindBest(paragraph, filled, width, counts);
        }

        TearsPhrase = _ways[best].Price >= TornPhrase;
        _chosen.Clear();
        for (; best >= counts; best = _ways[best].From)
        {
            _chosen.Add(new() { First = first + (_ways[best].From / counts), End = first + (best / counts), Continues = _chosen.Count > 0 });
        }

        _chosen.Reverse();
        return _chosen;
    }

    private void PriceBreaks(ReadOnlySpan<Letter> letters)
    {
        JapanesePhrases.Weigh(letters, _phrases);
        _breaks.Clear();
        for (var i = 0; i < letters.Length; i++)
        {
            _breaks.Add(letters[i].MayBeginLine ? PriceOf(letters[i - 1].Character, letters[i].Character, _phrases[i]) : float.PositiveInfinity);
        }

        _breaks.Add(0);
    }

    private static float PriceOf(int before, int after, int phrase)
    {
        if (LineBreaks.EndsWord(before))
        {
            return 0;
        }

        if (phrase > 0)
        {
            // Some phrases belong together: a word and its helper, an owner and what is owned.
            return before == 'の' ? LoosePhrase : LoosePhrase * Math.Max(1 - (phrase / FirmPhrase), 0);
        }

        // A name that is wider than its box comes apart where its script changes.
        return IsKatakana(before) != IsKatakana(after) ? TornPhrase : TornPhrase * (1.01f + Math.Min(-phrase / FirmPhrase / 10, 0.5f));
    }

    private static bool IsKatakana(int letter) => letter is >= 'ァ' and <= 'ー';

    /// <summary>
    /// Finds the cheapest way to each place where a line can end, for each count of lines: the fewest that lead there, one
    /// more, and so on. Returns the best of those that lead to the end.
    /// </summary>
    private int FindBest(ReadOnlySpan<Letter> letters, ReadOnlySpan<TextLayout.Line> filled, float width, int counts)
    {
        CollectionsMarshal.SetCount(_ways, (letters.Length + 1) * counts);
        var ways = CollectionsMarshal.AsSpan(_ways);
        ways.Fill(new(float.PositiveInfinity, 0));
        ways[0] = default;
        var (filledLine, filledEnd) = (0, 0);
        for (var start = 0; start < letters.Length; start++)
        {
            if (start > filledEnd)
            {
                filledEnd = filled[filledLine++].End - filled[0].First;
            }

            if (start > 0 && float.IsInfinity(_breaks[start]))
            {
                continue;
            }

            var length = 0f;
            for (var end = start + 1; end <= letters.Length; end++)
            {
                // Spaces may stand beyond the edge, also behind a letter that is wider than the box.
                if (!letters[end - 1].IsSpace)
                {
                    length = letters[end - 1].End - letters[start].X;
                    if (length > width + TextLayout.Tolerance && end > start + 1)
                    {
                        break;
                    }
                }

                var room = 1 - (length / width);
                var price = Line + _breaks[end] + (end < letters.Length ? room * room : end - start < ShortestEnd ? FewLetters : 0);
                // Whoever stays on the line that a full one would reach needs another.
                var more = end <= filledEnd ? 1 : 0;
                for (var count = 0; count + more < counts; count++)
                {
                    var from = (start * counts) + count;
                    ref var way = ref ways[(end * counts) + count + more];
                    if (ways[from].Price + price < way.Price)
                    {
                        way = new(ways[from].Price + price, from);
                    }
                }
            }
        }

        var best = letters.Length * counts;
        for (var i = best + 1; i < ways.Length; i++)
        {
            best = ways[i].Price < ways[best].Price ? i : best;
        }

        return best;
    }

    private readonly record struct Way(float Price, int From);
}
