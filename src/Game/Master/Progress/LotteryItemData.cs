/*
 * Holds the prizes of one lottery, chosen by the number given to Load, in a static list that each
 * Load replaces. GetAt reads them by place, while Get searches by item id and count.
 */
namespace Quorvel.Game.Master;

/// <summary>The prizes of an event's lottery; the list of one event is loaded at a time.</summary>
public sealed class LotteryItemData
{
    private static readonly List<LotteryItemData> lotteryList = [];

    public readonly Item item;
    public readonly int rarity;
    public readonly string text;

    private LotteryItemData(JSONObject row)
    {
        item = new(row.Int("id"), row.Int("count"));
        rarity = row.Int("rarity");
        text = row.Text("text");
    }

    public static void Load(int bonus, MasterData.onComplete? onComplete)
    {
        lotteryList.Clear();
        // D2 pads to at least two digits: 3 reads battle_bonus03.json and 12 reads
        // battle_bonus12.json.
        MasterFile.ReadRows($"battle_bonus/battle_bonus{bonus:D2}.json", nameof(LotteryItemData), row => lotteryList.Add(new(row)));
        onComplete?.Invoke();
    }

    [Vocabulary]
    public static LotteryItemData GetAt(int idx) => lotteryList[idx];

    [Vocabulary]
    public static int Count() => lotteryList.Count;

    public static LotteryItemData? Get(Item item) => Get(item.GetId(), item.count);

    /// <summary>
    /// Both values must match, so asking for 5 of an item does not find a prize of 10. The first
    /// match wins; without one the result is null.
    /// </summary>
    public static LotteryItemData? Get(int id, int count) =>
        lotteryList.Find(prize => prize.item.GetId() == id && prize.item.count == count);
}
