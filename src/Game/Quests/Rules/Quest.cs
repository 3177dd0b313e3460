using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Rules;

/// <summary>
/// A quest of the catalogue and how far the player has come with it. "Ticket" picks the opening times for those who pay with
/// the quest's item and not with stamina.
/// </summary>
public sealed class Quest(QuestData questData)
{
    public const int STATE_NEW = 0;
    public const int STATE_NORMAL = 1;
    public const int STATE_CLEAR = 2;

    public readonly QuestData questData = questData;

    /// <summary>The quest that must be cleared first.</summary>
    public Quest? parent { get; internal set; }

    public int state { get; private set; }

    public static int SortPriorityDesc(Quest a, Quest b) => Compare(a, b, ticket: false);

    [Vocabulary]
    public static int SortTicketPriorityDesc(Quest a, Quest b) => Compare(a, b, ticket: true);

    public int GetId() => questData.id;

    public int GetParentId() => questData.parentId;

    public string GetName() => questData.name;

    public int GetStamina() => questData.stamina;

    public int GetBossId() => questData.bossId;

    public Item? GetNeedItem() => questData.needItem;

    [Vocabulary]
    public int GetContinueCount() => questData.continueCount;

    public string GetSubtitle() => questData.subtitle;

    public string GetEventTitle() => questData.eventtitle;

    public int GetGoldBox() => questData.goldBox;

    [Vocabulary]
    public int GetState() => state;

    [Vocabulary]
    public bool IsState(int state) => this.state == state;

    /// <summary>Whether the quest is listed now. Of a random group only the top quest ever is.</summary>
    public bool IsValid(bool ticket) =>
        parent is null or { state: STATE_CLEAR }
        && (!questData.IsRandomQuest() || questData.IsRandomQuestTop())
        && CurrentSchedule(ticket) is not null;

    /// <summary>Whether the quest is within the player's reach. What is missing for an entry right now can be bought.</summary>
    public bool IsPlayable(bool ticket) => IsValid(ticket) && (ticket
        ? questData.needItem is { } item && UserItemData.Contains(item.itemData)
        : UserData.GetStaminaMax() >= questData.stamina);

    public bool IsNew() => Members().All(static quest => quest.state == STATE_NEW);

    public bool IsClear() => Members().Any(static quest => quest.state == STATE_CLEAR);

    /// <summary>Seconds until the quest closes; -1 when it is closed or has no end.</summary>
    public long GetLeftTime(bool ticket) => CurrentSchedule(ticket)?.GetLeftTime(ApiRequest.GetServerTime()) ?? -1;

    public bool IsValidLimitSchedule(bool ticket) =>
        (ticket ? QuestScheduleData.GetTicket(GetId()) : QuestScheduleData.Get(GetId())) is { end: not 0 };

    public int GetPriority(bool ticket) => CurrentSchedule(ticket)?.priority ?? -1;

    /// <summary>Progress is never lost, whatever is reported later.</summary>
    internal void Reach(int reached) => state = Math.Max(state, reached);

    private static int Compare(Quest a, Quest b, bool ticket) =>
        (b.GetPriority(ticket), b.GetId()).CompareTo((a.GetPriority(ticket), a.GetId()));

    private QuestScheduleData? CurrentSchedule(bool ticket) => ticket
        ? QuestScheduleData.GetTicket(GetId(), ApiRequest.GetServerTime())
        : QuestScheduleData.Get(GetId(), ApiRequest.GetServerTime());

    /// <summary>The quests that share their progress with this one: its random group, or itself alone.</summary>
    private IEnumerable<Quest> Members() => questData.IsRandomQuest()
        ? QuestData.GetFromRandomGroup(questData.randomGroupId).Select(static row => UserQuestData.FindQuest(row.id)).OfType<Quest>()
        : [this];
}
