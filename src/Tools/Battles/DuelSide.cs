using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Tools.Battles;

/// <summary>
/// One side of a duel: a deck of the catalogue and who plays it, or a monster that needs none. It is written as DECK@NPC,
/// such as character/character1@80004, or as the monster's id.
/// </summary>
public sealed record DuelSide(int Id, DeckData.Deck? Deck)
{
    public static DuelSide Parse(string text)
    {
        var (deck, id) = text.Split('@') is [var file, var player] ? (ReadDeck(file), player) : (null, text);
        if (!int.TryParse(id, out var number) || (deck is null ? MonsterData.Get(number) is null : NpcData.Get(number) is null))
        {
            throw new FormatException($"{text} is neither DECK@NPC nor a monster of this catalogue");
        }

        return new DuelSide(number, deck);
    }

    /// <summary>The same side with another card in the slot of its number and suit.</summary>
    public DuelSide With(Card card)
    {
        var deck = new DeckData.Deck { card = [.. Deck!.card] };
        deck.card[DeckData.GetCardIdx(card.GetNumber(), card.GetSuit())] = card;
        return this with { Deck = deck };
    }

    private static DeckData.Deck ReadDeck(string file)
    {
        var deck = new DeckData.Deck();
        ApiRequest.GetMasterData(file + ".json", rows =>
            deck.card.AddRange(rows.Childs.Select(row => new Card(Int(row, "cardId"), 1, Int(row, "weight"), Int(row, "elv")))));
        return deck.card.Count == DeckSlot.Count ? deck : throw new FormatException($"{file}.json holds {deck.card.Count} cards");
    }

    private static int Int(JSONObject row, string key) => row[key] == null ? 0 : row[key].AsInt;
}
