/*
 * Sums up the quests of one banner for the quest list: their state, whether they are new or
 * cleared, and the group's place among others. Valid and Playable filter the quests anew at each
 * call, so most answers follow the clock and the player's progress. The ticket flag is handed down
 * to Quest, where it picks the schedule. SortQuest has to run after quests are added, because
 * GetBossId and GetTopQuest go by position.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Rules;

/// <summary>The quests that stand under one banner of the quest list.</summary>
public sealed class QuestGroup(QuestGroupData groupData)
{
    public readonly QuestGroupData groupData = groupData;

    /// <summary>All quests of the group, the highest id first.</summary>
    public readonly List<Quest> quests = [];

    public static int SortPriorityDesc(QuestGroup a, QuestGroup b) => Compare(a, b, ticket: false);

    public static int SortTicketPriorityDesc(QuestGroup a, QuestGroup b) => Compare(a, b, ticket: true);

    public int GetId() => groupData.id;

    public string GetName() => groupData.name;

    public new int GetType() => groupData.type;

    public string GetBackGroundFilePath() => groupData.GetBackGroundFilePath();

    public void SortQuest() => quests.Sort(static (a, b) => b.GetId().CompareTo(a.GetId()));

    /// <summary>
    /// Taken from the first quest, even one that is not listed now; 0 for an empty group.
    /// </summary>
    public int GetBossId() => quests.FirstOrDefault()?.GetBossId() ?? 0;

    public int GetState(bool ticket) => LeastState(Valid(ticket));

    public bool IsState(int state, bool ticket) => GetState(ticket) == state;

    public int GetPlayableState(bool ticket) => LeastState(Playable(ticket));

    [Vocabulary]
    public bool IsPlayableState(int state, bool ticket) => GetPlayableState(ticket) == state;

    public bool IsPlayableNew(bool ticket) => Playable(ticket).Any(static quest => quest.IsNew());

    public bool IsNew(bool ticket) => Valid(ticket).Any(static quest => quest.IsNew());

    /// <summary>
    /// Also true when no quest is listed, since nothing then speaks against it.
    /// </summary>
    public bool IsClear(bool ticket) => Valid(ticket).All(static quest => quest.IsClear());

    public bool IsValid(bool ticket) => Valid(ticket).Any();

    /// <summary>The quests that are listed now. Ticket quests too go by their priority in the normal list.</summary>
    public List<Quest> GetQuestList(bool ticket) => [.. Valid(ticket).Order(Comparer<Quest>.Create(Quest.SortPriorityDesc))];

    /// <summary>The listed quest with the lowest id.</summary>
    public Quest? GetTopQuest(bool ticket) => Valid(ticket).LastOrDefault();

    /// <summary>
    /// A quest without a current schedule counts as -1, so a single scheduled quest lifts the
    /// group.
    /// </summary>
    public int GetPriority(bool ticket) => quests.Select(quest => quest.GetPriority(ticket)).DefaultIfEmpty(-1).Max();

    private static int Compare(QuestGroup a, QuestGroup b, bool ticket) =>
        (b.GetPriority(ticket), b.GetId()).CompareTo((a.GetPriority(ticket), a.GetId()));

    /// <summary>
    /// The quest furthest behind decides: states 2, 1 and 0 give 0. An empty selection counts as
    /// cleared.
    /// </summary>
    private static int LeastState(IEnumerable<Quest> quests) =>
        quests.Select(static quest => quest.state).DefaultIfEmpty(Quest.STATE_CLEAR).Min();

    private IEnumerable<Quest> Valid(bool ticket) => quests.Where(quest => quest.IsValid(ticket));

    private IEnumerable<Quest> Playable(bool ticket) => quests.Where(quest => quest.IsPlayable(ticket));
}
