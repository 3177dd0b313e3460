/*
 * Compares the tables of opponents, monsters and actions with one another and reports rows that do
 * not fit together. Run goes through the opponents, then the ranked ids, then the monsters, and at
 * last passes on what EmptyWords finds in the action texts. It is an iterator, so the work is done
 * while the caller enumerates the findings.
 */
using System.Text.RegularExpressions;

namespace Quorvel.Tools.Check;

/// <summary>Computer opponents have what their battles need.</summary>
internal sealed partial class Opponents : ICheck
{
    /// <summary>From here on opponents stand in for online players and have no decks of their own.</summary>
    public const int FirstRanked = 80001;

    /// <summary>
    /// With FirstRanked this spans the ids 80001 to 80008, which need no deck but must all stand in
    /// npc.json.
    /// </summary>
    private const int Ranks = 8;

    private static readonly string[] ActionFields = ["uact", "tact", "dact", "c1a", "c2a", "c3a", "c4a", "c5a"];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        var npcs = content["master/npc.json"];
        var monsters = content["master/monster.json"].GroupBy(row => row.Text("id")).ToList();
        foreach (var npc in npcs)
        {
            var isRanked = int.Parse(npc.Key) is >= FirstRanked and < FirstRanked + Ranks;
            if (!isRanked && !content.Exists($"master/npc_deck/npc_deck{npc.Key}.json"))
            {
                yield return npc.Says("the opponent has no deck");
            }

            if (monsters.Exists(monster => monster.Key == npc.Key))
            {
                yield return npc.Says("a monster has the same id and would never be met");
            }

            // The sides are equal when both or neither are set: skin 0 with an empty img is
            // reported, and so is skin 5 with an img.
            if ((npc.Int("skin") == 0) == (npc.Text("img").Length == 0))
            {
                yield return npc.Says("an opponent has either a skin or an img");
            }
        }

        foreach (var rank in Enumerable.Range(FirstRanked, Ranks).Where(id => !npcs.Any(npc => npc.Key == id.ToString())))
        {
            yield return new("master/npc.json", 1, $"online battles need opponent {rank}");
        }

        foreach (var monster in monsters)
        {
            var numbers = monster.Select(state => state.Int("sta")).ToList();
            // Sorting without duplicates must change nothing, so sta has to rise strictly in row
            // order: 1, 3 passes, while 2, 1 and 1, 1 are reported.
            if (!numbers.SequenceEqual(numbers.Distinct().Order()))
            {
                yield return monster.First().Says("sta rises from one life bar to the next");
            }
        }

        foreach (var finding in EmptyWords(content))
        {
            yield return finding;
        }
    }

    /// <summary>The texts of actions name values of the monster, as in "#datkダメージ"; it must have them.</summary>
    private static IEnumerable<Finding> EmptyWords(ContentFolder content)
    {
        // One name can have several rows, and the lookup keeps them all; for a name it lacks it
        // gives no rows instead of throwing.
        var actions = content["master/action/base_action.json"].Concat(content["master/action/unique_action.json"]).ToLookup(action => action.Name);
        return from state in content["master/monster.json"]
               from field in ActionFields
               from action in actions[state.Text(field)]
               from value in ValueName().Matches(action.Text("desc"))
               where state.Int(value.Value) == 0
               select state.Says($"the text of {action.Name} names {value}, which this life bar lacks");
    }

    /// <summary>
    /// The match leaves out the # and ends before the first character outside a-z, so "#datkダメージ"
    /// gives "datk", which then serves as the field name.
    /// </summary>
    [GeneratedRegex("(?<=#)[a-z]+")]
    private static partial Regex ValueName();
}
