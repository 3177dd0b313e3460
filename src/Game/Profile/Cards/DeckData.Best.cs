using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>Decks that the game puts together.</summary>
public static partial class DeckData
{
    private const string BestDeckName = "サイコー編成";

    /// <summary>What makes one card better than another, by the type of the deck.</summary>
    private static readonly Func<Card, int>[] BestBy =
    [
        static card => card.GetRare(),
        static card => card.GetLuck(),
        GetPower,
        static card => card.evoLv,
    ];

    public static int GetBestDeckNumber() =>
        1 + decks.Count(static deck => deck.name.StartsWith(BestDeckName, StringComparison.Ordinal));

    /// <summary>
    /// The best deck of the collection by rarity (0), luck (1), power (2) or evolution (3). Creatures of a race, when one is
    /// named, come before all others. Nothing is stored or sent.
    /// </summary>
    public static Deck CreateBestDeckData(int type, int race)
    {
        var deck = new Deck { name = BestDeckName + GetBestDeckNumber() };
        for (var slot = 0; slot < DeckSlot.Count; slot++)
        {
            deck.card.Add(FindBest(slot, type, race));
        }

        return deck;
    }

    /// <summary>Settles a draw: the first card stays when it is better in any way.</summary>
    public static bool IsHigh(Card a, Card b) =>
        a.evoLv > b.evoLv || a.GetRare() > b.GetRare() || a.GetLuck() > b.GetLuck() || GetPower(a) > GetPower(b);

    private static int GetPower(Card card) => card.GetAtk() + card.GetDef();

    private static UserCardData FindBest(int slot, int type, int race)
    {
        var empty = CreateEmpty(0, slot);
        UserCardData? best = null;
        for (var i = 0; i < UserCardData.GetCount(); i++)
        {
            var card = UserCardData.GetAt(i);
            var fits = card.GetNumber() == empty.number && (empty.IsSummon() || card.GetSuit() == empty.suit);
            if (fits && (best is null || IsBetter(card, best, type, race)))
            {
                best = card;
            }
        }

        return best ?? empty;
    }

    private static bool IsBetter(Card card, Card best, int type, int race)
    {
        // Summon cards are not chosen by their race.
        if (race != 0 && card.GetNumber() <= 13 && card.GetRace() == race != (best.GetRace() == race))
        {
            return card.GetRace() == race;
        }

        var difference = BestBy[type](card) - BestBy[type](best);
        return difference != 0 ? difference > 0 : !IsHigh(best, card);
    }
}
