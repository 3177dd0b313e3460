/*
 * Checks which poker hands a set of cards forms, as the flags of GetPokerHandAll and as the level
 * of GetPokerHandLevel, and how hands are named. Cards turns a line of names into cards made by
 * the engine of the TestBattle.
 */
using Quorvel.Game.Battle.Rules;

namespace Quorvel.Game.Tests.Battle.Rules;

public sealed class PokerTests : IDisposable
{
    private readonly TestBattle _battle = new();

    /// <summary>
    /// The flags gather hands found among the cards, but the level needs all cards to take part:
    /// two sevens and a nine hold the flag of a pair and still have level 0.
    /// </summary>
    [Theory]
    [InlineData("7♠ 7♥", Poker.ONE_PAIR, 1)]
    [InlineData("7♠ 7♥ 9♦", Poker.ONE_PAIR, 0)]
    [InlineData("7♠ 7♥ Joker", Poker.ONE_PAIR | Poker.THREE_CARD, 3)]
    [InlineData("7♠ 7♥ 9♦ 9♣", Poker.ONE_PAIR | Poker.TWO_PAIR, 2)]
    [InlineData("7♠ 7♥ 9♦ 9♣ Joker", Poker.ONE_PAIR | Poker.TWO_PAIR | Poker.THREE_CARD | Poker.FULL_HOUSE, 6)]
    [InlineData("10♠ J♠ Q♠ K♠ A♠", Poker.RS_FLUSH, 9)]
    [InlineData("10♠ J♠ Q♠ K♠ A♥", Poker.STRAIGHT, 4)]
    [InlineData("A♦ 2♣ 3♣ 4♣ 5♣", Poker.STRAIGHT, 4)]
    [InlineData("5♠ 6♠ 7♠ 8♠ Joker", Poker.S_FLUSH | Poker.ONE_PAIR, 8)]
    [InlineData("A♣ 3♣ 6♣ 8♣ K♣", Poker.FLUSH, 5)]
    [InlineData("7♠ 7♥ 7♦ 7♣ Joker", Poker.ONE_PAIR | Poker.THREE_CARD | Poker.FOUR_CARD | Poker.FIVE_CARD, 10)]
    [InlineData("7♠ 7♥ JokerTime", Poker.ONE_PAIR, 0)]
    [InlineData("", 0, 0)]
    public void Cards_form_hands(string names, int hands, int level)
    {
        var cards = Cards(names);

        Assert.Equal(hands, Poker.GetPokerHandAll(cards));
        Assert.Equal(level, Poker.GetPokerHandLevel(cards));
    }

    [Theory]
    [InlineData("9♦ 7♠ 7♥", 0)]
    [InlineData("7♠ 7♥ 9♦", Poker.ONE_PAIR)]
    [InlineData("9♦ 7♠ 7♥ Joker", Poker.ONE_PAIR | Poker.TWO_PAIR)]
    [InlineData("2♦ 5♠ 6♥ 7♥ 8♣ 9♦", 0)]
    [InlineData("JokerTime 7♠ 7♥", 0)]
    public void A_key_card_has_to_take_part(string names, int hands)
    {
        var cards = Cards(names);

        // The first name is the key card. A nine before two sevens gives 0, as it has no part in
        // the pair; a joker pairs it and makes two pairs.
        Assert.Equal(hands, Poker.GetPokerHandAll(cards, cards[0]));
    }

    [Fact]
    public void Hands_have_names()
    {
        Assert.Equal("５カード", Poker.GetPokerHandString(Poker.FIVE_CARD));
        Assert.Equal("", Poker.GetPokerHandString(Poker.ONE_PAIR | Poker.TWO_PAIR));
        Assert.Equal("RSフラッシュ", Poker.GetPokerHandLvString(9));
        Assert.Equal("ロイヤルストレートフラッシュ", Poker.GetPokerHandLvFullString(9));
        Assert.Equal("", Poker.GetPokerHandLvString(11));
    }

    public void Dispose() => _battle.Dispose();

    /// <summary>
    /// Dropping empty entries turns the empty string into no cards at all, not into a card without
    /// a name.
    /// </summary>
    private List<BattleManager.Card> Cards(string names) =>
        _battle.Give([], names.Split(' ', StringSplitOptions.RemoveEmptyEntries));
}
