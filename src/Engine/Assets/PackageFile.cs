using System.Buffers;
using System.IO.Compression;
using System.Text;
using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Engine.Assets;

/// <summary>
/// The file of a package: a zip archive whose comment is the package's name. Pictures are entries that name a page;
/// pages begin with <see cref="PackageFormat.PageMark"/> and are no assets themselves.
/// </summary>
internal sealed class PackageFile : IDisposable
{
    private readonly ZipArchive _archive;
    private readonly Dictionary<string, ZipArchiveEntry> _entries = [];
    private readonly Dictionary<string, PackedTexture> _pages = [];

    // Some pages read their entries only when they are decoded, which other threads do.
    private readonly Lock _reading = new();
    private bool _hasLentFile;

    private PackageFile(ZipArchive archive)
    {
        _archive = archive;
        AssetNames = [.. archive.Entries.Select(static entry => entry.FullName).Where(static name => name[0] != PackageFormat.PageMark)];
        foreach (var entry in archive.Entries)
        {
            _entries[entry.FullName] = entry;
            _entries.TryAdd(Path.ChangeExtension(entry.FullName, null), entry);
        }
    }

    public string Name => _archive.Comment;

    public IReadOnlyList<string> AssetNames { get; }

    /// <summary>Opens a file; null with a log line when it is damaged, and without one when it is not there.</summary>
    public static PackageFile? Open(string path)
    {
        try
        {
            // A newer download may replace the file while it is in use.
            var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            try
            {
                return new(new(file, ZipArchiveMode.Read));
            }
            catch
            {
                file.Dispose();
                throw;
            }
        }
        catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            AssetPackages.ReportDamage("The package " + path, fault);
            return null;
        }
    }

    /// <summary>The entry that a path means, which may lack its ending and the package's name.</summary>
    public string? Find(string path)
    {
        var name = path.ToLowerInvariant();
        return (_entries.GetValueOrDefault(name) ?? _entries.GetValueOrDefault($"{Name}/{name}"))?.FullName;
    }

    /// <summary>The content of an entry; a damaged one throws an <see cref="InvalidDataException"/>.</summary>
    public byte[] Read(string entry)
    {
        var found = Need(entry);
        var content = new byte[found.Length];
        ReadInto(content, found);
        return content;
    }

    public string ReadText(string entry) => Encoding.UTF8.GetString(Read(entry));

    /// <summary>The texture with the pixels of a picture, and perhaps of others. It outlives the package.</summary>
    public PackedTexture PageOf(PackedPicture picture) => _pages.GetValueOrDefault(picture.Page) ?? (_pages[picture.Page] = ReadPage(picture));

    /// <summary>Lets go of the pages until the returned action takes those back that are still in use.</summary>
    public Action LoosenPages()
    {
        var pages = _pages.Select(static page => (page.Key, Texture: new WeakReference<PackedTexture>(page.Value))).ToList();
        _pages.Clear();
        return () =>
        {
            foreach (var (name, weak) in pages)
            {
                if (weak.TryGetTarget(out var texture))
                {
                    _pages[name] = texture;
                }
            }
        };
    }

    /// <summary>Closes the file, unless pages may still read from it: then it goes with the last of them.</summary>
    public void Dispose()
    {
        _pages.Clear();
        if (!_hasLentFile)
        {
            _archive.Dispose();
        }
    }

    /// <summary>A list that flies past hundreds of pictures reads only their small copies, and none of them within a frame.</summary>
    private PackedTexture ReadPage(PackedPicture picture)
    {
        var (page, name) = (picture.Page, $"{Name}/{picture.Page}");
        if (!_entries.ContainsKey(PackageFormat.HalvedPage(page, 1)))
        {
            return new(name, Read(page));
        }

        _hasLentFile = true;
        return new(name, new((int)picture.Part.Width, (int)picture.Part.Height),
            (halvings, wanted) => Decode(PackageFormat.HalvedPage(page, halvings), wanted));
    }

    /// <summary>The file lies in borrowed memory: as garbage, those of a moving list would bring on a collection every second.</summary>
    private SKBitmap Decode(string entry, SKImageInfo wanted)
    {
        var found = Need(entry);
        using var borrowed = MemoryPool<byte>.Shared.Rent((int)found.Length);
        var file = borrowed.Memory.Span[..(int)found.Length];
        ReadInto(file, found);
        return PictureDecoder.Decode(file, wanted);
    }

    private ZipArchiveEntry Need(string entry) => _entries.GetValueOrDefault(entry) ?? throw new InvalidDataException($"{entry} is missing.");

    private void ReadInto(Span<byte> content, ZipArchiveEntry entry)
    {
        lock (_reading)
        {
            using var stream = entry.Open();
            stream.ReadExactly(content);
        }
    }
}
