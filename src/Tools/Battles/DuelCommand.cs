/*
 * Plays two sides against each other and prints one column of figures for each. The arguments are
 * both sides, the number of battles and the folder of the master tables, which must be loaded
 * first because DuelSide.Parse looks ids up in them.
 */
namespace Quorvel.Tools.Battles;

internal static class DuelCommand
{
    public static void Run(string[] args)
    {
        Catalogue.Load(args[3]);
        var (first, second) = (DuelSide.Parse(args[0]), DuelSide.Parse(args[1]));
        var results = Duel.PlayMany(first, second, int.Parse(args[2]));

        Console.WriteLine($"{"",-24}{args[0],28}{args[1],28}");
        Print("wins", pid => $"{results.Percent(result => result.Winner == pid):0.0} %");
        Print("life left of a winner", pid => results.Where(result => result.Winner == pid).Select(result => result.Life[pid]).Median());
        for (var level = 1; level <= 10; level++)
        {
            Print($"summons of level {level}", pid => $"{(double)results.Sum(result => result.Summons[pid, level]) / results.Length:0.000}");
        }

        // Sorted, so that a position stands for a share: of 8 battles, those at 2 and 6 bound the
        // middle half.
        var turns = results.Select(result => result.Turns).Order().ToList();
        Console.WriteLine($"turns: half the battles {turns[turns.Count / 4]} to {turns[turns.Count * 3 / 4]}, median {turns.Median()}");
        Console.WriteLine($"without an end: {results.Count(result => result.Winner is null)}; most steps in a turn: {results.Max(result => result.Steps)}");
    }

    private static void Print(string name, Func<int, string> value) => Console.WriteLine($"{name,-24}{value(0),28}{value(1),28}");
}
