using System.Xml;
using System.Xml.Linq;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Assets;

/// <summary>
/// Decodes pictures on another thread before a scene or template that shows them is built, so that building it does not
/// hold up a frame. What it misses is decoded later.
/// </summary>
internal sealed class AssetPreparation(IReadOnlyList<PackageFile> files)
{
    private readonly HashSet<string> _seen = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<(PackageFile File, string Page)> _pages = [];

    /// <summary>Prepares an asset, or all scenes of the package when none is named, and returns the package.</summary>
    public static PackageFile Run(PackageFile file, string? asset, IEnumerable<PackageFile> others)
    {
        var preparation = new AssetPreparation([file, .. others]);
        foreach (var path in asset is null ? file.AssetNames.Where(static name => PackageFormat.SceneIn(name) is not null) : [asset])
        {
            preparation.Visit(path);
        }

        Parallel.ForEach(preparation._pages, static page => Try(() => page.File.Page(page.Page)));
        return file;
    }

    /// <summary>Whatever is damaged is reported when it is really needed.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or FormatException or XmlException or ObjectDisposedException)
        {
        }
    }

    private void Visit(string path)
    {
        if (!_seen.Add(path) || AssetPackages.FindEntry(files, path) is not var (file, entry))
        {
            return;
        }

        if (PackageFormat.IsPicture(entry))
        {
            Try(() => VisitPicture(file, PackedPicture.Parse(file.ReadText(entry))));
        }
        else if (Path.GetExtension(entry) == ".xml")
        {
            Try(() => VisitMarkup(XDocument.Parse(file.ReadText(entry))));
        }
    }

    private void VisitPicture(PackageFile file, PackedPicture picture)
    {
        if (picture.IsAlias)
        {
            Visit(picture.Page);
        }
        else
        {
            _pages.Add((file, picture.Page));
        }
    }

    private void VisitMarkup(XDocument markup)
    {
        foreach (var attribute in markup.Descendants().Attributes().Where(static attribute => attribute.Value.Contains('/')))
        {
            Visit(attribute.Value);
        }
    }
}
