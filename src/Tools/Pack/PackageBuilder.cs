/*
 * Turns the sources of one package into the bytes of its file and a record of what it holds and
 * refers to. Build adds the checked files first, then the pictures, then the aliases, and only
 * then asks the writer for the bytes. Names are claimed in that order, so when two clash the later
 * one is left out. Pictures are read and rendered in parallel, while the writer and the name table
 * are used from one thread. Faults are collected instead of thrown, so one broken asset does not
 * stop the rest.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using NVorbis;
using Quorvel.Engine.Assets;
using SkiaSharp;

namespace Quorvel.Tools.Pack;

/// <summary>Builds one package. What is broken is left out and reported.</summary>
public sealed class PackageBuilder(PackageSources sources, string cache)
{
    /// <summary>A folder with so many large pictures is a collection, which lists show small.</summary>
    private const int SmallestCollection = 32;

    /// <summary>A hash of the code that draws and packs, from the project file.</summary>
    private static readonly string? PackingCode = typeof(PackageBuilder).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().Single(static note => note.Key == nameof(PackingCode)).Value;

    /// <summary>
    /// A concurrent bag, because the parallel loops over pictures report faults too.
    /// </summary>
    private readonly ConcurrentBag<string> _faults = [];
    private readonly PackageWriter _writer = new(sources.Name);
    private readonly SortedSet<string> _references = new(StringComparer.Ordinal);
    private readonly List<string> _linkScenes = [];
    /// <summary>
    /// Maps each claimed name, as Plain gives it, to the path that claimed it, so that a clash can
    /// name the other file.
    /// </summary>
    private readonly Dictionary<string, string> _names = [];

    /// <summary>What could not be packed, each with its file and line.</summary>
    public IReadOnlyCollection<string> Faults => _faults;

    /// <summary>Changes with everything that the package is made from; a newer packer builds all anew.</summary>
    public static string Fingerprint(PackageSources sources)
    {
        // Uses the stamps of the assets, not their content, so that an unchanged package can be
        // recognised without reading or drawing anything. The sources are sorted dictionaries,
        // which keeps the text, and so the hash, the same from run to run.
        var text = new StringBuilder(PackingCode);
        foreach (var (path, asset) in sources.Assets)
        {
            text.Append('\n').Append($"{path} {asset.Stamp}");
        }

        foreach (var (name, picture) in sources.Aliases)
        {
            text.Append('\n').Append($"{name} {picture}");
        }

        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    public (PackedPackage Package, byte[] File) Build()
    {
        // The test for drawings stands first so that IsNew does not claim their names here;
        // AddPictures does that, and a second claim would look like a clash.
        foreach (var (path, asset) in sources.Assets.Where(asset => !IsDrawing(asset.Key) && IsNew(asset.Key)))
        {
            var content = asset.Read();
            if (Check(path, content))
            {
                _writer.Add(path, content);
            }
        }

        AddPictures();
        foreach (var (name, picture) in sources.Aliases.Where(alias => IsNew(alias.Key)))
        {
            _references.Add(picture);
            // An alias holds no pixels: its entry names the other picture where a page would
            // stand. The reference added above lets the package with that picture be found as a
            // dependency.
            _writer.Add(name + ".svg", Encoding.UTF8.GetBytes(new PackedPicture(picture, default).ToString()));
        }

        var packed = _writer.ToBytes();
        var package = new PackedPackage(
            Fingerprint(sources),
            Convert.ToHexStringLower(MD5.HashData(packed)),
            packed.Length,
            [.. sources.Assets.Keys.Concat(sources.Aliases.Keys).Select(Plain)],
            [.. _references.Select(Plain)],
            sources.Assets.Keys.Any(path => Path.GetExtension(path) == ".xml"),
            [.. _linkScenes]);
        return (package, packed);
    }

    private static bool IsDrawing(string path) => Path.GetExtension(path) == ".svg";

    /// <summary>A path as packages and references compare it.</summary>
    private static string Plain(string path) => Path.ChangeExtension(path, null).ToLowerInvariant();

    /// <summary>Assets are asked for without their endings, so no two may differ only there.</summary>
    private bool IsNew(string path)
    {
        // Claims the name as well as testing it, so it may be called only once for each path. With
        // "a/B.txt" claimed, "a/b.svg" is refused, since both become "a/b".
        if (_names.TryAdd(Plain(path), path))
        {
            return true;
        }

        _faults.Add($"{path}:1: It has the name of {_names[Plain(path)]}");
        return false;
    }

    /// <summary>
    /// Tries to open the content as what its ending says and returns false after noting a fault.
    /// Endings without a case here, such as .txt, pass unread.
    /// </summary>
    private bool Check(string path, byte[] content)
    {
        try
        {
            switch (Path.GetExtension(path))
            {
                case ".xml":
                    ReadMarkup(path, content);
                    break;
                case ".ogg":
                    new VorbisReader(new MemoryStream(content)).Dispose();
                    break;
                case ".otf" or ".ttf":
                    (SKTypeface.FromStream(new MemoryStream(content)) ?? throw new InvalidDataException("It is no font")).Dispose();
                    break;
            }

            return true;
        }
        catch (XmlException fault)
        {
            _faults.Add($"{path}:{fault.LineNumber}: {fault.Message}");
        }
        catch (Exception fault) when (fault is InvalidDataException or ArgumentException)
        {
            _faults.Add($"{path}:1: {fault.Message}");
        }

        return false;
    }

    private void ReadMarkup(string path, byte[] content)
    {
        var root = XDocument.Load(new MemoryStream(content)).Root!;
        // Any part of an attribute with a slash counts as a possible path: "a/b, c" gives only
        // "a/b". Guessing too much does no harm, because PackageDependencies drops references that
        // no package holds.
        foreach (var value in root.DescendantsAndSelf().Attributes().SelectMany(attribute => attribute.Value.Split(',')))
        {
            if (value.Contains('/'))
            {
                _references.Add(value.Trim());
            }
        }

        if (root.Attribute("link")?.Value == "yes")
        {
            _linkScenes.Add(Path.ChangeExtension(path, null));
        }
    }

    private void AddPictures()
    {
        var drawings = new ConcurrentBag<Drawing>();
        // ToList runs the filter to its end before the parallel work starts, because IsNew writes
        // to a plain dictionary that must not be changed from several threads.
        Parallel.ForEach(sources.Assets.Where(asset => IsDrawing(asset.Key) && IsNew(asset.Key)).ToList(), asset =>
        {
            try
            {
                drawings.Add(new(asset.Key, Encoding.UTF8.GetString(asset.Value.Read())));
            }
            catch (FormatException fault)
            {
                _faults.Add($"{asset.Key}:1: {fault.Message}");
            }
        });

        // Pictures of one folder are shown together.
        var folders = drawings.GroupBy(drawing => (Folder: Path.GetDirectoryName(drawing.Path)!, drawing.IsMask))
            .OrderBy(group => group.Key.Folder, StringComparer.Ordinal).ThenBy(group => group.Key.IsMask)
            .Select(group => PicturePage.Arrange(group).ToList()).ToList();
        // One list for the whole package, so the index of a page is unique in it and can serve as
        // its name below.
        var pages = folders.SelectMany(static folder => folder).ToList();
        // Singles are counted per folder, masks apart from other pictures. A group with 32 of them
        // gets smaller copies of those pages; one with 31 gets none.
        var collected = folders.Select(static folder => folder.FindAll(static page => page.IsSingle))
            .Where(static singles => singles.Count >= SmallestCollection).SelectMany(static singles => singles).ToHashSet();
        // Each page has its own slot, so the parallel loop needs no lock, and the files can be
        // added in page order afterwards, whichever was done first.
        var rendered = new byte[pages.Count][][];
        Parallel.For(0, pages.Count, i => rendered[i] = Render(pages[i], collected.Contains(pages[i]) ? PackageFormat.MostHalvings : 0));
        for (var i = 0; i < pages.Count; i++)
        {
            var name = $"{PackageFormat.PageMark}{i}.webp";
            foreach (var (halvings, file) in rendered[i].Index())
            {
                _writer.Add(PackageFormat.HalvedPage(name, halvings), file);
            }

            foreach (var (drawing, x, y) in pages[i].Places)
            {
                // The entry under the picture's own path is text that tells its page and place;
                // the pixels are only in the page files.
                _writer.Add(drawing.Path, Encoding.UTF8.GetBytes(drawing.At(name, x, y).ToString()));
            }
        }
    }

    /// <summary>A page's file, followed by those of its smaller copies.</summary>
    private byte[][] Render(PicturePage page, int mostHalvings)
    {
        var whole = page.Render(cache, _faults);
        // The position in the array is the number of halvings, which the caller uses to name the
        // files: with mostHalvings 2 it holds the whole page at 0 and the copies at 1 and 2. With
        // 0 only the whole page is returned.
        return [whole, .. Enumerable.Range(1, mostHalvings).Select(halvings => page.Halve(cache, whole, halvings))];
    }
}
