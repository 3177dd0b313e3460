/*
 * Checks that a deck file has DeckSlot.Count rows and that row n, counted from 0, holds a card
 * whose number and suit belong in slot n. Run collects the files of three folders, and asks those
 * under master/character for one of the LessonKings as well.
 */
namespace Quorvel.Tools.Check;

/// <summary>Ready-made decks hold one card for each slot, in slot order.</summary>
internal sealed class Decks : ICheck
{
    /// <summary>The Kings that the tutorial puts on top of the pile; each starter deck has one.</summary>
    private static readonly int[] LessonKings = [200051, 200074];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        // The first level can stand for the card, since number and suit are the same at every
        // level.
        var cards = content["master/card.json"].GroupBy(row => row.Id).ToDictionary(levels => levels.Key, levels => levels.First());
        var starters = content.Files("master/character").ToList();
        var decks = starters.Concat(content.Files("master/npc_deck")).Concat(content.Files("master/prebuilt_deck_card"));
        return decks.SelectMany(file => CheckSlots(file, content[file], cards))
            .Concat(starters.Where(file => !content[file].Any(row => LessonKings.Contains(row.Int("cardId"))))
                .Select(file => new Finding(file, 1, $"the tutorial needs card {string.Join(" or ", LessonKings)}")));
    }

    private static IEnumerable<Finding> CheckSlots(string file, IReadOnlyList<Row> deck, Dictionary<int, Row> cards)
    {
        if (deck.Count != DeckSlot.Count)
        {
            yield return new(file, 1, $"a deck has {DeckSlot.Count} cards, not {deck.Count}");
        }

        for (var slot = 0; slot < deck.Count; slot++)
        {
            // An unknown cardId is passed over here. A row missing in the middle moves the later
            // cards one slot forward, so they are reported too.
            if (cards.TryGetValue(deck[slot].Int("cardId"), out var card) && DeckSlot.Of(card.Int("number"), card.Int("suit")) != slot)
            {
                yield return deck[slot].Says($"{card.Text("name")} belongs into another slot than {slot}");
            }
        }
    }
}
