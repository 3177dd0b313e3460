using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>What the player got, when and from where.</summary>
public sealed class UserItemHistoryData(Item item, int pid, string desc, string src, int pack, int tim) : Item(item)
{
    public const int MODE_DEFAULT = 0;
    public const int MODE_PRESENT = 1;

    private static readonly List<UserItemHistoryData> items = [];

    /// <summary>The pack that the item came in: -1 for none, 0 for what was received in this run.</summary>
    [Vocabulary]
    public int idPack => pack;

    public int timeGet => tim;

    public static IEnumerable<UserItemHistoryData> All => items;

    /// <summary>Loads everything, or only presents received; the latest comes first.</summary>
    public static void Load(int mode, Action? callback) => UserData.Load(() =>
        ApiRequest.Get(mode == MODE_PRESENT ? ApiPath.HistoryPresents : ApiPath.HistoryItems, response =>
        {
            items.Clear();
            items.AddRange(response["ret"].Childs.Select(Read).Order(Comparer<UserItemHistoryData>.Create(SortTimeDesc)));
            callback?.Invoke();
        }));

    [Vocabulary]
    public static int GetCount() => items.Count;

    [Vocabulary]
    public static UserItemHistoryData GetAt(int index) => items[index];

    public static UserItemHistoryData? Get(int id) => items.Find(row => row.GetHistoryID() == id);

    public static void Add(UserItemHistoryData row) => items.Add(row);

    [Vocabulary]
    public static void Remove(UserItemHistoryData row)
    {
        if (Get(row.GetHistoryID()) is { } known)
        {
            items.Remove(known);
        }
    }

    public static int SortTimeDesc(UserItemHistoryData a, UserItemHistoryData b) => b.timeGet.CompareTo(a.timeGet);

    public static void ClearCache() => items.Clear();

    /// <summary>The item's id or, for a present received in this run, the present's.</summary>
    public int GetHistoryID() => pid;

    public string GetDesc() => desc;

    public string GetTitle() => src;

    private static UserItemHistoryData Read(JSONObject row)
    {
        var (id, source) = (row["id"].AsInt, row["source"]);
        return new(
            new Item(id, row["count"].AsInt),
            id,
            source["message"].IsNothing() ? "" : source["message"].Value,
            source["type"].Value,
            source["packid"].IsNothing() ? -1 : source["packid"].AsInt,
            row["time"].AsInt);
    }
}
