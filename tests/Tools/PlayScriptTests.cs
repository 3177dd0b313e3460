using System.Diagnostics;
using Quorvel.Server;

namespace Quorvel.ToolsTests;

public sealed class PlayScriptTests : IDisposable
{
    /// <summary>Takes the place of the SDK: leaves what the script looks for, and a note of each build. The game runs where the player stands.</summary>
    private const string Sdk = """
        #!/bin/sh
        case "$*" in
            build*) [ ! -e fails ] && touch built ;;
            *pack) mkdir -p artifacts/content && touch artifacts/content/assets.json ;;
            publish*) mkdir -p artifacts/game && touch artifacts/game/Quorvel.Desktop.dll ;;
            *) [ -e play ] || exit 7 ;;
        esac
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory("quorvel-play-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_game_is_made_anew_when_anything_changed_and_only_then()
    {
        // Windows has no Unix file modes, and SetUnixFileMode throws there.
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        File.Copy(Path.Combine(new ServerOptions().ContentFolder, "..", "play"), At("play"));
        Write("sdk/dotnet", Sdk);
        File.SetUnixFileMode(At("sdk/dotnet"), (UnixFileMode)0b111_000_000);
        Write("scripts/prepare.sh", "alone() { mkdir -p artifacts && \"$@\"; }");
        foreach (var file in (string[])["src/Game/A.cs", "src/Game/B.cs", "content/card.xml", "a.props", "a.targets", "global.json"])
        {
            Write(file, "");
        }

        Write("other/A.cs", "of an archive");
        // File.Move keeps this old time, so the step "an older file" catches a script that looks
        // only for files newer than the last build.
        File.SetLastWriteTimeUtc(At("other/A.cs"), new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc));

        (string What, Action Change, bool Makes)[] steps =
        [
            ("a fresh clone", static () => { }, true),
            ("nothing", static () => { }, false),
            ("a source", () => Write("src/Game/B.cs", "changed"), true),
            ("the content", () => Write("content/card.xml", "changed"), true),
            ("a project's settings", () => Write("a.props", "changed"), true),
            ("a script", () => File.AppendAllText(At("scripts/prepare.sh"), "\ntrue"), true),
            ("a new file", () => Write("src/Game/C.cs", ""), true),
            ("a file less", () => File.Delete(At("src/Game/C.cs")), true),
            ("an older file", () => File.Move(At("other/A.cs"), At("src/Game/A.cs"), overwrite: true), true),
            ("a build for the tests", () => Write("src/Game/obj/B.dll", ""), false),
            ("the program deleted", () => Directory.Delete(At("artifacts/game"), recursive: true), true),
            ("an error in a source", () => Write("src/Game/B.cs", "wrong") , true),
            ("nothing after all that", static () => { }, false),
        ];
        foreach (var (what, change, makes) in steps)
        {
            change();
            // Chosen by the word error in the step's name, so renaming the step would drop this
            // part. A failed build gives code 1, and the same source must be built again once
            // fails is gone, though no source changed in between.
            if (what.Contains("error", StringComparison.Ordinal))
            {
                Write("fails", "");
                Assert.Equal(1, Play());
                File.Delete(At("fails"));
            }

            // Takes away the note of an earlier build, so that finding one afterwards speaks for
            // this run alone.
            File.Delete(At("built"));
            Assert.Equal(7, Play());
            Assert.True(File.Exists(At("built")) == makes, $"After {what} the game is {(makes ? "not " : "")}made anew.");
        }
    }

    private string At(string path) => Path.Combine(_folder, path);

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(At(path))!);
        File.WriteAllText(At(path), text);
    }

    private int Play()
    {
        // Starts in other, which holds no file named play. If the script ran the game in its own
        // folder, the code would be 0 instead of 7.
        var start = new ProcessStartInfo("bash", [At("play")]) { WorkingDirectory = At("other") };
        start.Environment["PATH"] = $"{At("sdk")}:{start.Environment["PATH"]}";
        using var script = Process.Start(start)!;
        script.WaitForExit();
        return script.ExitCode;
    }
}
