using System.Globalization;

namespace Quorvel.Desktop;

/// <summary>What the program is told on its command line.</summary>
public sealed record DesktopOptions
{
    /// <summary>Shown for --help and after a wrong option.</summary>
    public const string Usage = """
        --data DIR      keeps this player's files in DIR
        --server URL    plays on another server than the program's own
        --fullscreen    fills the screen (F11 switches at any time)
        --scene NAME    opens another scene first
        --shot FILE     saves a picture of the window and ends
        --frames N      frames to draw before the picture, 60 without it
        """;

    /// <summary>The folder for files that survive a restart.</summary>
    public string Data { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Quorvel",
        "client");

    /// <summary>Another server's address; null starts the program's own.</summary>
    public Uri? Server { get; init; }

    /// <summary>Opens without window borders, over the whole screen.</summary>
    public bool FullScreen { get; init; }

    /// <summary>The scene to open first; null for the game's own start.</summary>
    public string? Scene { get; init; }

    /// <summary>Where to save a picture before ending.</summary>
    public string? Shot { get; init; }

    /// <summary>Frames to draw before the picture.</summary>
    public int Frames { get; init; } = 60;

    /// <summary>Reads the command line; a wrong option is a <see cref="DesktopFault"/>.</summary>
    public static DesktopOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new DesktopOptions();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            options = name switch
            {
                "--data" => options with { Data = Path.GetFullPath(Value()) },
                "--server" => options with { Server = Address(Value()) },
                "--fullscreen" => options with { FullScreen = true },
                "--scene" => options with { Scene = Value() },
                "--shot" => options with { Shot = Path.GetFullPath(Value()) },
                "--frames" => options with { Frames = Number(Value()) },
                _ => throw new DesktopFault($"There is no option {name}.\n{Usage}"),
            };

            string Value() => ++i < arguments.Count ? arguments[i] : throw new DesktopFault($"{name} needs a value.\n{Usage}");
        }

        return options;
    }

    private static Uri Address(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address
            : throw new DesktopFault($"{text} is no http or https address.");

    private static int Number(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0
            ? number
            : throw new DesktopFault($"{text} is no number of frames.");
}
