namespace Quorvel.Game.Profile;

/// <summary>The players in one kind of relation, in the server's order and with those added since at the end.</summary>
public sealed class FriendDataListBase
{
    private readonly List<FriendData> list = [];

    public int Count => list.Count;

    /// <summary>Reads a player's profile and the lent card.</summary>
    public static FriendData CreateData(JSONObject user) => new(
        new(user),
        user["card_id"].AsInt,
        user["evolution_count"].AsInt,
        user["chance"].AsInt,
        !user["new"].IsNothing() && user["new"].AsBool);

    /// <summary>The list itself, which stays the same object for the whole run.</summary>
    public List<FriendData> GetList() => list;

    public void Clear() => list.Clear();

    public void RemoveAll() => Clear();

    public void Store(JSONObject users) => Refill(users.Childs);

    /// <summary>Reads entries that hold their player under "follow".</summary>
    public void StoreF(JSONObject entries) => Refill(entries.Childs.Select(static entry => entry["follow"]));

    public void Add(FriendData player) => list.Add(player);

    public FriendData? Find(int uid) => list.Find(player => player.GetUid() == uid);

    /// <summary>Takes a player out and returns their record; null when there is none.</summary>
    public FriendData? Remove(int uid) => Find(uid) is { } player && list.Remove(player) ? player : null;

    public bool IsExist(int uid) => Find(uid) is not null;

    public bool IsNewArrival() => list.Exists(static player => player.IsNew);

    private void Refill(IEnumerable<JSONObject> users)
    {
        list.Clear();
        list.AddRange(users.Select(CreateData));
    }
}
