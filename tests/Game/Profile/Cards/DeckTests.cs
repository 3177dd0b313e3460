/*
 * Checks the deck rules that work without a server: the slot of a card, the jokers that luck
 * brings, copying, and the choice of the best deck. The last of these fills the static card
 * tables, which is why Dispose resets the game state after each test.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Master;

namespace Quorvel.Game.Tests.Profile;

public sealed class DeckTests : IDisposable
{
    public void Dispose() => GameState.Reset();

    /// <summary>
    /// Up to 13 the slot is (number - 1) * 4 + suit - 1, so number 2 with suit 3 gives 6. From 14
    /// on the suit does not matter and each number has one slot: 14 gives 52 and 23 gives 61.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 3, 6)]
    [InlineData(13, 4, 51)]
    [InlineData(14, 0, 52)]
    [InlineData(14, 3, 52)]
    [InlineData(23, 0, 61)]
    public void Each_card_has_its_slot(int number, int suit, int slot) => Assert.Equal(slot, DeckData.GetCardIdx(number, suit));

    /// <summary>
    /// Luck below zero brings none, zero already brings one, and the second comes at exactly 250.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(249, 1)]
    [InlineData(250, 2)]
    [InlineData(4999, 14)]
    [InlineData(100000, 16)]
    public void Luck_brings_jokers(int luck, int jokers) => Assert.Equal(jokers, DeckData.Deck.GetJokerTimeJokerCount(luck));

    [Fact]
    public void A_copy_holds_the_same_cards_in_a_list_of_its_own()
    {
        var deck = new DeckData.Deck { name = "a" };
        deck.card.Add(new Card(0, 0));
        var copy = new DeckData.Deck(deck);
        // The cards are shared and only the list is new, so a place may be replaced in the copy
        // but a changed card shows in both.
        Assert.Same(deck.card[0], copy.card[0]);
        copy.card[0] = new Card(0, 0);
        Assert.NotSame(deck.card[0], copy.card[0]);
    }

    /// <summary>
    /// All three cards compete for one place. Types 0 and 3 take card 2 with the highest rare, type
    /// 1 takes card 3 with the most luck, and race 2 leaves only card 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(1, 0, 3)]
    [InlineData(0, 2, 1)]
    [InlineData(3, 0, 2)]
    public void The_best_deck_takes_the_best_card_for_each_place(int type, int race, int expected)
    {
        using var files = new MasterFiles
        {
            ["card.json"] = """
                [{"id": 1, "elv": 0, "number": 1, "suit": 1, "type": 1, "rare": 1, "race": 2, "cmax": 9, "aeff": "0", "ase": "0"},
                {"id": 2, "elv": 0, "number": 1, "suit": 1, "type": 1, "rare": 3, "race": 1, "cmax": 9, "aeff": "0", "ase": "0"},
                {"id": 3, "elv": 0, "number": 1, "suit": 1, "type": 1, "rare": 2, "race": 1, "cmax": 9, "aeff": "0", "ase": "0"}]
                """,
        };
        CardData.Load(null);
        foreach (var (id, luck) in ((int, int)[])[(1, 1), (2, 1), (3, 4)])
        {
            UserCardData.Add(new Card(id, 1, luck, 0));
        }

        var deck = DeckData.CreateBestDeckData(type, race);
        Assert.Equal((expected, 62, "サイコー編成1"), (deck.GetCard(1, 1).GetId(), deck.card.Count, deck.name));
        Assert.Equal((0, 23), (deck.card[61].GetId(), deck.card[61].GetNumber()));
    }
}
