/*
 * Finds the hands a set of cards can form by counting and bit tests, without trying combinations.
 * GetPokerHandAll counts the cards once in a HandParser, then joins the bits from GetGroups, for
 * equal numbers, with those from GetStraightsAndFlushes, for runs and suits. The level and reach
 * methods work from that mask. In number bits an Ace is bit 0 and bit 13 and a King bit 12; Jokers
 * lower the number of real cards a hand needs.
 */
using System.Numerics;

namespace Quorvel.Game.Battle.Rules;

public static partial class Poker
{
    private const int StraightLength = 5;
    private const int StraightMask = 0b11111;
    private const int TopStraight = 9;
    private const int HighAce = 1 << 13;

    /// <summary>
    /// The bits of every hand that the cards can form; each bit is a possibility of its own. With a key card only
    /// hands that its number can take part in count.
    /// </summary>
    public static int GetPokerHandAll(List<BattleManager.Card> cards, BattleManager.Card? key = null)
    {
        if (key is not null && key.IsJokerTime())
        {
            return 0;
        }

        // Zero lifts the restriction: a Joker as key can stand for any number, so it rules nothing
        // out.
        var keyNumber = key is null || key.IsJoker() ? 0 : key.GetNumber();
        var parser = new HandParser(cards);
        return GetGroups(in parser, keyNumber) | GetStraightsAndFlushes(in parser, keyNumber);
    }

    /// <summary>The level of the cards as one exact hand: a card too many makes it 0.</summary>
    public static int GetPokerHandLevel(List<BattleManager.Card> cards)
    {
        var hands = GetPokerHandAll(cards);
        // The mask also holds smaller hands, so the card count picks the level: K K Q Q has
        // ONE_PAIR and TWO_PAIR, and four cards make it 2. A card in its Joker time counts here
        // but not in the mask.
        return cards.Count switch
        {
            5 when Has(FIVE_CARD) => 10,
            5 when Has(RS_FLUSH) => 9,
            5 when Has(S_FLUSH) => 8,
            4 when Has(FOUR_CARD) => 7,
            5 when Has(FULL_HOUSE) => 6,
            5 when Has(FLUSH) => 5,
            5 when Has(STRAIGHT) => 4,
            3 when Has(THREE_CARD) => 3,
            4 when Has(TWO_PAIR) => 2,
            2 when Has(ONE_PAIR) => 1,
            _ => 0,
        };

        bool Has(int hand) => (hands & hand) != 0;
    }

    /// <summary>How many more cards a hand needs.</summary>
    [Vocabulary]
    public static int GetPokerHandReachCount(List<BattleManager.Card> cards, int hand)
    {
        var hands = GetPokerHandAll(cards);
        if (Has(hand))
        {
            return 0;
        }

        return hand switch
        {
            ONE_PAIR => 1,
            TWO_PAIR or THREE_CARD => Has(ONE_PAIR) ? 1 : 2,
            STRAIGHT or FLUSH or S_FLUSH or RS_FLUSH => 4,
            FULL_HOUSE => Has(TWO_PAIR | THREE_CARD) ? 1 : Has(ONE_PAIR) ? 2 : 4,
            FOUR_CARD => Has(THREE_CARD) ? 1 : Has(ONE_PAIR) ? 2 : 3,
            FIVE_CARD => Has(FOUR_CARD) ? 1 : Has(THREE_CARD) ? 2 : Has(ONE_PAIR) ? 3 : 4,
            _ => 0,
        };

        // One of the given bits is enough, so FULL_HOUSE can ask for two pairs or three cards at
        // once.
        bool Has(int bits) => (hands & bits) != 0;
    }

    [Vocabulary]
    public static int GetPokerHandHitMask(List<BattleManager.Card> cards, int hand) => 0;

    public static int BitCount(int bits) => BitOperations.PopCount((uint)bits);

    private static int GetGroups(in HandParser parser, int keyNumber)
    {
        var jokers = parser.GetJokerCount();
        var group = parser.GetMaxNumberCount();
        var pairs = parser.GetPairCount();
        if (keyNumber != 0)
        {
            group = parser.GetNumberCount(keyNumber - 1);
            // A key number held once, with no Joker to double it, is in no pair, so pairs of other
            // numbers are dropped.
            pairs = group > 1 || jokers > 0 ? pairs : 0;
        }

        pairs += parser.GetIncPairCountWithJoker(-1);

        var hands = pairs switch
        {
            0 => 0,
            1 => ONE_PAIR,
            _ => ONE_PAIR | TWO_PAIR,
        };
        hands |= (group + jokers) switch
        {
            <= 2 => 0,
            3 => THREE_CARD,
            4 => THREE_CARD | FOUR_CARD,
            _ => THREE_CARD | FOUR_CARD | FIVE_CARD,
        };
        if ((hands & THREE_CARD) != 0)
        {
            // Never negative here, since THREE_CARD needs group + jokers of at least 3; a negative
            // count would mean all Jokers in the call below. K K K Q and a Joker leave 1, which
            // pairs the Q, so 1 + 1 gives FULL_HOUSE. K K Q and a Joker leave 0 and stay at one
            // pair.
            var jokersLeft = jokers - Math.Max(3 - parser.GetMaxNumberCount(), 0);
            if (parser.GetPairCount() + parser.GetIncPairCountWithJoker(jokersLeft) >= 2)
            {
                hands |= FULL_HOUSE;
            }
        }

        return hands;
    }

    private static int GetStraightsAndFlushes(in HandParser parser, int keyNumber)
    {
        var hands = 0;
        var needed = StraightLength - parser.GetJokerCount();
        // All bits set lets every window pass when there is no key; an Ace as key fits both the
        // top and the lowest window.
        var keyBits = keyNumber == 0 ? -1 : HandParser.GetNumberBits(keyNumber);
        Span<int> used = stackalloc int[HandParser.SUIT_COUNT];

        // From the royal straight down to the low Ace. Once one has been found, only the lowest can add a hand.
        var isFound = false;
        for (var start = TopStraight; start >= 0; start--)
        {
            var window = StraightMask << start;
            var held = parser.GetNumberBit(-1) & window;
            if ((keyBits & window) == 0 || (isFound && (held & 1) == 0))
            {
                continue;
            }

            isFound = BitCount(held) >= needed;
            if (!isFound)
            {
                continue;
            }

            for (var suit = 0; suit < used.Length; suit++)
            {
                var ofSuit = parser.GetNumberBit(suit) & window;
                // A suit with every number held in the window makes a straight flush, Jokers
                // filling the gaps. A suit with only some of them shows that the run can be mixed:
                // 5 to 8 in one suit and a 9 in another give STRAIGHT alone.
                if (ofSuit == held)
                {
                    used[suit] |= held;
                    hands |= start == TopStraight ? RS_FLUSH : S_FLUSH;
                }
                else if (ofSuit != 0)
                {
                    hands |= STRAIGHT;
                }
            }
        }

        return HasFlushBeside(parser, used, needed) ? hands | FLUSH : hands;
    }

    /// <summary>Whether a suit has enough cards without those that its straight flush has used.</summary>
    private static bool HasFlushBeside(in HandParser parser, ReadOnlySpan<int> used, int needed)
    {
        for (var suit = 0; suit < used.Length; suit++)
        {
            // The high Ace is the same card as the low one.
            var excluded = (used[suit] & HighAce) != 0 ? used[suit] | 1 : used[suit];
            // Five suited cards from 10 to Ace leave 0 here, so they give RS_FLUSH without FLUSH.
            if (parser.GetSuitCount(suit, excluded) >= needed)
            {
                return true;
            }
        }

        return false;
    }
}
