/*
 * Follows each quest to the other tables that it depends on and reports what is missing on the
 * way. CheckQuest looks at the schedule, cost, reward and tutorial decks, then hands over to
 * CheckSquares, which works out from the board and its roulettes what can happen during play.
 * Roulette and board files are also checked by themselves, by CheckRoulette and BoardPath, even
 * when no quest uses them.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Tools.Check;

/// <summary>Every quest can be entered, played to its boss and paid out.</summary>
internal sealed class Quests : ICheck
{
    /// <summary>
    /// Tells Gives to ignore the arguments of a pocket, so a kind numbered 0 could not be searched
    /// for by itself.
    /// </summary>
    private const int AnyKind = 0;

    /// <summary>For stamina and for tickets.</summary>
    private static readonly string[] Schedules = ["master/quest_schedule.json", "master/quest_schedule_useitem.json"];

    public IEnumerable<Finding> Run(ContentFolder content) =>
    [
        .. content["master/quest.json"].SelectMany(quest => CheckQuest(content, quest)),
        .. content.Files("master/roulette").SelectMany(file => CheckRoulette(content, file)),
        .. content.Files("master/board").SelectMany(file => new BoardPath(file, content[file]).FindFaults()),
    ];

    private static IEnumerable<Finding> CheckQuest(ContentFolder content, Row quest)
    {
        var random = quest.Text("rgroup");
        // A quest that names another one in rgroup needs no schedule entry of its own. One with an
        // empty rgroup, or with its own key there, must be in at least one of the two schedules.
        if ((random.Length == 0 || random == quest.Key) && !Schedules.SelectMany(file => content[file]).Any(row => row.Text("id") == quest.Key))
        {
            yield return quest.Says("the quest never opens: no schedule has it");
        }

        if (content["master/quest_schedule_useitem.json"].Any(row => row.Text("id") == quest.Key) && quest.Int("iamount") == 0)
        {
            yield return quest.Says("the quest is open for a ticket, but names none");
        }

        // The first row of player_lv.json sets the limit, and a quest that costs exactly that much
        // passes. Quests with a parent are exempt.
        if (quest.Int("parent") == 0 && quest.Int("stamina") > content["master/player_lv.json"][0].Int("stamina"))
        {
            yield return quest.Says("a new player never has this much stamina");
        }

        if (!content["server/quests.json"].Any(row => row.Key == quest.Key))
        {
            yield return quest.Says("server/quests.json has no reward for it");
        }

        if (quest.Int("group") == QuestGroupData.ID_TUTORIAL)
        {
            // Everyone the tutorial can put up counts: the mobs of its table, the boss and the
            // fboss. Empty ids are dropped below, since a quest may lack an fboss.
            var opponents = content[$"master/mob_appear/mob_appear{quest.Text("mob")}.json"].Select(mob => mob.Text("mid"))
                .Concat([quest.Text("boss"), quest.Text("fboss")]);
            foreach (var opponent in opponents.Where(id => id.Length > 0 && !content.Exists($"master/npc_deck/npc_deck{id}.json")))
            {
                yield return quest.Says($"the tutorial is played against decks, and {opponent} has none");
            }
        }

        foreach (var fault in CheckSquares(content, quest))
        {
            yield return fault;
        }
    }

    /// <summary>What the board and its roulettes can lead to must be there.</summary>
    private static IEnumerable<Finding> CheckSquares(ContentFolder content, Row quest)
    {
        // The rows of a board are arrays of square types. Only which types occur matters here, not
        // where, so a set is enough.
        var squares = content[$"master/board/board{quest.Text("board")}.json"].SelectMany(row => row.Value!.AsArray()).Select(square => square!.GetValue<int>()).ToHashSet();
        // Roulette N counts when brltN is above 0 or the board has its square; for 2 that is
        // TYPE_RLT1 + 1, so the three square types must stay consecutive. The roulette in rltid is
        // added without a condition. What remains are all pockets that this quest can land on.
        var pockets = Enumerable.Range(1, 3)
            .Where(number => quest.Int("brlt" + number) > 0 || squares.Contains(BoardData.TYPE_RLT1 + number - 1))
            .Select(number => quest.Text("brltid" + number))
            .Append(quest.Text("rltid"))
            .SelectMany(id => content[$"master/roulette/roulette{id}.json"])
            .ToList();
        // A pocket that matches a given kind must have arguments, because the kind is the first of
        // them.
        bool Gives(PocketFunction func, int kind) => pockets.Exists(pocket => pocket.Int("func") == (int)func && (kind == AnyKind || pocket.Ints("args")[0] == kind));

        if (squares.Contains(BoardData.TYPE_FORT) && quest.Int("fboss") == 0)
        {
            yield return quest.Says("the board has a fort, but the quest no fboss");
        }

        if ((squares.Contains(BoardData.TYPE_RAID) || Gives(PocketFunction.FUNC_RAID, AnyKind)) && quest.Int("raid") == 0)
        {
            yield return quest.Says("the board leads to a raid, but the quest has none");
        }

        if ((squares.Contains(BoardData.TYPE_GOLD_BOX) || Gives(PocketFunction.FUNC_TREASURE_BOX, QuestManager.BOX_GOLD)) && quest.Int("gcard") == 0)
        {
            yield return quest.Says("gold boxes can fall, but gcard is empty");
        }

        // Raid boxes come from a raid as well as straight from a pocket, so a quest with a raid
        // square needs both raid and rcard.
        if ((squares.Contains(BoardData.TYPE_RAID) || Gives(PocketFunction.FUNC_RAID, AnyKind) || Gives(PocketFunction.FUNC_TREASURE_BOX, QuestManager.BOX_RAID)) && quest.Int("rcard") == 0)
        {
            yield return quest.Says("raid boxes can fall, but rcard is empty");
        }
    }

    private static IEnumerable<Finding> CheckRoulette(ContentFolder content, string file)
    {
        var pockets = content[file];
        var sum = pockets.Sum(pocket => pocket.Int("ratio"));
        if (sum != RouletteData.POCKET_MAX)
        {
            yield return new(file, 1, $"the ratios add up to {sum}, not {RouletteData.POCKET_MAX}");
        }

        foreach (var pocket in pockets)
        {
            var (func, args) = ((PocketFunction)pocket.Int("func"), pocket.Ints("args"));
            var prize = args.FirstOrDefault();
            // The "or" belongs to the pattern, so the length test holds for both functions. The
            // checks below run only once this one has passed, which gives at most one finding per
            // pocket.
            if (func is PocketFunction.FUNC_ITEM or PocketFunction.FUNC_TREASURE_BOX && args.Length < 2)
            {
                yield return pocket.Says("args must also say how many there are");
            }
            else if (func == PocketFunction.FUNC_ITEM && !content["master/item.json"].Any(item => item.Key == $"{prize}"))
            {
                yield return pocket.Says($"there is no item {prize}");
            }
            else if (func == PocketFunction.FUNC_TREASURE_BOX && prize is < QuestManager.BOX_NORMAL or > QuestManager.BOX_RAID)
            {
                // BOX_NORMAL and BOX_RAID are themselves valid; only kinds outside that span are
                // reported.
                yield return pocket.Says($"there is no box of kind {prize}");
            }
        }
    }
}
