/*
 * Keeps the rows of quest_group.json by id and supplies the type, name and background of a group.
 * QuestData reaches them through Get, which builds a blank group for an unknown id and does not
 * add it to the table.
 */
namespace Quorvel.Game.Master;

/// <summary>The groups in which the quest screens show the quests.</summary>
public sealed class QuestGroupData
{
    public const int TYPE_NORMAL = 1;
    public const int TYPE_DOW = 2;
    public const int TYPE_EVENT = 3;
    public const int TYPE_GUERRILLA = 4;
    public const int TYPE_RIVAL = 5;

    /// <summary>
    /// Shares its value with TutorialQuest, so both name the same group; QuestData.IsTutorial
    /// compares with it.
    /// </summary>
    public const int ID_TUTORIAL = TutorialQuest.Group;

    private static readonly OrderedDictionary<int, QuestGroupData> list = [];

    public readonly int id;
    public readonly int type;
    public readonly string name;
    public readonly int bg;

    private QuestGroupData(int id, JSONObject row)
    {
        this.id = id;
        type = row.Int("type");
        name = row.Text("name");
        bg = row.Int("bg");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // A repeated id replaces the earlier row, so the last one read counts.
        MasterFile.ReadKeyed("quest_group.json", nameof(QuestGroupData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>The row of a group; an id without one gives a group without name.</summary>
    public static QuestGroupData Get(int id) => list.TryGetValue(id, out var group) ? group : new(id, MasterRow.Empty);

    /// <summary>
    /// Goes by place among the loaded rows; blank groups made by Get do not appear here.
    /// </summary>
    [Vocabulary]
    public static QuestGroupData GetAt(int idx) => list.GetAt(idx).Value;

    [Vocabulary]
    public static int Count() => list.Count;

    public string GetBackGroundFilePath() => $"quest/ui/Textures/UI_QSSB_{bg:D8}";
}
