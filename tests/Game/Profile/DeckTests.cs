/*
 * Pins three rules of DeckData that need no host: the slot of a card, the jokers that luck brings,
 * and a copy that shares its cards but not its list.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Tests.Profile;

public class DeckTests
{
    /// <summary>
    /// Numbers up to 13 take four slots each, (number - 1) * 4 + suit - 1, so 2 of suit 3 gives 6.
    /// From 14 on the suit is ignored.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 3, 6)]
    [InlineData(13, 4, 51)]
    [InlineData(14, 0, 52)]
    [InlineData(14, 3, 52)]
    [InlineData(23, 0, 61)]
    public void EachCardHasItsSlot(int number, int suit, int slot) => Assert.Equal(slot, DeckData.GetCardIdx(number, suit));

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(249, 1)]
    [InlineData(250, 2)]
    [InlineData(4999, 14)]
    [InlineData(100000, 16)]
    public void LuckBringsJokers(int luck, int jokers) => Assert.Equal(jokers, DeckData.Deck.GetJokerTimeJokerCount(luck));

    [Fact]
    public void ACopyHoldsTheSameCardsInAListOfItsOwn()
    {
        var deck = new DeckData.Deck { name = "a" };
        deck.card.Add(new Card(0, 0));
        var copy = new DeckData.Deck(deck);
        Assert.Same(deck.card[0], copy.card[0]);
        copy.card[0] = new Card(0, 0);
        Assert.NotSame(deck.card[0], copy.card[0]);
    }
}
