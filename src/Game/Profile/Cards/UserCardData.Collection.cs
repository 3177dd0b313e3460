using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The player's collection.</summary>
public partial class UserCardData
{
    private static readonly List<UserCardData> cards = [];
    private static readonly List<int> touchIds = [];
    private static readonly List<LockList> lockIds = [];

    private static bool enableCache;

    /// <summary>In the order of the collection.</summary>
    public static IReadOnlyList<UserCardData> All => cards;

    public static void Load(Action? callback)
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.CardGet, response =>
        {
            cards.Clear();
            cards.AddRange(response["ret"].Childs.Select(Read));
            // Locks that could not be sent are still to follow, so the cards keep showing them.
            lockIds.ForEach(static change => Get(change.id)?.isLock = change.mode);
            enableCache = true;
            callback?.Invoke();
        });
    }

    public static void ClearCache() => enableCache = false;

    public static int GetCount() => cards.Count;

    /// <summary>The card that the player lends. Who has chosen none lends the first creature of the collection.</summary>
    public static UserCardData? FindHelper() =>
        UserData.GetHelper() is var id and not 0 ? Get(id) : cards.Find(static card => !card.IsSummon() && !card.IsSpell());

    public static UserCardData GetAt(int index) => cards[index];

    public static UserCardData? Get(int id) => cards.Find(card => card.GetId() == id);

    /// <summary>Some card was not looked at yet.</summary>
    public static bool IsNew() => cards.Exists(static card => card.isNew && !touchIds.Contains(card.GetId()));

    /// <summary>Some card can evolve, and the player has what it takes.</summary>
    [Vocabulary]
    public static bool IsEvolve() => cards.Exists(static card => card.CanEvolveWithItem());

    /// <summary>Some card has copies that can still be merged into it.</summary>
    [Vocabulary]
    public static bool IsSynthesis() => cards.Exists(static card => card.count > 1 && !card.isChanceMax);

    /// <summary>Books copies that the server has given.</summary>
    public static void Add(Card card)
    {
        if (Get(card.GetId()) is { } owned)
        {
            owned.count += card.count;
            owned.getTime = UnixTime.Now();
        }
        else
        {
            cards.Add(new(card));
            UserBadgeData.set(UserBadgeData.HOME_CARD);
        }

        if (card.cardData.GetSkinID(card.evoLv) is var skin && skin != 0)
        {
            UserItemData.Add(new(skin, 1));
        }
    }

    /// <summary>Books copies that are gone; without its last copy the card is gone too.</summary>
    public static void Remove(int id, int count)
    {
        if (Get(id) is { } card)
        {
            card.count -= count;
            if (card.count < 1)
            {
                cards.Remove(card);
            }
        }
    }

    [Vocabulary]
    public static void Remove(Card card) => Remove(card.GetId(), card.count);

    /// <summary>Tells the server which cards the player has seen.</summary>
    public static void FlushTouch(Action callback)
    {
        if (touchIds.Count == 0)
        {
            callback();
            return;
        }

        var sent = touchIds.ToArray();
        var seen = cards.FindAll(card => sent.Contains(card.GetId()));
        ApiRequest.Post(ApiPath.CardTouch, new JSONClass { ["ids"] = seen.Select(static card => card.GetId()).ToJSON() }, _ =>
        {
            seen.ForEach(static card => card.isNew = false);
            touchIds.RemoveAll(sent.Contains);
            callback();
        });
    }

    /// <summary>Tells the server which cards the player has locked and unlocked.</summary>
    public static void FlushLock(Action callback)
    {
        if (lockIds.Count == 0)
        {
            callback();
            return;
        }

        // A lock changed while the request is on its way has to follow with the next one.
        var sent = lockIds.ToArray();
        var ids = sent.ToJSON(static change => new JSONClass
        {
            ["id"] = change.id,
            ["lock"] = change.mode,
        });
        ApiRequest.Post(ApiPath.CardLock, new JSONClass { ["ids"] = ids }, _ =>
        {
            lockIds.RemoveAll(sent.Contains);
            callback();
        });
    }

    public static void Reset()
    {
        cards.Clear();
        touchIds.Clear();
        lockIds.Clear();
        enableCache = false;
    }

    private static UserCardData Read(JSONObject row) => new(
        row["id"].AsInt,
        row["count"].AsInt,
        row["chance"].AsInt,
        row["evolution_count"].AsInt,
        row["time"].AsLong,
        row["new"].AsBool,
        row["lock"].AsBool,
        row["buddy_point"].AsInt);

    /// <summary>A lock or unlocking that the server does not know of yet.</summary>
    public readonly record struct LockList(int id, bool mode);
}
