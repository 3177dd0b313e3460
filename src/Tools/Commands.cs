using Quorvel.Engine;
using Quorvel.Tools.Battles;
using Quorvel.Tools.Check;
using Quorvel.Tools.Pack;

namespace Quorvel.Tools;

/// <summary>The commands of this program, each with its arguments.</summary>
internal static class Commands
{
    private static readonly OrderedDictionary<string, Command> _commands = new()
    {
        ["check"] = new([], "tells what is wrong in the content, by file and line", CheckCommand.Run),
        ["pack"] = new([], "builds the packages that the game reads from the content", PackCommand.Run),
        ["card-items"] = new([], "writes the rows of all cards in item.json anew", CardItems.Run),
        ["battle"] = new(["FILE", "MASTERDIR"], "prints what happens in a recorded battle", BattleCommand.Run),
        ["random-battle"] = new(["SEED", "MASTERDIR"], "prints a recorded battle of random legal play", RandomBattleCommand.Run),
    };

    private sealed record Command(string[] Arguments, string Purpose, Action<string[]> Run);

    /// <summary>Runs a command and returns the program's exit code.</summary>
    public static int Run(string[] args)
    {
        if (args.Length == 0 || !_commands.TryGetValue(args[0], out var command) || args.Length - 1 != command.Arguments.Length)
        {
            foreach (var (name, known) in _commands)
            {
                Console.Error.WriteLine($"{name} {string.Join(' ', known.Arguments)}: {known.Purpose}");
            }
            return 2;
        }
        GameLog.Written += record =>
        {
            if (record.Level != LogLevel.Info)
            {
                Console.Error.WriteLine(record.Message);
            }
        };
        try
        {
            command.Run(args[1..]);
            return 0;
        }
        catch (Exception failure) when (failure is IOException or FormatException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }
}
