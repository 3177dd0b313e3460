/*
 * Keeps the sale periods of the boosters in one shared list, in the order of
 * booster_schedule.json. Load rebuilds the list, and the static lookups search it from the front.
 * BoosterData.GetInfoUrl relies on the lookup with a time to learn whether a booster is on sale
 * and which page belongs to that sale.
 */
namespace Quorvel.Game.Master;

/// <summary>When the boosters are sold.</summary>
public sealed class BoosterSchedule : DatedRow
{
    private static readonly List<BoosterSchedule> boosterScheduleList = [];

    /// <summary>The booster.</summary>
    public readonly int id;

    /// <summary>The page that tells the odds.</summary>
    public readonly string url;

    /// <summary>The item that the server gives with every purchase; 0 for none.</summary>
    public readonly int bonus;

    private BoosterSchedule(JSONObject row) : base(row)
    {
        id = row.Int("id");
        bonus = row.Int("bonus");
        url = row.Text("url");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        boosterScheduleList.Clear();
        MasterFile.ReadRows("booster_schedule.json", nameof(BoosterSchedule), row => boosterScheduleList.Add(new(row)));
        onComplete?.Invoke();
    }

    /// <summary>
    /// Ignores the dates: the first row of the booster wins, even one whose period does not cover
    /// the present.
    /// </summary>
    [Vocabulary]
    public static BoosterSchedule? Get(int id) => boosterScheduleList.Find(row => row.id == id);

    /// <summary>
    /// A booster may have several rows; where two periods overlap, the earlier row in the file
    /// wins.
    /// </summary>
    public static BoosterSchedule? Get(int id, long time) => boosterScheduleList.Find(row => row.id == id && row.IsValid(time));

    [Vocabulary]
    public static BoosterSchedule GetAt(int idx) => boosterScheduleList[idx];

    [Vocabulary]
    public static int Count() => boosterScheduleList.Count;
}
