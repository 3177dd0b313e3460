/*
 * Holds the settings that a server starts with and turns command-line arguments into them. Parse
 * starts from the defaults and replaces the immutable record once per option, so a repeated option
 * keeps its last value and an absent one keeps its default. The initializers run on new but not on
 * a with copy, so the search for the content folder happens before the first argument is read,
 * even when a folder is given.
 */
using System.Globalization;

namespace Quorvel.Server;

/// <summary>How a server runs. <see cref="Parse"/> reads the same things from a command line.</summary>
public sealed record ServerOptions
{
    public const int DefaultPort = 5080;

    /// <summary>
    /// The defaults in brackets are typed by hand, so they must change together with DefaultPort
    /// and PairWait.
    /// </summary>
    public const string Usage = """
        Options:
          --port N           port on the loopback address, 0 for any free one (5080)
          --data DIR         folder of the database
          --content DIR      folder with the tables and web pages
          --assets DIR       folder with the files that clients download
          --reset            forget all players and begin anew
          --clock SECONDS    run that much ahead of the system's time, or behind it when negative
          --random N         draw the same prizes at every run
          --pair-wait S      seconds until a computer opponent steps in (10)
          --maintenance TEXT answer every call with this maintenance notice
          --min-version V    oldest client version that is let in
        """;

    public int Port { get; init; } = DefaultPort;

    /// <summary>
    /// DoNotVerify yields the path even when that folder does not exist yet. Without it the result
    /// would then be empty, and the data folder would become relative to the working directory.
    /// </summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Quorvel",
        "server");

    /// <summary>The master tables, the server's own tables and the web pages.</summary>
    public string ContentFolder { get; init; } = FindContent();

    /// <summary>What clients download: the packed content, or the bare master tables while nothing is packed.</summary>
    public string AssetFolder { get; init; } = File.Exists(Path.Combine(PackedContent.Folder, PackedContent.AssetList))
        ? PackedContent.Folder
        : FindContent();

    public bool Reset { get; init; }

    public TimeProvider Clock { get; init; } = SystemClock.Instance;

    public int? RandomSeed { get; init; }

    public TimeSpan PairWait { get; init; } = TimeSpan.FromSeconds(10);

    public string? Maintenance { get; init; }

    public Version? MinimumVersion { get; init; }

    /// <summary>Gets one line for each call; never a secret.</summary>
    public Action<string> Log { get; init; } = _ => { };

    /// <summary>Gets whatever fails unexpectedly; never a secret.</summary>
    public Action<string> Report { get; init; } = _ => { };

    /// <exception cref="FormatException">An option is unknown or its value does not fit; the message says which.</exception>
    public static ServerOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new ServerOptions();
        for (var i = 0; i < arguments.Count; i++)
        {
            // Copied before Next moves the index, so that a message can name the option while
            // arguments[i] is already its value.
            var name = arguments[i];
            // Advances the index of the loop itself, so a value is not read again as an option: in
            // "--port 0 --reset", Next moves from 0 to 1 and the loop goes on at 2. Whatever
            // follows counts as the value, even if it begins with dashes.
            string Next() => ++i < arguments.Count ? arguments[i] : throw new FormatException($"{name} needs a value.");
            // Takes digits with an optional sign, whatever the system's language: "-30" passes,
            // while "1.5", "1 000" and numbers too large for an int are refused.
            int Number() => int.TryParse(Next(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
                ? number
                : throw new FormatException($"{name} needs a whole number, not \"{arguments[i]}\".");

            options = name switch
            {
                "--port" => options with { Port = Number() },
                "--data" => options with { DataFolder = Next() },
                "--content" => options with { ContentFolder = Next() },
                "--assets" => options with { AssetFolder = Next() },
                "--reset" => options with { Reset = true },
                "--clock" => options with { Clock = new ShiftedClock(TimeSpan.FromSeconds(Number())) },
                "--random" => options with { RandomSeed = Number() },
                "--pair-wait" => options with { PairWait = TimeSpan.FromSeconds(Number()) },
                "--maintenance" => options with { Maintenance = Next() },
                "--min-version" => options with
                {
                    MinimumVersion = Version.TryParse(Next(), out var version)
                        ? version
                        : throw new FormatException($"{name} needs a version such as 1.2, not \"{arguments[i]}\"."),
                },
                _ => throw new FormatException($"Unknown option \"{name}\"."),
            };
        }

        return options;
    }

    /// <summary>The content lies beside the program, or above it in the source tree.</summary>
    private static string FindContent()
    {
        // Climbs from the program's folder to the root, whose Parent is null; the nearest match
        // wins.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            // Asks for the inner folder too, so that an unrelated folder named "content" on the
            // way up does not end the search.
            if (Directory.Exists(Path.Combine(content, "server")))
            {
                return content;
            }
        }

        // Nothing was found, yet a path is still returned: creating options must not fail here,
        // since another folder may be set afterwards.
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    /// <summary>
    /// Adds the shift at each reading, so time runs on at its usual pace: after "--clock -3600"
    /// each reading is one hour behind.
    /// </summary>
    private sealed class ShiftedClock(TimeSpan shift) : SystemClock
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + shift;
    }
}
