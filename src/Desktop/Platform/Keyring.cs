using System.ComponentModel;
using System.Diagnostics;

namespace Quorvel.Desktop.Platform;

/// <summary>The desktop session's key store, reached through secret-tool where that is installed.</summary>
internal sealed class Keyring(string owner)
{
    /// <summary>Long enough to type the key store's password when it asks for it.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private static bool HasSession =>
        Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is { Length: > 0 }
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "", "bus"));

    public string? Read(string name) => Run(null, "lookup", "owner", owner, "name", name);

    /// <summary>False when there is no key store, or it refuses.</summary>
    public bool TryWrite(string name, string secret) =>
        Run(secret, "store", "--label=Quorvel", "owner", owner, "name", name) is not null && Read(name) == secret;

    public void Delete(string name) => Run(null, "clear", "owner", owner, "name", name);

    /// <summary>What the tool prints; null when it fails.</summary>
    private static string? Run(string? input, params string[] arguments)
    {
        if (!HasSession)
        {
            return null;
        }

        try
        {
            using var tool = Process.Start(new ProcessStartInfo("secret-tool", arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            tool.StandardInput.Write(input);
            tool.StandardInput.Close();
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
