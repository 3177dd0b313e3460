/*
 * Checks the card table, in which one card has a row for each evolution level, together with
 * evolve.json and item.json. Run groups the rows by id and passes the groups to four checks: the
 * sequence of levels, growth, kind, and names. Kind and names look only at the first row of a
 * card, which is enough for the kind because CheckLevels demands the same number, suit and type at
 * every level.
 */
namespace Quorvel.Tools.Check;

/// <summary>Cards are whole, can grow step by step, and their number tells their kind.</summary>
internal sealed class Cards : ICheck
{
    /// <summary>
    /// Ids from FirstFixed to LastFixed, both included, are exempt from CheckKind; the other checks
    /// still apply to them.
    /// </summary>
    private const int FirstFixed = CardCodes.JOKER;
    private const int LastFixed = CardCodes.SEVEN_KILL + 3;

    private static readonly string[] SameAtEveryLevel = ["number", "suit", "type", "race", "rare"];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        var cards = content["master/card.json"].GroupBy(row => row.Id).ToList();
        // Levels are sorted by elv because CheckGrowth pairs them with evolution steps by
        // position. The steps keep the order of evolve.json.
        return cards.SelectMany(CheckLevels)
            .Concat(cards.SelectMany(levels => CheckGrowth([.. levels.OrderBy(row => row.Int("elv"))], [.. content["master/evolve.json"].Where(step => step.Id == levels.Key)])))
            .Concat(cards.Select(levels => levels.First()).Where(card => card.Id is < FirstFixed or > LastFixed).SelectMany(CheckKind))
            .Concat(CheckNames(content, cards));
    }

    private static IEnumerable<Finding> CheckLevels(IGrouping<int, Row> levels)
    {
        var rows = levels.ToList();
        // Rows are taken in table order, so 0, 1, 2 passes, while a gap such as 0, 2 or a swap
        // such as 1, 0 is reported.
        if (!rows.Select(row => row.Int("elv")).SequenceEqual(Enumerable.Range(0, rows.Count)))
        {
            yield return rows[0].Says("the evolution levels of a card follow one another from 0");
        }

        foreach (var row in rows.Skip(1))
        {
            foreach (var field in SameAtEveryLevel.Where(field => row.Text(field) != rows[0].Text(field)))
            {
                yield return row.Says($"{field} is the same at every evolution level");
            }
        }
    }

    private static IEnumerable<Finding> CheckGrowth(IReadOnlyList<Row> levels, IReadOnlyList<Row> steps)
    {
        if (steps.Count != levels.Count - 1)
        {
            yield return levels[0].Says($"{levels.Count} evolution levels need {levels.Count - 1} rows in evolve.json, not {steps.Count}");
        }

        // A cup of 0 counts as 1, which also keeps the remainders below from dividing by zero. The
        // value of the first level applies to all levels.
        var perCopy = Math.Max(levels[0].Int("cup"), 1);
        // With 2 per copy, cmax 6 passes since 4 % 2 is 0, and cmax 5 is reported since 3 % 2 is
        // 1.
        foreach (var level in levels.Where(level => (level.Int("cmax") - perCopy) % perCopy != 0))
        {
            yield return level.Says("whole copies cannot reach cmax");
        }

        // Step n is paired with level n, the one the card has before it evolves. Zip ends with the
        // shorter list, so the last level normally has no partner. With 2 per copy and cmax 6, ch
        // 4 passes and ch 8 is reported.
        foreach (var (step, level) in steps.Zip(levels))
        {
            if ((step.Int("ch") - perCopy) % perCopy != 0 || step.Int("ch") > level.Int("cmax"))
            {
                yield return step.Says("the card cannot reach ch at the level before");
            }
        }
    }

    private static IEnumerable<Finding> CheckKind(Row card)
    {
        var (number, type) = (card.Int("number"), card.Int("type"));
        // Numbers 0, 2 and 7 want type 0, so any other type on them is reported; a 9 wants a spell
        // and a 14 a summon card.
        var wanted = number switch
        {
            >= 14 => CardCodes.TYPE_SUMMON,
            4 or 9 => CardCodes.TYPE_SPELL,
            2 or 7 or 0 => 0,
            _ => CardCodes.TYPE_CREATURE,
        };
        if (type != wanted)
        {
            yield return card.Says($"a card with the number {number} cannot have the type {type}");
        }

        // Both sides are truth values, so this reports a summon card with a suit as well as any
        // other card without one.
        if ((card.Int("suit") == 0) != (type == CardCodes.TYPE_SUMMON))
        {
            yield return card.Says("all cards but summon cards have a suit");
        }

        if (type == CardCodes.TYPE_SPELL && card.Int("spell") == 0)
        {
            yield return card.Says("a spell card needs a spell");
        }

        if (type != CardCodes.TYPE_SPELL && (card.Int("def") == 0 || card.Int("spell") != 0))
        {
            yield return card.Says("a creature needs defence and has no spell");
        }
    }

    private static IEnumerable<Finding> CheckNames(ContentFolder content, IEnumerable<IGrouping<int, Row>> cards)
    {
        var firsts = cards.Select(levels => levels.First()).ToList();
        var items = content["master/item.json"].ToDictionary(item => item.Key);
        foreach (var field in new[] { "name", "flavor" })
        {
            // The first card with a name or flavor is taken as its owner, and only those after it
            // are reported.
            foreach (var again in firsts.GroupBy(card => card.Text(field)).SelectMany(same => same.Skip(1)))
            {
                yield return again.Says($"another card has the same {field}");
            }
        }

        foreach (var card in firsts)
        {
            // A missing item gives null, so it leads to the same finding as an item with a
            // different name.
            if (items.GetValueOrDefault(card.Text("id"))?.Text("name") != card.Text("name"))
            {
                yield return card.Says("item.json needs a row with this id and name: run card-items");
            }
        }
    }
}
