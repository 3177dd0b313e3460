using System.Security.Cryptography;
using System.Text;
using Quorvel.Engine;
using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>
/// Secrets in encrypted files that only their owner can read. The key lies in another folder, so that a copy of the
/// files alone gives nothing away.
/// </summary>
internal sealed class SecretFiles : IProtectedStorage
{
    private const int KeySize = 32;
    private const string Extension = ".secret";

    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    private readonly string _folder;
    private readonly byte[] _key;

    /// <summary>Opens a folder. Where secrets lie without their key this is a <see cref="DesktopFault"/>: a new key would shut them away.</summary>
    public SecretFiles(string folder, string keyFile)
    {
        _folder = folder;
        if (!File.Exists(keyFile))
        {
            if (Directory.Exists(folder) && Directory.EnumerateFiles(folder, "*" + Extension).Any())
            {
                throw new DesktopFault(
                    $"The player in {folder} cannot sign in, because the key {keyFile} is missing.\n"
                    + "Put it back, or begin as a new player with --data and another folder.");
            }

            CreateKey(keyFile);
        }

        _key = File.ReadAllBytes(keyFile);
        if (_key.Length != KeySize)
        {
            throw new DesktopFault($"Nobody can sign in, because the key {keyFile} is damaged. Put a copy of it back.");
        }
    }

    public string? Read(string name)
    {
        var file = FileOf(name);
        if (!File.Exists(file))
        {
            return null;
        }

        try
        {
            return Decrypt(File.ReadAllBytes(file));
        }
        catch (CryptographicException fault)
        {
            var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.damaged-{number}").First(name => !File.Exists(name));
            GameLog.Error($"{file} cannot be decrypted and is now {aside}: {fault.Message}");
            File.Move(file, aside);
            return null;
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
        using var cipher = new AesGcm(_key, TagSize);
        cipher.Encrypt(stored[..NonceSize], plain, stored[(NonceSize + TagSize)..], stored.Slice(NonceSize, TagSize));
        WriteOwned(FileOf(name), stored, replace: true);
    }

    private static void CreateKey(string keyFile)
    {
        try
        {
            WriteOwned(keyFile, RandomNumberGenerator.GetBytes(KeySize), replace: false);
        }
        catch (IOException) when (File.Exists(keyFile))
        {
            // Another game that starts in the same moment was first, and both use its key.
        }
    }

    private static void WriteOwned(string path, ReadOnlySpan<byte> content, bool replace)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = $"{path}.{Environment.ProcessId}";
        File.Delete(beside);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        using (var output = new FileStream(beside, options))
        {
            output.Write(content);
            output.Flush(flushToDisk: true);
        }

        try
        {
            File.Move(beside, path, replace);
        }
        finally
        {
            File.Delete(beside);
        }
    }

    private string Decrypt(ReadOnlySpan<byte> stored)
    {
        if (stored.Length < NonceSize + TagSize)
        {
            throw new CryptographicException("It is cut off.");
        }

        var secret = new byte[stored.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(_key, TagSize);
        cipher.Decrypt(stored[..NonceSize], stored[(NonceSize + TagSize)..], stored.Slice(NonceSize, TagSize), secret);
        return Encoding.UTF8.GetString(secret);
    }

    /// <summary>Names are the game's own, but nothing in them may lead out of the folder.</summary>
    private string FileOf(string name) =>
        Path.Combine(_folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 8)) + Extension);
}
