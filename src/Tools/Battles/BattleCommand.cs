/*
 * Chooses the source of a battle by the form of the first argument and has it played for one
 * BattleTrace, whose lines go to standard output while the legend goes to standard error and so
 * stays out of them.
 */
namespace Quorvel.Tools.Battles;

/// <summary>Prints a battle from a file, from the game's log or replays, or from the quest under way.</summary>
internal static class BattleCommand
{
    public static void Run(string[] args)
    {
        Catalogue.Load(args[1]);
        var trace = new BattleTrace(Console.Out, args.Length > 2 ? ToNumber(args[3]) : null);
        Console.Error.WriteLine(trace.Legend);
        // The log case has to come first: "game.log#3" also has two parts and would otherwise be
        // taken for replay 3 of a folder.
        switch (args[0].Split('#'))
        {
            case [var log, .. var number] when Path.GetExtension(log) == ".log":
                StoredBattles.PlayLoggedBattle(log, number is [var text] ? ToNumber(text) : null, trace);
                break;
            case [var folder, var number]:
                StoredBattles.PlayReplay(folder, ToNumber(number), trace);
                break;
            case [var folder] when Directory.Exists(folder):
                StoredBattles.PlayQuestBattle(folder, trace);
                break;
            default:
                BattleFile.Read(args[0]).Play(trace);
                break;
        }
    }

    private static int ToNumber(string text) => int.TryParse(text, out var number) ? number : throw new FormatException($"{text} is no number");
}
