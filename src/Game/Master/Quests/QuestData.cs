/*
 * Keeps the rows of quest.json by id and answers questions about a quest's group, roulettes and
 * pictures. Load fills the roulettes first and reads the quests in the callback, because each
 * quest's BoardParams looks up its roulettes while it is built. The group's type and name are not
 * stored here but fetched from QuestGroupData on each call, so they depend on that table being
 * loaded.
 */
namespace Quorvel.Game.Master;

/// <summary>The quests: how they hang together and what their board holds.</summary>
public sealed partial class QuestData
{
    public const int MAX_RATIO = 100000;

    public const int BATTLE_MOB = 1;
    public const int BATTLE_FORT = 2;
    public const int BATTLE_BOSS = 3;

    public const int ID_NORMAL_1_3 = 10013;
    public const int ID_NORMAL_2_2 = 10022;
    public const int ID_NORMAL_3_1 = 10031;
    public const int ID_NORMAL_4_1 = 10041;

    private static readonly OrderedDictionary<int, QuestData> list = [];

    public readonly int id;

    /// <summary>The quest that must be cleared first; 0 for none.</summary>
    public readonly int parentId;
    public readonly int groupId;
    public readonly int randomGroupId;
    public readonly string name;
    public readonly int stamina;

    /// <summary>The ticket that an entry uses up.</summary>
    public readonly Item? needItem;
    public readonly int goldBox;
    public readonly int raidBox;
    public readonly int bossId;
    public readonly int bossDropRatio;
    public readonly int raidId;
    public readonly int raidDropRatio;
    public readonly int fortBossId;

    /// <summary>How often a fort holds its boss and not a common monster.</summary>
    public readonly int fortBossRatio;
    public readonly int mobListId;
    public readonly BoardParams boardParams;
    public readonly int rltId;
    public readonly int bgId;
    public readonly int stageId;
    public readonly string? bgm;
    public readonly int continueCount;
    public readonly bool enableJokerTime;
    public readonly float jokerTimeParam;
    public readonly int bonusDeck;
    public readonly int bonusCard;
    public readonly string subtitle;
    public readonly string eventtitle;

    private QuestData(int id, JSONObject row)
    {
        this.id = id;
        parentId = row.Int("parent");
        groupId = row.Int("group");
        randomGroupId = row.Int("rgroup");
        name = row.Text("name");
        stamina = row.Int("stamina");
        // A ticket id of 0 means that no ticket is needed and leaves needItem null; the amount is
        // read only when there is a ticket.
        needItem = row.Int("iid") is var ticket && ticket != 0 ? new(ticket, row.Int("iamount")) : null;
        goldBox = row.Int("gcard");
        raidBox = row.Int("rcard");
        bossId = row.Int("boss");
        bossDropRatio = row.Ratio("bdrop");
        raidId = row.Int("raid");
        raidDropRatio = row.Ratio("rdrop");
        fortBossId = row.Int("fboss");
        fortBossRatio = row.Ratio("fbr");
        mobListId = row.Int("mob");
        // Gets the whole row, since the board columns stand among the quest's own.
        boardParams = new(row);
        rltId = row.Int("rltid");
        bgId = row.Int("bg");
        stageId = row.Int("stg");
        bgm = row.Name("bgm");
        continueCount = row.Int("cont");
        // Only 1 switches this on; any other number counts as off.
        enableJokerTime = row.Int("jt") == 1;
        jokerTimeParam = row.Float("jtrc");
        bonusDeck = row.Int("chance_deckbonus");
        bonusCard = row.Int("chance_cardbonus");
        subtitle = row.Text("subtitle");
        eventtitle = row.Text("eventtitle");
    }

    /// <summary>
    /// Pads the id with zeros to eight digits: 12 gives board/bg/SG_BG_00000012.
    /// </summary>
    public string LandPicture => $"board/bg/SG_BG_{bgId:D8}";

    public static IEnumerable<QuestData> All => list.Values;

    /// <summary>Loads the roulettes too, which the quests refer to.</summary>
    public static void Load(MasterData.onComplete? onComplete)
    {
        // Emptied before the roulettes are loaded, so no quest in the table still points to a
        // roulette of the previous load.
        list.Clear();
        RouletteData.Load(() =>
        {
            // Has to stay inside this callback, where the roulettes are ready. The caller's
            // onComplete follows only after both tables are read.
            MasterFile.ReadKeyed("quest.json", nameof(QuestData), (id, row) => list[id] = new(id, row));
            onComplete?.Invoke();
        });
    }

    /// <summary>
    /// An unknown id gives null, unlike QuestGroupData.Get, so the caller has to check.
    /// </summary>
    public static QuestData? Get(int id) => list.GetValueOrDefault(id);

    /// <summary>
    /// Takes the place in the table, not the quest id; a place outside 0 to Count() - 1 throws.
    /// </summary>
    [Vocabulary]
    public static QuestData GetAt(int idx) => list.GetAt(idx).Value;

    public static int Count() => list.Count;

    /// <summary>
    /// Builds a new list on each call, so changing it leaves the table alone. Passing 0 gives the
    /// quests that belong to no random group.
    /// </summary>
    public static List<QuestData> GetFromRandomGroup(int randomGroupId) =>
        [.. list.Values.Where(quest => quest.randomGroupId == randomGroupId)];

    /// <summary>
    /// The names are Japanese for enemy, fort boss and boss; an unknown type gives an empty string.
    /// </summary>
    public static string GetBtlTypeName(int btlType) => btlType switch
    {
        BATTLE_MOB => "エネミー",
        BATTLE_FORT => "砦ボス",
        BATTLE_BOSS => "ボス",
        _ => "",
    };

    public bool IsRandomQuest() => randomGroupId != 0;

    /// <summary>
    /// The top quest is the one whose own id serves as the group's id: in random group 500, quest
    /// 500 is the top and quest 501 only a member.
    /// </summary>
    public bool IsRandomQuestTop() => id == randomGroupId;

    public bool IsTutorial() => groupId == QuestGroupData.ID_TUTORIAL;

    /// <summary>The quest's own roulette for 0, that of a roulette square for 1 to 3.</summary>
    public int GetRoulette(int idx) => idx == 0 ? rltId : boardParams.rltParams[idx - 1].rltData.id;

    /// <summary>
    /// Never null: a groupId without a row gives a blank group, so the methods below can read its
    /// type and name without a check.
    /// </summary>
    public QuestGroupData GetGroup() => QuestGroupData.Get(groupId);

    public int GetGroupType() => GetGroup().type;

    public string GetGroupName() => GetGroup().name;

    public string GetFullName() => $"{GetGroupName()} {name}";
}
