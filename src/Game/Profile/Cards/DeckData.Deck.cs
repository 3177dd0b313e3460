using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

public static partial class DeckData
{
    /// <summary>One deck: a card, or an empty place, for each of its 62 slots.</summary>
    public class Deck
    {
        private static readonly (int Luck, int Jokers)[] JokersByLuck =
            [(5000, 16), (4000, 14), (3200, 12), (2400, 11), (1600, 7), (1200, 6), (800, 5), (400, 3), (250, 2), (0, 1)];

        /// <summary>The number under which the player keeps the deck; 0 for one that is not stored.</summary>
        public int id;
        public string name = "";

        /// <summary>The cards in slot order. The player's own decks hold the cards of the collection themselves.</summary>
        public List<Card> card = [];
        public int createTime;
        public int useTime;
        public int thumbnail;
        public int sleeve;

        public Deck() { }

        public Deck(Deck other)
        {
            id = other.id;
            name = other.name;
            card = [.. other.card];
            createTime = other.createTime;
            useTime = other.useTime;
            thumbnail = other.thumbnail;
            sleeve = other.sleeve;
        }

        /// <summary>Notes that the deck is being used now.</summary>
        public void touch() => useTime = (int)ApiRequest.GetServerTime();

        public Card GetCard(int number, int suit) => card[GetCardIdx(number, suit)];

        /// <summary>Puts an owned card into its place.</summary>
        public void SetCard(int cardId)
        {
            if (UserCardData.Get(cardId) is { } owned)
            {
                card[GetCardIdx(owned.GetNumber(), owned.GetSuit())] = owned;
            }
        }

        public int GetLuck() => card.Sum(card => card.GetLuck());

        [Vocabulary]
        public int GetJokerTimeJokerCount() => GetJokerTimeJokerCount(GetLuck());

        /// <summary>How many jokers the bonus game has for a deck of this luck.</summary>
        public static int GetJokerTimeJokerCount(int luck) => Array.Find(JokersByLuck, step => step.Luck <= luck).Jokers;
    }
}
