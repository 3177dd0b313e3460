using System.Security.Cryptography;
using System.Text;
using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>
/// Secrets in encrypted files that only their owner can read. The key lies in another folder, so that a copy of the
/// files alone gives nothing away. Beside it may lie the keys of other machines, for players that were copied from there.
/// </summary>
internal sealed class SecretFiles(string folder, string keyFile) : IProtectedStorage
{
    private const int KeySize = 32;

    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    private string KeyFolder => Path.GetDirectoryName(keyFile)!;

    /// <summary>A secret that no key opens is a <see cref="DesktopFault"/>: without it the game would begin a new player.</summary>
    public string? Read(string name)
    {
        var file = FileOf(name);
        if (!File.Exists(file))
        {
            return null;
        }

        try
        {
            var stored = File.ReadAllBytes(file);
            var keys = Directory.Exists(KeyFolder) ? Directory.GetFiles(KeyFolder, "*" + Path.GetExtension(keyFile)) : [];
            return keys.Select(key => TryDecrypt(stored, File.ReadAllBytes(key))).FirstOrDefault(secret => secret is not null)
                ?? throw new DesktopFault(
                    $"The player in {folder} cannot sign in, because the key to the sign-in is missing.\n"
                    + $"Copy storage.key from where the folder was played last to {keyFile}.\n"
                    + "If another key lies there, leave it, and name the copy beside it old.key.\n"
                    + "Or begin as a new player with --data and another folder.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new DesktopFault($"The player's sign-in cannot be read: {fault.Message}");
        }
    }

    public void Write(string name, string? secret)
    {
        if (secret is null)
        {
            File.Delete(FileOf(name));
            return;
        }

        var plain = Encoding.UTF8.GetBytes(secret);
        var stored = new byte[NonceSize + TagSize + plain.Length].AsSpan();
        RandomNumberGenerator.Fill(stored[..NonceSize]);
        using var cipher = new AesGcm(ReadOrCreateKey(), TagSize);
        cipher.Encrypt(stored[..NonceSize], plain, stored[(NonceSize + TagSize)..], stored.Slice(NonceSize, TagSize));
        WholeFile.WriteSecret(FileOf(name), stored, replace: true);
    }

    private static string? TryDecrypt(ReadOnlySpan<byte> stored, byte[] key)
    {
        if (key.Length != KeySize || stored.Length < NonceSize + TagSize)
        {
            return null;
        }

        try
        {
            var secret = new byte[stored.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(stored[..NonceSize], stored[(NonceSize + TagSize)..], stored.Slice(NonceSize, TagSize), secret);
            return Encoding.UTF8.GetString(secret);
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    private byte[] ReadOrCreateKey()
    {
        // A key that was cut off opens nothing.
        var isDamaged = new FileInfo(keyFile) is { Exists: true, Length: not KeySize };
        if (isDamaged || !File.Exists(keyFile))
        {
            try
            {
                WholeFile.WriteSecret(keyFile, RandomNumberGenerator.GetBytes(KeySize), isDamaged);
            }
            catch (IOException) when (File.Exists(keyFile))
            {
                // Another game that signs up in the same moment was first, and both use its key.
            }
        }

        return File.ReadAllBytes(keyFile);
    }

    /// <summary>Names are the game's own, but nothing in them may lead out of the folder.</summary>
    private string FileOf(string name) =>
        Path.Combine(folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 8)) + ".secret");
}
