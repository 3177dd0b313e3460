/*
 * Answers whether an id of some kind exists and remembers which ids were asked for. Resolve does
 * both, while Unused compares the remembered ids with the known ones. Unused therefore makes sense
 * only after every field has gone through Resolve; enumerated earlier, it would report ids that
 * are named later. Each kind's ids are read at first need and then kept in _ids, so later changes
 * to the content go unseen.
 */
namespace Quorvel.Tools.Check;

/// <summary>What fields can name: the ids of each kind, and which of them anything names.</summary>
internal sealed class References(ContentFolder content)
{
    /// <summary>
    /// A kind takes its ids either from the rows of tables or from the names of files:
    /// "master/board/board012.json" gives the board "12". Files cuts off the start by length, so
    /// the JSON files in such a folder must all begin with it. Where two tables are joined, the
    /// first wins when both have an id.
    /// </summary>
    private static readonly Dictionary<string, Func<ContentFolder, IEnumerable<(string Id, Row Row)>>> Sources = new()
    {
        ["action"] = content => Rows(content, "master/action/action.json"),
        ["board"] = content => Files(content, "master/board/board"),
        ["booster"] = content => Rows(content, "master/booster.json"),
        ["card"] = content => Rows(content, "master/card.json"),
        ["cardbonus"] = content => Files(content, "master/chance_cardbonus/chance_cardbonus"),
        ["cardset"] = content => Files(content, "master/action/clist/"),
        ["deckbonus"] = content => Files(content, "master/chance_deckbonus/chance_deckbonus"),
        ["effect"] = content => Rows(content, "master/effect.json"),
        ["group"] = content => Rows(content, "master/quest_group.json"),
        ["item"] = content => Rows(content, "master/item.json"),
        ["lottery"] = content => Files(content, "master/battle_bonus/battle_bonus"),
        ["mission"] = content => Rows(content, "master/mission.json"),
        ["mobs"] = content => Files(content, "master/mob_appear/mob_appear"),
        ["opponent"] = content => [.. Rows(content, "master/npc.json"), .. Rows(content, "master/monster.json")],
        ["pattern"] = content => [.. Rows(content, "master/action/base_action.json"), .. Rows(content, "master/action/unique_action.json")],
        ["quest"] = content => Rows(content, "master/quest.json"),
        ["rally"] = content => Files(content, "master/battle_point_bonus/battle_point_bonus"),
        ["roulette"] = content => Rows(content, "master/roulette.json"),
        ["skill"] = content => Rows(content, "master/skill.json"),
        ["skin"] = content => Rows(content, "master/skin.json"),
        ["spell"] = content => Rows(content, "master/spell.json"),
        ["tips"] = content => Rows(content, "master/tips.json"),
    };

    /// <summary>Kinds whose rows are of no use until something names them.</summary>
    private static readonly string[] Needed =
        ["action", "board", "booster", "cardbonus", "cardset", "deckbonus", "group", "lottery", "mobs", "pattern", "rally", "roulette", "skill", "spell"];

    /// <summary>
    /// By kind, then by id, with the row at which a finding about that id is placed.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, Row>> _ids = [];
    private readonly HashSet<(string Kind, string Id)> _named = [];

    /// <summary>
    /// Ask this before Resolve, which throws for a kind that is not in Sources.
    /// </summary>
    public static bool IsKind(string kind) => Sources.ContainsKey(kind);

    /// <summary>Notes that a field names an id, and tells whether it exists.</summary>
    public bool Resolve(string kind, string id)
    {
        // Noted before the lookup, even when the id does not exist; this does no harm, because
        // Unused goes only through known ids.
        _named.Add((kind, id));
        return IdsOf(kind).ContainsKey(id);
    }

    /// <summary>
    /// The query runs when it is enumerated and reads _named at that moment.
    /// </summary>
    public IEnumerable<Finding> Unused() =>
        from kind in Needed
        from known in IdsOf(kind)
        where !_named.Contains((kind, known.Key))
        select known.Value.Says($"nothing uses {kind} {known.Key}");

    private Dictionary<string, Row> IdsOf(string kind)
    {
        if (!_ids.TryGetValue(kind, out var ids))
        {
            // Programs and monsters have several rows with one id, and ToDictionary would throw on
            // the second. DistinctBy keeps the first, so a finding about a program points to its
            // first step.
            _ids[kind] = ids = Sources[kind](content).DistinctBy(known => known.Id).ToDictionary(known => known.Id, known => known.Row);
        }

        return ids;
    }

    private static IEnumerable<(string, Row)> Rows(ContentFolder content, string file) => content[file].Select(row => (row.Name, row));

    /// <summary>Tables of which each has a file, named by what follows the common start; numbers may have leading zeros.</summary>
    private static IEnumerable<(string, Row)> Files(ContentFolder content, string start) =>
        from file in content.Files(Path.GetDirectoryName(start)!, "*.json")
        let name = file[start.Length..^".json".Length]
        select (int.TryParse(name, out var number) ? number.ToString() : name, new Row(file, 1, name, null));
}
