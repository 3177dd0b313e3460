using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>Keeps secrets in the desktop's key store, or in encrypted files where there is none.</summary>
internal sealed class ProtectedStorage(SecretFiles files, Keyring keyring) : IProtectedStorage
{
    /// <summary>Stands in the file of a secret that the key store holds.</summary>
    private const string InKeyring = "keyring";

    /// <summary>The storage of the player whose files lie in a folder.</summary>
    public static ProtectedStorage For(string dataFolder)
    {
        var settings = Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return new(new(dataFolder, Path.Combine(settings, "Quorvel", "storage.key")), new(dataFolder));
    }

    public string? Read(string name)
    {
        var secret = files.Read(name);
        // Without its sign-in the game would start a new account, and the old one would be out of reach.
        return secret != InKeyring ? secret
            : keyring.Read(name) ?? throw new DesktopFault("The key store that holds this player's sign-in cannot be opened.");
    }

    public void Write(string name, string? secret)
    {
        if (secret is null)
        {
            keyring.Delete(name);
            files.Write(name, null);
        }
        else
        {
            files.Write(name, keyring.TryWrite(name, secret) ? InKeyring : secret);
        }
    }
}
