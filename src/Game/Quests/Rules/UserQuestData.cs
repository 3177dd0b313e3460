/*
 * Holds the quests as a tree of groups and overlays the player's progress on it. Load builds the
 * tree from the master data when the server replies, then marks the challenged and cleared quests
 * through CompleteQuest. The group list and the id index share the same Quest objects, so a state
 * changed through one shows in the other. Until the first reply has been applied the queries find
 * nothing.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Quests.Rules;

/// <summary>The tree of all quests with the player's progress.</summary>
public static class UserQuestData
{
    private static readonly List<QuestGroup> groups = [];
    private static readonly Dictionary<int, Quest> quests = [];

    private static bool enableCache;

    public static IEnumerable<QuestGroup> All => groups;

    public static void Load(Action? callback)
    {
        // The flag is set only once a reply has been applied, so calls made before that each send
        // their own request.
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.Quest, response =>
        {
            // An update of the game may have brought other quests.
            BuildTree();
            // Challenged ids go first and cleared ones after, so for an id in both lists the clear
            // is reported last.
            foreach (var id in response["ret"]["challenged"].Ints())
            {
                CompleteQuest(id, completed: false);
            }

            foreach (var cleared in response["ret"]["detail"].Childs.Where(static detail => detail["count"].AsInt >= 1))
            {
                CompleteQuest(cleared["id"].AsInt, completed: true);
            }

            enableCache = true;
            TrackProgress();
            callback?.Invoke();
        });
    }

    public static QuestGroup? Get(int id) => groups.Find(group => group.GetId() == id);

    /// <summary>The groups stand by their id, the highest first.</summary>
    public static QuestGroup GetAt(int idx) => groups[idx];

    public static int Count() => groups.Count;

    /// <summary>
    /// An id without a quest in the tree is ignored.
    /// </summary>
    public static void CompleteQuest(int id, bool completed) => FindQuest(id)?.Reach(completed ? Quest.STATE_CLEAR : Quest.STATE_NORMAL);

    [Vocabulary]
    public static bool IsNew(bool ticket) => groups.Exists(group => group.IsState(Quest.STATE_NEW, ticket));

    /// <summary>Whether something new can be played behind a tab of the quest screens; tabs count from 0, group types from 1.</summary>
    public static bool IsNewGroup(int group, bool ticket) => groups.Exists(found => found.GetType() == group + 1 && found.IsPlayableNew(ticket));

    public static bool IsComplete(int id) => FindQuest(id) is { state: Quest.STATE_CLEAR };

    /// <summary>
    /// Keeps the tree readable and only makes the next Load ask the server again, whereas Reset
    /// also empties it.
    /// </summary>
    public static void ClearCache() => enableCache = false;

    public static void Reset()
    {
        groups.Clear();
        quests.Clear();
        enableCache = false;
    }

    internal static Quest? FindQuest(int id) => quests.GetValueOrDefault(id);

    private static void BuildTree()
    {
        groups.Clear();
        quests.Clear();
        foreach (var row in QuestData.All)
        {
            // A group comes into being with its first quest, so one without quests never appears.
            if (Get(row.groupId) is not { } group)
            {
                groups.Add(group = new(row.GetGroup()));
            }

            group.quests.Add(quests[row.id] = new(row));
        }

        // Parents are linked in a second pass, because a quest's row may come before that of its
        // parent.
        foreach (var quest in quests.Values.Where(static quest => quest.GetParentId() != 0))
        {
            quest.parent = FindQuest(quest.GetParentId());
            if (quest.parent is null)
            {
                GameLog.Error($"Quest: parent quest not found {quest.GetParentId()}");
            }
        }

        groups.ForEach(static group => group.SortQuest());
        groups.Sort(static (a, b) => b.GetId().CompareTo(a.GetId()));
    }

    private static void TrackProgress()
    {
        // The cast to a nullable int makes Max return null when no normal quest is cleared,
        // instead of throwing; the value sent is then an empty text.
        var furthest = groups.Where(static group => group.GetType() == QuestGroupData.TYPE_NORMAL)
            .SelectMany(static group => group.quests).Where(static quest => quest.IsClear())
            .Max(static quest => (int?)quest.GetId());
        PlatformServices.Analytics.Track("profile", ("MAX_NORMAL_QUEST_ID", $"{furthest}"));
    }
}
