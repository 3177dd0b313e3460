/*
 * Keeps two lists of opening periods, one for everybody and one for ticket holders, read from two
 * files by the same helper. Get searches the first list and GetTicket the second, so a quest that
 * opens by ticket alone is not found by Get. The dates and the check against a time come from
 * DatedRow.
 */
namespace Quorvel.Game.Master;

/// <summary>When each quest is open, for everybody and for holders of its ticket.</summary>
public sealed class QuestScheduleData : DatedRow
{
    private static readonly List<QuestScheduleData> qstScheduleList = [];
    private static readonly List<QuestScheduleData> qstTicketScheduleList = [];

    /// <summary>The quest.</summary>
    public readonly int id;
    public readonly int priority;

    private QuestScheduleData(JSONObject row) : base(row)
    {
        id = row.Int("id");
        priority = row.Int("priority");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        Read("quest_schedule.json", qstScheduleList);
        Read("quest_schedule_useitem.json", qstTicketScheduleList);
        onComplete?.Invoke();
    }

    /// <summary>
    /// Ignores the time, so the period found may be over or still to come; the first row of the
    /// quest wins.
    /// </summary>
    public static QuestScheduleData? Get(int id) => qstScheduleList.Find(row => row.id == id);

    /// <summary>
    /// Passes over periods that are not valid at the time. If a quest has a past row and then a
    /// running one, this gives the running one, while the overload without a time gives the past
    /// one.
    /// </summary>
    public static QuestScheduleData? Get(int id, long time) => qstScheduleList.Find(row => row.id == id && row.IsValid(time));

    public static QuestScheduleData? GetTicket(int id) => qstTicketScheduleList.Find(row => row.id == id);

    /// <summary>
    /// Null means that no ticket period of the quest is valid at that time.
    /// </summary>
    public static QuestScheduleData? GetTicket(int id, long time) =>
        qstTicketScheduleList.Find(row => row.id == id && row.IsValid(time));

    [Vocabulary]
    public static QuestScheduleData GetAt(int idx) => qstScheduleList[idx];

    [Vocabulary]
    public static int Count() => qstScheduleList.Count;

    [Vocabulary]
    public static QuestScheduleData GetTicketAt(int idx) => qstTicketScheduleList[idx];

    [Vocabulary]
    public static int CountTicket() => qstTicketScheduleList.Count;

    public long GetLeftTime(long time) => GetRemainTime(time);

    /// <summary>
    /// Clears and fills only the list it is given. Rows are added without regard to their id, so
    /// one quest can have several periods.
    /// </summary>
    private static void Read(string file, List<QuestScheduleData> list)
    {
        list.Clear();
        MasterFile.ReadRows(file, nameof(QuestScheduleData), row => list.Add(new(row)));
    }
}
