using Quorvel.Game.Profile;

namespace Quorvel.Tools.Check;

/// <summary>Ready-made decks hold one card for each of the 62 slots, in slot order.</summary>
internal sealed class Decks : ICheck
{
    private const int Slots = 62;

    /// <summary>The Kings that the tutorial puts on top of the pile; each starter deck has one.</summary>
    private static readonly int[] _lessonKings = [200051, 200074];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        var cards = content["master/card.json"].GroupBy(row => row.Id).ToDictionary(levels => levels.Key, levels => levels.First());
        var starters = content.Files("master/character").ToList();
        var decks = starters.Concat(content.Files("master/npc_deck")).Concat(content.Files("master/prebuilt_deck_card"));
        return decks.SelectMany(file => CheckSlots(file, content[file], cards))
            .Concat(starters.Where(file => !content[file].Any(row => _lessonKings.Contains(row.Int("cardId"))))
                .Select(file => new Finding(file, 1, $"the tutorial needs card {string.Join(" or ", _lessonKings)}")));
    }

    private static IEnumerable<Finding> CheckSlots(string file, IReadOnlyList<Row> deck, Dictionary<int, Row> cards)
    {
        if (deck.Count != Slots)
        {
            yield return new(file, 1, $"a deck has {Slots} cards, not {deck.Count}");
        }
        for (var slot = 0; slot < deck.Count; slot++)
        {
            if (cards.TryGetValue(deck[slot].Int("cardId"), out var card) && DeckData.GetCardIdx(card.Int("number"), card.Int("suit")) != slot)
            {
                yield return deck[slot].Says($"{card.Text("name")} belongs into another slot than {slot}");
            }
        }
    }
}
