namespace Quorvel.Tools.Check;

/// <summary>Computer opponents have what their battles need.</summary>
internal sealed class Opponents : ICheck
{
    /// <summary>From here on opponents stand in for online players and have no decks of their own.</summary>
    public const int FirstRanked = 80001;

    private const int Ranks = 8;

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
            if (!numbers.SequenceEqual(numbers.Distinct().Order()))
            {
                yield return monster.First().Says("sta rises from one life bar to the next");
            }
        }
    }
}
