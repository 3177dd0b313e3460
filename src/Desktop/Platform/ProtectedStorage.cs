using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>Keeps a player's secrets with the player's files, so that they can be moved and copied together.</summary>
internal sealed class ProtectedStorage(string dataFolder, string keyFile) : IProtectedStorage
{
    /// <summary>Stands in the file of a secret that is still in the desktop's key store.</summary>
    private const string InKeyring = "keyring";

    private readonly SecretFiles _files = new(dataFolder, keyFile);

    public string? Read(string name)
    {
        var secret = _files.Read(name);
        if (secret == InKeyring)
        {
            // Without its sign-in the game would start a new account, and the old one would be out of reach.
            secret = Keyring.Read(dataFolder, name) ?? throw new DesktopFault(
                $"The player in {dataFolder} cannot sign in, because the desktop's key store does not hand out the sign-in.\n"
                + "Put the folder back where it was played last and start the game there once; after that it can be moved and copied.");
            _files.Write(name, secret);
        }

        return secret;
    }

    public void Write(string name, string? secret) => _files.Write(name, secret);
}
