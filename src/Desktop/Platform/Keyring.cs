using System.ComponentModel;
using System.Diagnostics;

namespace Quorvel.Desktop.Platform;

/// <summary>
/// The desktop session's key store, reached through secret-tool. It holds the sign-ins of some players, named after their
/// data folder as it was spelled at that time.
/// </summary>
internal static class Keyring
{
    /// <summary>Long enough to type the key store's password when it asks for it.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>Null when there is no such entry, or the key store refuses.</summary>
    public static string? Read(string dataFolder, string name)
    {
        var folder = Path.TrimEndingDirectorySeparator(dataFolder);
        var target = new DirectoryInfo(folder).ResolveLinkTarget(returnFinalTarget: true)?.FullName ?? folder;
        string[] spellings = [folder, folder + "/", target, target + "/"];
        return spellings.Distinct().Select(owner => Run("lookup", "owner", owner, "name", name)).FirstOrDefault(secret => secret is not null);
    }

    /// <summary>What the tool prints; null when it fails.</summary>
    private static string? Run(params string[] arguments)
    {
        try
        {
            using var tool = Process.Start(new ProcessStartInfo("secret-tool", arguments)
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            var output = tool.StandardOutput.ReadToEndAsync();
            _ = tool.StandardError.ReadToEndAsync();
            if (!tool.WaitForExit(Patience))
            {
                tool.Kill();
                return null;
            }

            return tool.ExitCode == 0 ? output.Result : null;
        }
        catch (Win32Exception)
        {
            return null;
        }
    }
}
