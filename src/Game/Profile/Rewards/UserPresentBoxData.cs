/*
 * Holds the presents that wait for the player and moves their contents into the inventory. Load
 * refills the list from the server; GetItem and GetItems ask the server to hand presents over. For
 * each number that the answer names as received, Receive books the contents in UserItemData, notes
 * them in UserItemHistoryData and takes the present off the list.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>A present that waits for the player. As an item it is the first of its contents.</summary>
public sealed class UserPresentBoxData : Item
{
    private static readonly List<UserPresentBoxData> items = [];

    public readonly int idPresent;
    public readonly IReadOnlyList<Item> innerItem;

    private readonly string txtDescription;

    /// <summary>
    /// Needs at least one item, since the first becomes the base; Load sees to that by skipping
    /// presents without contents.
    /// </summary>
    private UserPresentBoxData(int pid, string desc, IReadOnlyList<Item> contents) : base(contents[0])
    {
        idPresent = pid;
        txtDescription = desc;
        innerItem = contents;
    }

    public static IEnumerable<UserPresentBoxData> All => items;

    /// <summary>Loads the box anew every time.</summary>
    public static void Load(Action? callback) => UserData.Load(() => ApiRequest.Get(ApiPath.PresentList, response =>
    {
        items.Clear();
        foreach (var row in response["ret"]["present"].Childs)
        {
            if (row["item"].Count > 0)
            {
                Add(new(row["id"].AsInt, row["message"].Value, [.. row["item"].Items()]));
            }
        }

        callback?.Invoke();
    }));

    public static int GetCount() => items.Count;

    public static UserPresentBoxData GetAt(int index) => items[index];

    public static UserPresentBoxData? Get(int id) => items.Find(present => present.idPresent == id);

    public static void Add(UserPresentBoxData present) => items.Add(present);

    /// <summary>Takes out the present with the same number.</summary>
    public static void Remove(UserPresentBoxData present) => items.RemoveAll(known => known.idPresent == present.idPresent);

    public static void GetItem(int id, Action? callback) => GetItems([id], callback);

    /// <summary>Takes presents out of the box. Those of which the player cannot have more stay in it.</summary>
    public static void GetItems(int[] ids, Action? callback) =>
        ApiRequest.Post(ApiPath.PresentReceive, new JSONClass { ["ids"] = ids.ToJSON() }, response =>
        {
            // The server's answer decides, not the ids asked for. Numbers not in the list give
            // null, which OfType drops. Get runs just before each Receive, so a number named twice
            // is booked once.
            foreach (var present in response["ret"]["received"].Ints().Select(Get).OfType<UserPresentBoxData>())
            {
                present.Receive();
            }

            callback?.Invoke();
        });

    /// <summary>
    /// Empties the list itself; no flag is needed, as Load asks the server each time.
    /// </summary>
    public static void ClearCache() => items.Clear();

    public int GetPresentID() => idPresent;

    public string GetDesc() => txtDescription;

    private void Receive()
    {
        foreach (var item in innerItem)
        {
            UserItemData.Add(item);
            // Every item gets its own row under the present's number, with 0 as the pack to mark
            // it as received in this run.
            UserItemHistoryData.Add(new(item, idPresent, txtDescription, "プレゼント", 0, (int)ApiRequest.GetServerTime()));
        }

        Remove(this);
    }
}
