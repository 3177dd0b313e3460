using System.Security.Cryptography;
using System.Text;

namespace Quorvel.Game.Framework;

/// <summary>
/// Whole local files, plain or encrypted with a password. Encrypted ones open only under the program identifier they were
/// written with.
/// </summary>
public static class SaveData
{
    private const int Iterations = 999;
    private const int KeySize = 32;
    private const int IvSize = 16;

    private static readonly Lock Guard = new();

    private static (string Password, string Identifier, byte[] Key, byte[] Iv)? cache;
    private static Thread? writerThread;
    private static bool _isFailureTold;

    public static void Save(string path, string text, string? password) => Save(path, Encoding.UTF8.GetBytes(text), password);

    public static void Save(string path, byte[] bytes, string? password)
    {
        WaitForWriter();
        Write(path, bytes, password);
    }

    /// <summary>Writes in the background; one file at a time.</summary>
    public static void AsyncSave(string path, string text, string? password)
    {
        lock (Guard)
        {
            if (writerThread is not null)
            {
                throw new InvalidOperationException("AsyncSave writing delayed");
            }

            writerThread = new(() => WriteInBackground(path, text, password)) { Name = "save" };
            writerThread.Start();
        }
    }

    public static byte[] Load(string path, string? password)
    {
        var bytes = File.ReadAllBytes(path);
        return password is null ? bytes : Decrypt(bytes, password);
    }

    public static string LoadText(string path, string? password) => Encoding.UTF8.GetString(Load(path, password));

    public static void Delete(string path)
    {
        WaitForWriter();
        if (File.Exists(path))
        {
            File.Delete(path);
        }
    }

    /// <summary>Changes files that the game can go on without; a failure is logged.</summary>
    public static bool TryChange(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning("A file could not be written: " + failure.Message);
            return false;
        }
    }

    /// <summary>The same for records that the player would miss: they hear of the first failure.</summary>
    public static bool ChangeRecords(Action change)
    {
        if (TryChange(change))
        {
            return true;
        }

        if (!Interlocked.Exchange(ref _isFailureTold, true))
        {
            Runnable.Post(static () => DialogController.ShowError(
                "記録をファイルに保存できませんでした。\nこのまま遊べますが、\nディスクの空き容量を確認してください。"));
        }

        return false;
    }

    public static void Reset()
    {
        WaitForWriter();
        _isFailureTold = false;
    }

    /// <summary>Changes reach the disk in the order in which they were asked for: no older write lands on a newer file.</summary>
    public static void WaitForWriter() => Volatile.Read(ref writerThread)?.Join();

    private static void Write(string path, byte[] bytes, string? password) =>
        WholeFile.Write(path, password is null ? bytes : Encrypt(bytes, password));

    private static void WriteInBackground(string path, string text, string? password)
    {
        try
        {
            ChangeRecords(() => Write(path, Encoding.UTF8.GetBytes(text), password));
        }
        finally
        {
            lock (Guard)
            {
                writerThread = null;
            }
        }
    }

    private static byte[] Encrypt(byte[] bytes, string password)
    {
        using var aes = CreateCipher(password, out var iv);
        return aes.EncryptCbc(bytes, iv);
    }

    private static byte[] Decrypt(byte[] bytes, string password)
    {
        using var aes = CreateCipher(password, out var iv);
        return aes.DecryptCbc(bytes, iv);
    }

    private static Aes CreateCipher(string password, out byte[] iv)
    {
        lock (Guard)
        {
            // The derivation is slow on purpose, and one player's files all have the same password.
            if (cache is not { } secret || secret.Password != password || secret.Identifier != App.Identifier)
            {
                var derived = Rfc2898DeriveBytes.Pbkdf2(
                    password, Encoding.UTF8.GetBytes(App.Identifier), Iterations, HashAlgorithmName.SHA1, KeySize + IvSize);
                cache = secret = (password, App.Identifier, derived[..KeySize], derived[KeySize..]);
            }

            var aes = Aes.Create();
            aes.Key = secret.Key;
            iv = secret.Iv;
            return aes;
        }
    }
}
