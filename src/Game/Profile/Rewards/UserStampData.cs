/*
 * Lists the stamps the player owns, drawn from the inventory, and remembers which were used last.
 * Load goes through UserItemData.Load first, since it reads that list, and then takes the history
 * from the profile's extra data, where AddHistory writes it back.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>A stamp that the player can send in battle.</summary>
public sealed class UserStampData : Item
{
    private const string HistoryKey = "stamp_history";

    private static readonly List<UserStampData> items = [];

    /// <summary>The stamps used last, the latest at the end.</summary>
    private static readonly List<int> history = [];

    private readonly StampData stampData;

    private UserStampData(int id) : base(id, 1) => stampData = StampData.Get(id);

    public static IEnumerable<UserStampData> All => items;

    public static void Load(Action? callback) => UserItemData.Load(() =>
    {
        items.Clear();
        for (var i = 0; i < UserItemData.GetCount(); i++)
        {
            // An inventory entry may be left with a count of 0, and such a stamp is no longer
            // owned.
            if (UserItemData.GetAt(i) is { count: > 0 } item && item.IsStamp())
            {
                items.Add(new(item.GetId()));
            }
        }

        history.Clear();
        history.AddRange(UserData.GetEtcData(HistoryKey).Ints());
        callback?.Invoke();
    });

    [Vocabulary]
    public static int GetCount() => items.Count;

    public static UserStampData GetAt(int index) => items[index];

    public static UserStampData? Get(int id) => items.Find(stamp => stamp.GetId() == id);

    public static List<int> GetHistory() => history;

    /// <summary>Notes a stamp as just used; the list travels with the next saving of the options.</summary>
    public static void AddHistory(int id)
    {
        // Removed first so that a stamp stands in the list once: 7 used after 4, 7, 9 gives 4, 9,
        // 7.
        history.Remove(id);
        history.Add(id);
        // Drops the oldest from the front: with a limit of 2, 4, 9, 7 becomes 9, 7. Below the
        // limit Math.Max makes the number to drop 0.
        history.RemoveRange(0, Math.Max(0, history.Count - DefineData.GetInt("STAMP_HISTORY_MAX")));
        UserData.SetEtcData(HistoryKey, history.ToJSON());
    }

    public static void Reset()
    {
        items.Clear();
        history.Clear();
    }

    public int GetTabIdx() => stampData.tab;

    public new string? GetImgPath() => stampData.imgPath;
}
