/*
 * Maps the first argument of the program to a command and runs it with the rest. The table holds
 * the argument names, the purpose and the method of each command; the names serve both the usage
 * text and the check of the argument count. Run returns 0 when the command finishes, 1 when it
 * fails with an expected exception and 2 when the call does not fit.
 */
using Quorvel.Engine;
using Quorvel.Tools.Art;
using Quorvel.Tools.Battles;
using Quorvel.Tools.Check;
using Quorvel.Tools.Pack;
using Quorvel.Tools.Shot;
using Quorvel.Tools.Sounds;

namespace Quorvel.Tools;

/// <summary>The commands of this program, each with its arguments.</summary>
internal static class Commands
{
    /// <summary>
    /// The usage text lists commands in the order they stand here, which is why the dictionary is
    /// an ordered one.
    /// </summary>
    private static readonly OrderedDictionary<string, Command> ByName = new()
    {
        ["check"] = new([], "tells what is wrong in the content, by file and line", CheckCommand.Run),
        ["pack"] = new([], "builds the packages that the game reads from the content", PackCommand.Run),
        ["shot"] = new(["NAME", "FILE", "[--size 540x960]"], "draws a scene or template with its samples", ShotCommand.Run),
        ["sheet"] = new(["cards|pieces|skins|moods|figures|home|posters|FOLDER", "FILE", "[--only NAME,NAME]"], "draws many pictures side by side, each with its name", SheetCommand.Run),
        ["trimming"] = new([], "writes trimming.json anew from the card art", TrimmingCommand.Run),
        ["card-items"] = new([], "writes the rows of all cards in item.json anew", CardItems.Run),
        ["sounds"] = new(["FOLDER"], "measures how loud every sound is beside the music, and how it ends", SoundsCommand.Run),
        ["battle"] = new(
            ["FILE|game.log[#BATTLE]|GAMEFOLDER[#REPLAY]", "MASTERDIR", "[--of NUMBER|CARDID]"],
            "prints what happens in a recorded battle, in a quest battle of the log (the last one), in that of the quest under way or in a replay; or only what changes one player or card",
            BattleCommand.Run),
        ["duel"] = new(["DECK@NPC", "DECK@NPC|MONSTER", "COUNT", "MASTERDIR"], "lets the computer play battles between two decks and prints who wins and how", DuelCommand.Run),
        ["swap"] = new(
            ["DECK@NPC", "DECK@NPC|MONSTER", "COUNT", "MASTERDIR", "[--cards ID,ID]"],
            "puts every card into the first deck in turn and prints how that changes its duels", SwapCommand.Run),
        ["opponents"] = new(
            ["NPC", "COUNT", "MASTERDIR"],
            "lets the computer play the starter decks against everybody met in quests and prints how often it wins", OpponentsCommand.Run),
        ["random-battle"] = new(["SEED", "MASTERDIR"], "prints a recorded battle of random legal play", RandomBattleCommand.Run),
    };

    /// <summary>Runs a command and returns the program's exit code.</summary>
    public static int Run(string[] args)
    {
        // The order of the tests matters: the name must exist before its command can judge the
        // count, which leaves out the name itself.
        if (args.Length == 0 || !ByName.TryGetValue(args[0], out var command) || !command.Takes(args.Length - 1))
        {
            foreach (var (name, known) in ByName)
            {
                Console.Error.WriteLine($"{string.Join(' ', [name, .. known.Arguments])}: {known.Purpose}");
            }

            return 2;
        }

        // Log records go to the error stream, apart from mere information, so they do not mix with
        // what a command prints to standard output.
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
            // These exceptions count as trouble with files or input, so the message alone is
            // shown. Other types pass through and end the program with their stack trace.
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    /// <param name="Arguments">The arguments by name; the last may stand in brackets: an option with its value, or nothing.</param>
    private sealed record Command(string[] Arguments, string Purpose, Action<string[]> Run)
    {
        /// <summary>
        /// An option takes two arguments, its name and its value, but is one entry in the list.
        /// "shot" has three entries, so it takes 2 arguments without the option or 4 with it; 3
        /// would be an option without a value. "check" has no entries and takes 0.
        /// </summary>
        public bool Takes(int count) => count == Arguments.Length - (HasOption ? 1 : 0) || (HasOption && count == Arguments.Length + 1);

        /// <summary>
        /// Only the last entry is looked at, and only its first character; an empty list has no
        /// option.
        /// </summary>
        private bool HasOption => Arguments.LastOrDefault()?.StartsWith('[') ?? false;
    }
}
