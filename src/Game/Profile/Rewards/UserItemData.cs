using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>
/// The player's inventory, and the one way by which anything the player gets or spends is booked here, once the server has
/// booked it. An entry may be left with a count of 0.
/// </summary>
public sealed class UserItemData : Item
{
    private static readonly List<UserItemData> items = [];

    private static bool enableCache;

    public UserItemData(int id, int count) : base(id, count)
    {
    }

    public UserItemData(Item item) : base(item)
    {
    }

    public static IEnumerable<UserItemData> All => items.Select(UpToDate);

    public static void Load(Action? callback) => UserData.Load(() =>
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.ItemGet, response =>
        {
            items.Clear();
            items.AddRange(response["ret"].Items().Select(static item => new UserItemData(item)));
            enableCache = true;
            callback?.Invoke();
        });
    });

    public static void ClearCache() => enableCache = false;

    public static int GetCount() => items.Count;

    public static UserItemData GetAt(int index) => UpToDate(items[index]);

    /// <summary>What the player has of an item, gold and crystals included; never null.</summary>
    public static UserItemData Get(int id)
    {
        var item = Find(id);
        if (item is null)
        {
            items.Add(item = new(id, 0));
        }

        return UpToDate(item);
    }

    /// <summary>Books something got: a pack gives its contents.</summary>
    public static void Add(Item addItem)
    {
        foreach (var item in addItem.GetInnerItems())
        {
            if (item.IsCrystal())
            {
                UserData.ClearCache();
            }
            else if (item.IsGold())
            {
                UserData.AddGold(item.count);
            }
            else if (item.IsCard())
            {
                UserCardData.Add(new Card(item));
            }
            else
            {
                var own = Get(item.GetId());
                own.count = own.count.Plus(item.count);
            }
        }
    }

    /// <summary>Books something spent.</summary>
    public static void Remove(int id, int count)
    {
        if (id == ItemIds.ID_GOLD)
        {
            UserData.AddGold(-count);
        }
        else if (id == ItemIds.ID_CRYSTAL)
        {
            UserData.ClearCache();
        }
        else if (CardData.Contains(id))
        {
            UserCardData.Remove(id, count);
        }
        else if (Find(id) is { } item && (item.count -= count) < 1)
        {
            items.Remove(item);
        }
    }

    public static void Remove(Item item) => Remove(item.GetId(), item.count);

    /// <summary>The player's own entry when there is enough of the item.</summary>
    public static Item? HasItem(Item item) => Get(item.GetId()) is var own && own.count >= item.count ? own : null;

    /// <summary>True when the player can pay this.</summary>
    public static bool IsValid(Item item) => CountOf(item.GetId()) >= item.count;

    public static bool Contains(ItemData item) => Find(item.id) is { count: not 0 };

    public static List<UserItemData> GetTitles() => Between(ItemIds.ID_TITLE_MIN, ItemIds.ID_TITLE_MAX);

    public static List<UserItemData> GetSkins() => Between(ItemIds.ID_SKIN_MIN, ItemIds.ID_SKIN_MAX);

    public static void Reset()
    {
        items.Clear();
        enableCache = false;
    }

    private static UserItemData? Find(int id) => items.Find(item => item.GetId() == id);

    /// <summary>Gold and crystals are counted in the profile; their entries here only repeat it.</summary>
    private static UserItemData UpToDate(UserItemData item)
    {
        if (item.IsGold() || item.IsCrystal())
        {
            item.count = CountOf(item.GetId());
        }

        return item;
    }

    private static int CountOf(int id) => id switch
    {
        ItemIds.ID_GOLD => UserData.GetGold(),
        ItemIds.ID_CRYSTAL => UserData.GetCrystal(),
        _ => Find(id)?.count ?? 0,
    };

    private static List<UserItemData> Between(int first, int last) =>
        items.FindAll(item => item.GetId() >= first && item.GetId() <= last && item.count > 0);
}
