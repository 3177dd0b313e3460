using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>What the player does with the decks.</summary>
public static partial class DeckData
{
    /// <summary>Makes a new deck: a copy of another one or, without one, the starter deck of the player's character.</summary>
    public static void CreateDeck(int deckId, int copyId, Action callback)
    {
        var deck = copyId != 0 ? new Deck(GetDeck(copyId)!) : CreateStarterDeck();
        KeepThumbnailOwned(deck);
        Add(deckId, deck, ToJSON(deck, deckId), callback);
    }

    /// <summary>A deck of those cards of another one that the player owns; the other slots are empty. Nothing is stored or sent.</summary>
    public static Deck CreateOwnedCopy(string name, IEnumerable<Card> cards)
    {
        var deck = new Deck { name = name, card = [.. Enumerable.Range(0, DeckSlot.Count).Select(static slot => CreateEmpty(0, slot))] };
        foreach (var card in cards)
        {
            deck.SetCard(card.GetId());
        }

        return deck;
    }

    /// <summary>Keeps a deck from a deck code or a replay.</summary>
    public static void CopyDeck(int deckId, Deck deck, Action callback)
    {
        DressUp(deck);
        Add(deckId, deck, ToJSON(deck, deckId), callback);
    }

    /// <summary>Keeps a deck that <see cref="CreateBestDeckData"/> has made.</summary>
    public static void CreateBestDeck(int deckId, Deck deck, Action callback)
    {
        DressUp(deck);
        var body = ToJSON(deck, deckId);
        body["auto"] = true;
        Add(deckId, deck, body, callback);
    }

    /// <summary>Saves the cards of an edited copy of a deck. The stored deck changes only when the server has taken them.</summary>
    public static void SetDeck(Deck deck, Action callback, ApiRequest.OnError? onError = null)
    {
        List<Card> cards = [.. deck.card];
        Post(
            deck.id,
            "card",
            Ids(deck),
            () => Change(deck.id, stored => (stored.card, stored.createTime) = (cards, (int)ApiRequest.GetServerTime()), callback),
            onError);
    }

    [Vocabulary]
    public static void SetDeckCard(int id, int cardId, Action callback)
    {
        var edited = new Deck(GetDeck(id)!);
        edited.SetCard(cardId);
        SetDeck(edited, callback);
    }

    /// <summary>A name that is refused gets its message, and <paramref name="onRefused"/> follows it.</summary>
    public static void SetDeckName(int id, string name, Action callback, Action? onRefused = null)
    {
        if (ApiRequest.CheckInputText(name, DECK_NAME_MAX, onRefused))
        {
            Post(id, "name", name, () => Change(id, deck => deck.name = name, callback), error => ApiRequest.ShowNameError(error, onRefused));
        }
    }

    public static void SetDeckThumbnail(int id, int cardId, Action callback) =>
        Post(id, "card_id", cardId, () => Change(id, deck => deck.thumbnail = cardId, callback));

    public static void SetDeckSleeve(int id, int sleeveId, Action callback) =>
        Post(id, "sleeve_id", sleeveId, () => Change(id, deck => deck.sleeve = sleeveId, callback));

    /// <summary>Notes the deck as the one used last.</summary>
    public static void UseDeck(int id, Action callback) =>
        Post(id, "touch", true, () => Change(id, static deck => deck.useTime = GetLastUseTime() + 1, callback));

    public static void DeleteDeck(int id, Action callback) =>
        ApiRequest.Post(ApiPath.DeckDelete, new JSONClass { ["id"] = id }, _ =>
        {
            DeleteDeckLocal(id);
            callback();
        });

    /// <summary>Takes a deck off the list without telling the server.</summary>
    public static void DeleteDeckLocal(int id)
    {
        decks.RemoveAll(deck => deck.id == id);
        DropDraft(id);
    }

    private static Deck CreateStarterDeck()
    {
        var deck = new Deck { name = DefaultDeckData.GetName() };
        for (var slot = 0; slot < DefaultDeckData.Count(); slot++)
        {
            deck.card.Add(UserCardData.Get(DefaultDeckData.GetCardAt(slot)) ?? CreateEmpty(0, slot));
        }

        DressUp(deck);
        return deck;
    }

    private static void DressUp(Deck deck)
    {
        (deck.thumbnail, deck.sleeve) = (deck.card[0].GetId(), ItemIds.ID_DEFAULT_SLEEVE);
        KeepThumbnailOwned(deck);
    }

    /// <summary>The server refuses a thumbnail that the player does not own; the deck's first owned card stands in.</summary>
    private static void KeepThumbnailOwned(Deck deck) => deck.thumbnail = deck.card.Select(static card => card.GetId())
        .Prepend(deck.thumbnail).FirstOrDefault(static id => UserCardData.Get(id)?.count > 0);

    /// <summary>A deck that has the number already gives way, once the server has taken the new one.</summary>
    private static void Add(int id, Deck deck, JSONClass body, Action callback) => ApiRequest.Post(ApiPath.DeckSet, body, _ =>
    {
        deck.useTime = GetDeck(id)?.useTime ?? 0;
        deck.createTime = (int)ApiRequest.GetServerTime();
        deck.id = id;
        DeleteDeckLocal(id);
        decks.Add(deck);
        callback();
    }, ApiRequest.ShowNameError);

    private static void Change(int id, Action<Deck> change, Action callback)
    {
        change(GetDeck(id)!);
        callback();
    }

    private static void Post(int id, string key, JSONObject value, Action callback, ApiRequest.OnError? onError = null) =>
        ApiRequest.Post(ApiPath.DeckSet, new JSONClass { ["id"] = id, [key] = value }, _ => callback(), onError);

    private static JSONClass ToJSON(Deck deck, int id) => new()
    {
        ["id"] = id,
        ["name"] = deck.name,
        ["card"] = Ids(deck),
        ["card_id"] = deck.thumbnail,
        ["sleeve_id"] = deck.sleeve,
    };

    private static JSONArray Ids(Deck deck) => deck.card.Select(static card => card.GetId()).ToJSON();
}
