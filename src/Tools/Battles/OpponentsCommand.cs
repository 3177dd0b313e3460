/*
 * Plays the starter decks against every NPC below Opponents.FirstRanked and then every monster,
 * and prints one line for each opponent. The arguments are the NPC who plays the starter decks,
 * the number of battles per opponent and the folder of the tables. Across all opponents it strikes
 * the actions that came from a set of all monster actions and gathers the warnings; what is left
 * of both is printed at the end.
 */
using Quorvel.Game.Master;
using Quorvel.Tools.Check;

namespace Quorvel.Tools.Battles;

/// <summary>Tells how a player with a starter deck fares against everybody met in quests, and whether all that monsters can do happens.</summary>
internal static class OpponentsCommand
{
    public static void Run(string[] args)
    {
        Catalogue.Load(args[2]);
        // The index i / 2 % 2 below takes them in the order 0, 0, 1, 1, so only a multiple of four
        // battles gives both an equal share.
        DuelSide[] starters = [.. Enumerable.Range(1, 2).Select(character => DuelSide.Parse($"character/character{character}@{args[0]}"))];
        var people = Enumerable.Range(0, NpcData.Count()).Select(i => NpcData.GetAt(i)!).Where(npc => npc.id < Opponents.FirstRanked);
        var monsters = Enumerable.Range(0, MonsterData.Count()).Select(MonsterData.GetAt).ToList();
        var unseen = monsters.SelectMany(monster => monster.states).SelectMany(ActionsOf).ToHashSet();
        var warnings = new SortedSet<string>();

        Console.WriteLine("wins, median of the life lost in them and of the turns");
        foreach (var (opponent, name) in people.Select(npc => (DuelSide.Parse($"npc_deck/npc_deck{npc.id}@{npc.id}"), npc.name))
            .Concat(monsters.Select(monster => (new DuelSide(monster.id, null), monster.states[0].name))))
        {
            // Each deck goes first in every other battle.
            var results = ParallelEnumerable.Range(0, int.Parse(args[1])).Select(i => Duel.Play(starters[i / 2 % 2], opponent, i)).ToList();
            // Lost and endless battles would distort the life lost, so that median looks at wins
            // alone, while the turns count all battles.
            var won = results.FindAll(result => result.Winner == 0);
            unseen.ExceptWith(results.SelectMany(result => result.Acted));
            warnings.UnionWith(results.SelectMany(result => result.Warnings));
            var (lifeLost, turns) = (won.Select(result => BattleFigures.FullLife - result.Life[0]).Median(), results.Select(result => result.Turns).Median());
            Console.WriteLine($"{results.Percent(result => result.Winner == 0),5:0.0} %{lifeLost,6}{turns,5}  {opponent.Id} {name}");
        }

        Console.WriteLine($"monster actions that never came: {(unseen.Count == 0 ? "none" : string.Join(", ", unseen))}");
        Console.WriteLine($"warnings: {(warnings.Count == 0 ? "none" : string.Join("; ", warnings))}");
    }

    /// <summary>
    /// A state can lack either of its two single actions; OfType drops the nulls.
    /// </summary>
    private static IEnumerable<int> ActionsOf(MonsterData.State state) =>
        new[] { state.defAct, state.turnAct }.Concat(state.cntAct).OfType<MonsterData.Action>().SelectMany(action => action.acts).Select(pattern => pattern.skill!.id);
}
