namespace Quorvel.Game.Framework;

/// <summary>The files that the content server offers, and which of them this client still needs.</summary>
internal sealed class AssetList
{
    private readonly List<Entry> _entries;
    private string[]? _include;
    private string[]? _exclude;

    private AssetList(List<Entry> entries) => _entries = entries;

    /// <summary>A file by its path below the download folder.</summary>
    public sealed record Entry(string Key, string Url, string Hash, int Size);

    /// <summary>The files to download, in the list's order.</summary>
    public List<Entry> Wanted { get; private set; } = [];

    /// <summary>Reads the server's list; null when it is none. Paths that would leave the download folder are refused.</summary>
    public static AssetList? Parse(string text)
    {
        if (ParseObject(text) is not { } root)
        {
            return null;
        }

        var entries = new List<Entry>(root.Count);
        for (var i = 0; i < root.Count; i++)
        {
            var (key, value) = (root.Key(i), root[i]);
            if (IsSafe(key))
            {
                entries.Add(new(key, value["url"].Value, value["hash"].Value, value["size"].AsInt));
            }
            else
            {
                GameLog.Error("The asset list names a file outside its folder: " + key);
            }
        }

        return new(entries);
    }

    /// <summary>Leaves files out by parts of their paths: what is not included, or else those excluded that this client has already.</summary>
    public void Choose(string[]? include, string[]? exclude) => (_include, _exclude) = (include, include is null ? exclude : null);

    /// <summary>
    /// Finds what to download, on a thread of its own; unless that is nothing, it also deletes what the list no longer names.
    /// True when a file that was left out differs.
    /// </summary>
    public bool Compare(string folder)
    {
        var leftOutDiffers = false;
        foreach (var file in _entries)
        {
            var known = AssetManager.FileDataBase.GetFileHash(folder + "/" + file.Key, file.Size);
            if (known == file.Hash)
            {
                continue;
            }

            if (file.Url.Length > 0 && (IsChosen(file.Key) || (known is null && _include is null)))
            {
                Wanted.Add(file);
            }
            else
            {
                leftOutDiffers = true;
            }
        }

        if (Wanted.Count > 0)
        {
            DeleteStale(folder);
        }

        return leftOutDiffers;
    }

    private bool IsChosen(string key) => _include?.Any(key.Contains) ?? _exclude?.Any(key.Contains) != true;

    private static JSONClass? ParseObject(string text)
    {
        try
        {
            return JSONObject.Parse(text) as JSONClass;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static bool IsSafe(string key) =>
        key.Length > 0 && !Path.IsPathRooted(key) && !key.Contains(':') && !key.Split('/', '\\').Contains("..");

    private void DeleteStale(string folder)
    {
        if (!Directory.Exists(folder))
        {
            return;
        }

        var listed = _entries.Select(static file => file.Key).ToHashSet();
        try
        {
            foreach (var path in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            {
                var key = Path.GetRelativePath(folder, path).Replace('\\', '/');
                if (!listed.Contains(key) && IsChosen(key))
                {
                    File.Delete(path);
                    AssetManager.FileDataBase.RemoveFileData(folder + "/" + key);
                }
            }

            DeleteEmptyDirectory(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Stale files do no harm; the next sync that downloads tries again.
            GameLog.Warning("Stale assets could not be deleted: " + failure.Message);
        }
    }

    private static void DeleteEmptyDirectory(string folder)
    {
        foreach (var below in Directory.GetDirectories(folder))
        {
            DeleteEmptyDirectory(below);
            if (!Directory.EnumerateFileSystemEntries(below).Any())
            {
                Directory.Delete(below);
            }
        }
    }
}
