using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Quorvel.Bench;

internal static class OtherProcess
{
    private static readonly Lazy<string> Published = new(static () => Publish());

    /// <summary>Starts the benchmarks anew with an argument: nothing of the others is in the process, and all is compiled ahead, as in the finished game.</summary>
    public static string RunAnew(params string[] arguments) => Run("dotnet", [Published.Value, .. arguments]);

    /// <summary>Runs a program to its end and returns what it printed; it can open a window with or without a display.</summary>
    public static string Run(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        if (OperatingSystem.IsLinux())
        {
            start.Environment["SDL_VIDEO_DRIVER"] = Environment.GetEnvironmentVariable("DISPLAY") is null ? "offscreen" : "x11";
        }

        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
        {
            throw new InvalidOperationException($"{program} {string.Join(' ', arguments)} failed:\n{output}{errors.Result}");
        }

        return output;
    }

    private static string Publish([CallerFilePath] string file = "")
    {
        var folder = Path.GetFullPath("../artifacts/bench", Path.GetDirectoryName(file)!);
        Run("dotnet", "publish", Path.GetDirectoryName(file)!, "-c", "Release", "-p:PublishReadyToRun=true", "-o", folder, "-v", "q", "-nologo");
        return Path.Combine(folder, "Quorvel.Bench.dll");
    }
}
