using System.Security.Cryptography;
using System.Text;
using Quorvel.Engine;
using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>
/// Secrets in encrypted files that only their owner can read. The key lies in another folder, so that a copy of the
/// files alone gives nothing away.
/// </summary>
internal sealed class SecretFiles(string folder, string keyFile) : IProtectedStorage
{
    private const int KeySize = 32;

    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    public string? Read(string name)
    {
        var file = FileOf(name);
        if (!File.Exists(file))
        {
            return null;
        }

        try
        {
            return Decrypt(File.ReadAllBytes(file), File.ReadAllBytes(keyFile));
        }
        catch (Exception fault) when (fault is CryptographicException or IOException)
        {
            GameLog.Error($"{file} cannot be decrypted: {fault.Message}");
            File.Move(file, file + ".damaged", overwrite: true);
            return null;
        }
    }

    public void Write(string name, string? secret)
    {
        if (secret is null)
        {
            File.Delete(FileOf(name));
            return;
        }

        if (!File.Exists(keyFile))
        {
            WriteOwned(keyFile, RandomNumberGenerator.GetBytes(KeySize));
        }

        var plain = Encoding.UTF8.GetBytes(secret);
        var stored = new byte[NonceSize + TagSize + plain.Length].AsSpan();
        RandomNumberGenerator.Fill(stored[..NonceSize]);
        using var cipher = new AesGcm(File.ReadAllBytes(keyFile), TagSize);
        cipher.Encrypt(stored[..NonceSize], plain, stored[(NonceSize + TagSize)..], stored.Slice(NonceSize, TagSize));
        WriteOwned(FileOf(name), stored);
    }

    private static string Decrypt(ReadOnlySpan<byte> stored, byte[] key)
    {
        if (stored.Length < NonceSize + TagSize)
        {
            throw new CryptographicException("It is cut off.");
        }

        var secret = new byte[stored.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(key, TagSize);
        cipher.Decrypt(stored[..NonceSize], stored[(NonceSize + TagSize)..], stored.Slice(NonceSize, TagSize), secret);
        return Encoding.UTF8.GetString(secret);
    }

    private static void WriteOwned(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = path + ".new";
        File.Delete(beside);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        using (var output = new FileStream(beside, options))
        {
            output.Write(content);
        }

        File.Move(beside, path, overwrite: true);
    }

    /// <summary>Names are the game's own, but nothing in them may lead out of the folder.</summary>
    private string FileOf(string name) =>
        Path.Combine(folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 8)) + ".secret");
}
