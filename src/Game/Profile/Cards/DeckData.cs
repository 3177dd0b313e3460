using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The player's decks. Their cards are the records of the collection themselves.</summary>
public static partial class DeckData
{
    public const int DECK_NAME_MAX = NameLimit.Length;

    private static readonly List<Deck> decks = [];

    private static bool enableCache;

    public static int GetCardIdx(int number, int suit) => DeckSlot.Of(number, suit);

    /// <summary>Loads the decks with the collection that they are made of.</summary>
    public static void Load(Action? callback) => UserCardData.Load(() =>
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.DeckGet, response =>
        {
            decks.Clear();
            decks.AddRange(response["ret"].Childs.Select(Read).Order(Comparer<Deck>.Create(SortDeckCreate)));
            enableCache = true;
            UserData.Load(() => DefaultDeckData.Load(UserData.GetCharacterId(), () => callback?.Invoke()));
        });
    });

    [Vocabulary]
    public static bool IsLoaded() => enableCache;

    public static void ClearCache() => enableCache = false;

    public static int Count() => decks.Count;

    public static Deck GetDeckAt(int index) => decks[index];

    /// <summary>The list itself.</summary>
    public static List<Deck> GetDeckList() => decks;

    public static Deck? GetDeck(int id) => decks.Find(deck => deck.id == id);

    /// <summary>The lowest number without a deck; 0 when there is none left.</summary>
    public static int GetFreeDeckId() =>
        Enumerable.Range(1, UserData.GetMaxDeckCount()).FirstOrDefault(static id => GetDeck(id) is null);

    public static bool CanCreateDeck() => Count() < UserData.GetMaxDeckCount();

    /// <summary>True when a deck has other cards than it has at the server.</summary>
    public static bool IsChange(Deck deck) =>
        !deck.card.Select(static card => card.GetId()).SequenceEqual(GetDeck(deck.id)!.card.Select(static card => card.GetId()));

    public static bool IsUse(int cardId) => decks.Exists(deck => deck.card.Exists(card => card.GetId() == cardId));

    public static int GetLastUseTime() => decks.Select(static deck => deck.useTime).DefaultIfEmpty().Max();

    /// <summary>For a whole deck this is the order of its slots.</summary>
    public static int SortDeckCard(Card a, Card b) =>
        a.GetNumber() != b.GetNumber() ? a.GetNumber().CompareTo(b.GetNumber()) : a.GetSuit().CompareTo(b.GetSuit());

    public static int SortDeckCreate(Deck a, Deck b) =>
        a.createTime != b.createTime ? a.createTime.CompareTo(b.createTime) : a.id.CompareTo(b.id);

    /// <summary>The deck used last comes first.</summary>
    [Vocabulary]
    public static int SortDeckUse(Deck a, Deck b) => b.useTime.CompareTo(a.useTime);

    public static void Reset()
    {
        decks.Clear();
        enableCache = false;
    }

    private static Deck Read(JSONObject row) => new()
    {
        id = row["id"].AsInt,
        name = row["name"].Value,
        createTime = row["time_create"].AsInt,
        useTime = row["time_use"].AsInt,
        thumbnail = row["card_id"].AsInt,
        sleeve = row["sleeve_id"].AsInt,
        card = ReadCards(row["card"], static _ => 0),
    };

    /// <summary>Finds the cards of a deck in the collection, and fills the places of those that the player lacks.</summary>
    private static List<Card> ReadCards(JSONObject ids, Func<int, int> missingId) =>
        [.. ids.Ints().Select((id, slot) => UserCardData.Get(id) ?? CreateEmpty(missingId(id), slot))
            .Order(Comparer<Card>.Create(SortDeckCard))];

    /// <summary>Keeps the place of a card that is not there.</summary>
    private static UserCardData CreateEmpty(int id, int slot)
    {
        var (number, suit) = DeckSlot.CardOf(slot);
        return new(id, 0, 0, 0, 0, false, false, 0) { number = number, suit = suit };
    }
}
