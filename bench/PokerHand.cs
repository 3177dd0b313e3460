/*
 * Times Poker.GetPokerHandAll on five cards and two Jokers against a search that puts real cards
 * in the Jokers' places. The cards come from the first player's deck in a recorded battle. The
 * search calls the same method for each pair, so the ratio shows what handling Jokers directly
 * saves.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Support;
using Quorvel.Tools;
using Quorvel.Tools.Battles;

namespace Quorvel.Bench;

/// <summary>Finding the hands of seven cards, two of them Jokers, against trying every pair of cards for the Jokers.</summary>
internal static class PokerHand
{
    public static void Run()
    {
        Catalogue.Load(RecordedBattles.MasterFolder);
        var battle = new BattleManager(new Spectator());
        BattleFile.Read(RecordedBattles.PathOf("plain-02.json")).Start(battle);
        // The deck must hold at least 52 cards, or the range throws.
        var deck = battle.GetPlayer(0)!.deck[..52].ConvertAll(card => new BattleManager.Card(0, card, 0, false));
        var joker = new BattleManager.Card(0, CardCodes.JOKER, 0, 0, false);
        List<BattleManager.Card> cards = [deck[0], deck[17], deck[21], deck[30], deck[50]];
        List<BattleManager.Card> hand = [.. cards, joker, joker];

        var direct = Measure.Seconds(20000, () => Poker.GetPokerHandAll(hand));
        // TryAll overwrites the last two places, so each run gets a list of its own and the other
        // hand keeps its Jokers.
        var bruteForce = Measure.Seconds(20, () => TryAll([.. cards, joker, joker], deck));
        var bytes = Measure.Bytes(() => Poker.GetPokerHandAll(hand));
        Console.WriteLine($"poker-hand: {bruteForce / direct:0} times as fast as trying all cards for the Jokers (goal: at least 20)");
        Console.WriteLine($"poker-hand-memory: {bytes} bytes (goal: 0)");
    }

    private static int TryAll(List<BattleManager.Card> hand, List<BattleManager.Card> deck)
    {
        var hands = 0;
        for (var first = 0; first < deck.Count; first++)
        {
            hand[^1] = deck[first];
            // Starting at the first index skips mirrored pairs: 52 cards give 1378 pairs instead
            // of 2704.
            for (var second = first; second < deck.Count; second++)
            {
                hand[^2] = deck[second];
                // Results are sets of bits, so this gathers the hands that any pair makes
                // possible.
                hands |= Poker.GetPokerHandAll(hand);
            }
        }

        return hands;
    }

    private sealed class Spectator : BattleManager.EventListener;
}
