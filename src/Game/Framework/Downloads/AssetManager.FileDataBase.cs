using System.Security.Cryptography;
using System.Text;

namespace Quorvel.Game.Framework;

public static partial class AssetManager
{
    /// <summary>
    /// Remembers the hashes of downloaded files, so that packages are not hashed at every sync. The comparison's worker
    /// and the main thread both use it; the file is written by the main thread, a second after the last change.
    /// </summary>
    public static class FileDataBase
    {
        private const int WRITER_DELAY = 1000;
        private const string AllAssets = ".";

        private static readonly Lock Guard = new();
        private static readonly DelayedWrite delaydWrite = new(Write, WRITER_DELAY);
        private static JSONClass? fileData;

        private static string CachePath => Path.Combine(App.DataFolder, "assets");

        /// <summary>
        /// The file's hash, or null when there is no such file. Tables are always hashed anew, and one that is no longer what was
        /// downloaded counts as missing: its record stays until another is there.
        /// </summary>
        public static string? GetFileHash(string path, int size)
        {
            // A record says nothing about a file that was deleted or cut short since.
            var file = new FileInfo(path);
            if (!file.Exists)
            {
                return null;
            }

            var known = Recorded(path);
            if (known is not null && IsTable(path))
            {
                return ComputeFileHash(path) == known ? known : null;
            }

            if (known is not null && file.Length == size)
            {
                return known;
            }

            if (ComputeFileHash(path) is not { } hash)
            {
                return null;
            }

            SetFileHash(path, hash);
            return hash;
        }

        public static void SetFileHash(string path, string hash)
        {
            lock (Guard)
            {
                var record = Data()[path];
                if (record != null && record["hash"].Value == hash)
                {
                    return;
                }

                Data()[path]["hash"] = hash;
            }

            Runnable.Post(delaydWrite.Arm);
        }

        public static void RemoveFileData(string path)
        {
            lock (Guard)
            {
                if (Data().Remove(path) == null)
                {
                    return;
                }
            }

            Runnable.Post(delaydWrite.Arm);
        }

        /// <summary>
        /// Has the next sync look at the packages themselves: damage that leaves the length as it was shows nowhere else. What is
        /// sound is not fetched again. The tables are looked at in every sync, by what is recorded of them.
        /// </summary>
        public static void Forget()
        {
            lock (Guard)
            {
                var tables = new JSONClass();
                foreach (var (path, record) in Data())
                {
                    if (IsTable(path))
                    {
                        tables[path] = record;
                    }
                }

                fileData = tables;
            }

            delaydWrite.Arm();
        }

        [Vocabulary]
        public static string ComputeHash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

        [Vocabulary]
        public static string? GetAllAssetsHash() => Recorded(AllAssets);

        [Vocabulary]
        public static void SetAllAssetsHash(string hash) => SetFileHash(AllAssets, hash);

        public static void Reset()
        {
            delaydWrite.Cancel();
            fileData = null;
        }

        private static bool IsTable(string path) => path.Contains("master/");

        private static string? Recorded(string path)
        {
            lock (Guard)
            {
                var record = Data()[path];
                return record == null ? null : record["hash"].Value;
            }
        }

        private static string? ComputeFileHash(string path)
        {
            try
            {
                using var file = File.OpenRead(path);
                return Convert.ToHexStringLower(MD5.HashData(file));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                GameLog.Error("Error: GetFileHash " + failure.Message);
                return null;
            }
        }

        private static JSONClass Data() => fileData ??= Load();

        private static JSONClass Load()
        {
            try
            {
                return File.Exists(CachePath) && JSONObject.Parse(File.ReadAllText(CachePath)) is JSONClass known ? known : new();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FormatException)
            {
                return new();
            }
        }

        private static void Write()
        {
            string text;
            lock (Guard)
            {
                text = Data().ToString();
            }

            SaveData.Save(CachePath, text, null);
        }
    }
}
