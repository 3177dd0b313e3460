using System.Security.Cryptography;
using System.Text.Json;

namespace Quorvel.Server.Content;

/// <summary>A file that clients download.</summary>
public sealed record Asset(string Path, string Hash, long Size);

/// <summary>
/// The files that clients keep a copy of: everything below "master" and "AssetBundle", as it is when this is made.
/// Packing leaves a list with the hashes beside them; without one they are computed when the list is first asked for.
/// </summary>
public sealed class AssetList
{
    private readonly string _folder;
    private readonly Lazy<IReadOnlyDictionary<string, Asset>> _assets;

    public AssetList(string folder)
    {
        _folder = Path.GetFullPath(folder);
        var files = FindFiles();
        // One stamp for the list and for every API reply, in whole seconds as HTTP dates have them.
        var newest = files.Select(file => file.LastWriteTimeUtc).DefaultIfEmpty(DateTime.UnixEpoch).Max();
        Modified = DateTimeOffset.FromUnixTimeSeconds(new DateTimeOffset(newest).ToUnixTimeSeconds());
        _assets = new(() => ReadList(files));
    }

    public DateTimeOffset Modified { get; }

    public IReadOnlyDictionary<string, Asset> Assets => _assets.Value;

    private List<FileInfo> FindFiles() =>
        [.. FindFiles("master", "*.json")
            .Concat(FindFiles("AssetBundle", "*"))
            .OrderBy(file => file.FullName, StringComparer.Ordinal)];

    private IEnumerable<FileInfo> FindFiles(string name, string pattern) =>
        new DirectoryInfo(Path.Combine(_folder, name)) is { Exists: true } folder
            ? folder.EnumerateFiles(pattern, SearchOption.AllDirectories)
            : [];

    private Dictionary<string, Asset> ReadList(List<FileInfo> files)
    {
        var list = new FileInfo(Path.Combine(_folder, PackedContent.AssetList));
        var packed = list.Exists
            ? JsonSerializer.Deserialize<Dictionary<string, PackedAsset>>(File.ReadAllBytes(list.FullName), JsonSerializerOptions.Web)!
            : [];

        var assets = new Dictionary<string, Asset>();
        foreach (var file in files)
        {
            var key = Path.GetRelativePath(_folder, file.FullName).Replace('\\', '/');
            // A file changed after packing would never fit its listed hash, and clients would fetch it again for ever.
            var isListed = packed.TryGetValue(key, out var known)
                && known.Size == file.Length
                && file.LastWriteTimeUtc <= list.LastWriteTimeUtc;
            assets.Add(key, new Asset(file.FullName, isListed ? known!.Hash : Hash(file), file.Length));
        }

        return assets;
    }

    private static string Hash(FileInfo file)
    {
        using var content = file.OpenRead();
        return Convert.ToHexStringLower(MD5.HashData(content));
    }

    private sealed record PackedAsset(string Hash, long Size);
}
