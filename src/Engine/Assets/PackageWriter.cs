using System.IO.Compression;

namespace Quorvel.Engine.Assets;

/// <summary>Writes package files. The same content gives the same bytes, so that clients fetch only what changed.</summary>
public sealed class PackageWriter(string name)
{
    private static readonly DateTimeOffset AnyTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly SortedDictionary<string, (byte[] Content, CompressionLevel Level)> _entries = new(new EntryOrder());

    /// <summary>Adds an asset, or a page that belongs to assets, by its path below content/.</summary>
    public void Add(string path, byte[] content)
    {
        // Pictures and sounds are as small as they get.
        var isText = Path.GetExtension(path) is not (".webp" or ".ogg");
        _entries.Add(path.ToLowerInvariant(), (content, isText ? CompressionLevel.Optimal : CompressionLevel.NoCompression));
    }

    /// <summary>The package's file.</summary>
    public byte[] ToBytes()
    {
        var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            archive.Comment = name;
            foreach (var (path, (content, level)) in _entries)
            {
                var entry = archive.CreateEntry(path, level);
                entry.LastWriteTime = AnyTime;
                using var stream = entry.Open();
                stream.Write(content);
            }
        }

        return file.ToArray();
    }

    /// <summary>By name without the ending, so that "a/b" comes before "a/b-large".</summary>
    private sealed class EntryOrder : IComparer<string>
    {
        public int Compare(string? x, string? y)
        {
            var order = string.CompareOrdinal(Path.ChangeExtension(x, null), Path.ChangeExtension(y, null));
            return order != 0 ? order : string.CompareOrdinal(x, y);
        }
    }
}
