namespace Quorvel.Server.Master;

/// <summary>A quest: what it asks, and every item that its board can give.</summary>
public sealed record Quest(
    int Id, int Parent, int Group, int RandomGroup, int Stamina, Item Ticket,
    QuestRewards Rewards, IReadOnlySet<int> BoardItems, ChanceBonus DeckBonus, ChanceBonus CardBonus)
{
    public bool IsTutorial => Group == TutorialQuest.Group;
}

/// <summary>What clearing a quest brings, and what its treasure boxes hold, by weight.</summary>
public sealed record QuestRewards(int Experience, int Gold, IReadOnlyList<(Item Item, int Weight)> Boxes)
{
    public Item DrawBox(Random random)
    {
        var ticket = random.Next(Boxes.Sum(box => box.Weight));
        return Boxes.First(box => (ticket -= box.Weight) < 0).Item;
    }
}

/// <summary>Extra boxes for a lucky deck, in steps.</summary>
public sealed record ChanceBonus(IReadOnlyList<(int From, int Boxes)> Steps)
{
    public int Boxes(int value) => Steps.LastOrDefault(step => step.From <= value).Boxes;
}

public sealed class QuestTable
{
    private readonly Dictionary<int, Quest> _quests = [];
    private readonly ILookup<int, ValidityWindow> _schedule;
    private readonly ILookup<int, ValidityWindow> _ticketSchedule;

    public QuestTable(TableFolder master, TableFolder own)
    {
        _schedule = ReadSchedule(master, "quest_schedule.json");
        _ticketSchedule = ReadSchedule(master, "quest_schedule_useitem.json");

        var rewards = own.Keyed("quests.json").ToDictionary(row => row.Id, row => row.Row);
        var roulettes = master.Keyed("roulette.json").ToDictionary(
            row => row.Id,
            row => master.Rows($"roulette/roulette{row.Id}.json", ItemIn));
        foreach (var (id, row) in master.Keyed("quest.json"))
        {
            var boardItems = ((IEnumerable<string>)["rltid", "brltid1", "brltid2", "brltid3"])
                .SelectMany(key => roulettes.GetValueOrDefault(row[key].AsInt) ?? [])
                .Append(Item.Gold)
                .Append(row["gcard"].AsInt)
                .Append(row["rcard"].AsInt)
                .Where(item => item != 0)
                .ToHashSet();
            _quests.Add(id, new Quest(
                id, row["parent"].AsInt, row["group"].AsInt, row["rgroup"].AsInt, row["stamina"].AsInt,
                new Item(row["iid"].AsInt, row["iamount"].AsInt),
                ReadRewards(rewards.GetValueOrDefault(id), row["stamina"].AsInt),
                boardItems,
                ReadBonus(master, "chance_deckbonus", "chance", row),
                ReadBonus(master, "chance_cardbonus", "number", row)));
        }
    }

    public Quest? Find(int id) => _quests.GetValueOrDefault(id);

    /// <summary>Whether another quest opens when this one has been cleared.</summary>
    public bool LeadsOn(int id) => _quests.Values.Any(quest => quest.Parent == id);

    public bool IsOpen(int id, bool withTicket, long time) =>
        (withTicket ? _ticketSchedule : _schedule)[id].Any(window => window.Contains(time));

    /// <summary>All opening times, for the mark of something new.</summary>
    public IEnumerable<ValidityWindow> Windows => _schedule.Concat(_ticketSchedule).SelectMany(windows => windows);

    private static ILookup<int, ValidityWindow> ReadSchedule(TableFolder master, string name) =>
        master.Rows(name).ToLookup(row => row["id"].AsInt, row => row.Window());

    /// <summary>The item that a pocket of a roulette gives; 0 for none.</summary>
    private static int ItemIn(JSONObject pocket) => pocket["func"].As<PocketFunction>() switch
    {
        PocketFunction.FUNC_ITEM => int.Parse(pocket["args"].Value.Split(',')[0]),

        // Boxes are counted, or hold what the quest itself names.
        PocketFunction.FUNC_TREASURE_BOX
            or PocketFunction.FUNC_GO or PocketFunction.FUNC_HEAL or PocketFunction.FUNC_MOB or PocketFunction.FUNC_RAID => 0,
    };

    /// <summary>A quest without rewards of its own pays by its stamina, and its boxes hold suit materials.</summary>
    private static QuestRewards ReadRewards(JSONObject? row, int stamina)
    {
        const int leastExperience = 30;
        int[] materials = [ItemIds.ID_MAT_C, ItemIds.ID_MAT_D, ItemIds.ID_MAT_H, ItemIds.ID_MAT_S];
        return row is null
            ? new QuestRewards(
                Math.Max(leastExperience, 10 * stamina), 20 * stamina, [.. materials.Select(static id => (new Item(id, 1), 1))])
            : new QuestRewards(
                row["experience"].AsInt, row["gold"].AsInt,
                [.. row["boxes"].Childs.Select(box => (new Item(box[0].AsInt, box[1].AsInt), box[2].AsInt))]);
    }

    private static ChanceBonus ReadBonus(TableFolder master, string table, string key, JSONObject quest) =>
        quest[table].AsInt is var code && code == 0
            ? new ChanceBonus([])
            : new ChanceBonus([.. master.Rows($"{table}/{table}{code}.json").Select(row => (row[key].AsInt, row["bonus"].AsInt))]);
}
