/*
 * Builds the description of a battle from a seed, starts it through BattleFile and lets a
 * RandomPlayer act until the battle ends or its log is long enough. The records then join the
 * description as its log. One generator serves rules, decks and moves in turn, so an additional or
 * moved draw changes what a seed gives from there on. The cards come from card.json, so another
 * table changes the battles as well.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Tools.Battles;

/// <summary>Makes recorded battles: random decks and rules from a seed, played by two random players.</summary>
public static class RandomBattle
{
    /// <summary>
    /// Random moves need not bring a battle to its end. The limit is checked between moves, so the
    /// log can run somewhat past it.
    /// </summary>
    private const int RecordLimit = 2000;

    public static BattleFile Play(int seed) => Play(seed, listener => new RecordedBattle(listener));

    /// <summary>Plays on a battle that the caller makes, so that it can watch the records come.</summary>
    public static BattleFile Play(int seed, Func<BattleManager.EventListener, RecordedBattle> createBattle)
    {
        var rand = new Xorshift(seed);
        // The entries draw from top to bottom, so their order matters too. The seed is at least 1,
        // and "first" is -1, 0 or 1.
        var root = new JSONClass
        {
            ["seed"] = 1 + rand.Next(int.MaxValue),
            ["first"] = rand.Next(3) - 1,
            ["rule"] = RandomRule(rand),
            ["life"] = List(0, 0),
            ["extra_card"] = List(List(0, 0), List(0, 0)),
        };
        var slots = ReadSlots();
        root["decks"] = List(RandomDeck(slots, rand), RandomDeck(slots, rand));

        // The player is also the battle's listener: createBattle has to pass it on, or the player
        // never learns what a skill asks.
        var player = new RandomPlayer(rand);
        var battle = createBattle(player);
        var file = new BattleFile(root);
        file.Start(battle);
        while (!battle.IsEnd() && battle.Records.Count < RecordLimit)
        {
            player.Act(battle);
        }

        root["log"] = List(battle.Records);
        return file;
    }

    private static JSONClass RandomRule(Xorshift rand) => new()
    {
        ["joker_time"] = rand.Next(4) == 0,
        ["disable_shuffle"] = rand.Next(8) == 0,
        ["force_joker"] = rand.Next(8) == 0,
        ["draw_type"] = rand.Next(3),
        ["pre_turn"] = rand.Next(4) != 0,
        ["first_put"] = rand.Next(4) == 0,
        ["continues"] = 0,
    };

    private static JSONArray RandomDeck(List<Card>[] slots, Xorshift rand) =>
        List([.. slots.Select(cards => cards[rand.Next(cards.Count)]).Select(card => List(card.GetId(), card.evoLv))]);

    /// <summary>All cards of the catalogue at all evolution levels by the deck slot in which they belong.</summary>
    private static List<Card>[] ReadSlots()
    {
        List<Card> cards = [];
        // The rows must have been read when this call returns, since the slots are filled from the
        // list right after it.
        ApiRequest.GetMasterData("card.json", rows =>
            cards.AddRange(rows.Childs.Select(row => new Card(row["id"].AsInt, row["elv"].AsInt))));
        var slots = new List<Card>[DeckSlot.Count];
        for (var slot = 0; slot < DeckSlot.Count; slot++)
        {
            var (number, suit) = DeckSlot.CardOf(slot);
            slots[slot] = cards.FindAll(card => card.GetNumber() == number && card.GetSuit() == suit);
            // RandomDeck takes one card from each slot and could draw nothing from an empty one.
            if (slots[slot].Count == 0)
            {
                throw new FormatException($"card.json has no card numbered {number} of suit {suit}");
            }
        }

        return slots;
    }

    /// <summary>
    /// Numbers turn into JSON values by themselves, so List(0, 0) gives [0, 0]; a sequence such as
    /// the battle's records is taken as the items.
    /// </summary>
    private static JSONArray List(params IEnumerable<JSONObject> items)
    {
        var list = new JSONArray();
        foreach (var item in items)
        {
            list.Add(item);
        }

        return list;
    }
}
