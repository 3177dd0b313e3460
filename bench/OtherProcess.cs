using System.Diagnostics;

namespace Quorvel.Bench;

internal static class OtherProcess
{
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
}
