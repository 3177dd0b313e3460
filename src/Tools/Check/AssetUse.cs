using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Quorvel.Tools.Pack;

namespace Quorvel.Tools.Check;

/// <summary>Finds pictures, sounds, templates and looks that nothing names, and names in the code that lead nowhere.</summary>
public static partial class AssetUse
{
    private const string Styles = "styles.xml";

    private static readonly string[] Texts = [".xml", ".json", ".html"];

    /// <param name="folder">The content.</param>
    /// <param name="code">The texts in the game's code.</param>
    public static IEnumerable<Finding> Run(string folder, IEnumerable<string> code)
    {
        var content = new ContentFolder(folder);
        var packages = ContentSources.Find(folder);
        var named = code.Where(static text => text.Contains('/') && !text.Contains(' ')).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return Unused(content, packages, named).Concat(Missing(packages, named));
    }

    /// <summary>A series of colours is kept whole: it counts as used when one of them is.</summary>
    private static IEnumerable<Finding> Unused(ContentFolder content, IReadOnlyList<PackageSources> packages, HashSet<string> named) =>
        Assets(content, packages, named).Concat(Looks(content))
            .GroupBy(static thing => Colours().Replace(thing.Name, "*"))
            .Where(static series => !series.Any(static thing => thing.IsUsed))
            .SelectMany(static series => series.Select(static thing => thing.Place with { Message = $"nothing uses {thing.Name}" }));

    private static IEnumerable<(string Name, bool IsUsed, Finding Place)> Assets(ContentFolder content, IReadOnlyList<PackageSources> packages, HashSet<string> named)
    {
        var words = new HashSet<string>(named, StringComparer.OrdinalIgnoreCase);
        foreach (var file in content.Files("").Where(static file => Texts.Contains(Path.GetExtension(file)) && !IsShow(file)))
        {
            words.UnionWith(Words().Matches(File.ReadAllText(content.PathOf(file))).Select(static word => word.Value));
        }

        // The last part alone is what tables say; code often names the beginning.
        return from package in packages
               where !package.Name.StartsWith("scene/", StringComparison.Ordinal) && package.Name is not ("resources" or "fonts" or ContentSources.Show or "styles")
               from path in package.Assets.Keys
               let name = Path.ChangeExtension(path, null)
               let isUsed = words.Contains(name) || words.Contains(Path.GetFileName(name))
                   || named.Any(text => name.StartsWith(text, StringComparison.OrdinalIgnoreCase))
               select (name, isUsed, new Finding(path, 1, ""));
    }

    private static IEnumerable<(string Name, bool IsUsed, Finding Place)> Looks(ContentFolder content)
    {
        if (!content.Exists(Styles))
        {
            return [];
        }

        var used = content.Files("", "*.xml").Where(static file => !IsShow(file))
            .SelectMany(file => XDocument.Load(content.PathOf(file)).Descendants().Attributes())
            .Where(static attribute => attribute.Name.LocalName is "style" or "textStyle")
            .SelectMany(static attribute => attribute.Value.Split(' ')).ToHashSet();
        return from look in XDocument.Load(content.PathOf(Styles), LoadOptions.SetLineInfo).Root!.Elements()
               let name = look.Attribute("name")?.Value
               where name is not null && look.Name.LocalName is not ("colour" or "font")
               select ($"{look.Name.LocalName}/{name}", used.Contains(name), new Finding(Styles, ((IXmlLineInfo)look).LineNumber, ""));
    }

    private static IEnumerable<Finding> Missing(IReadOnlyList<PackageSources> packages, HashSet<string> named) =>
        from package in packages
        let assets = package.Assets.Keys.Concat(package.Aliases.Keys).ToList()
        from text in named
        where text.StartsWith(package.Name + "/", StringComparison.OrdinalIgnoreCase) && !text.EndsWith('/')
            && !assets.Exists(asset => asset.StartsWith(text, StringComparison.OrdinalIgnoreCase))
        select new Finding(package.Name, 0, $"the code names {text}, which does not exist");

    /// <summary>Pages that show the look use all of it.</summary>
    private static bool IsShow(string file) => file.StartsWith(ContentSources.Show + "/", StringComparison.Ordinal);

    [GeneratedRegex(@"[\w/.+-]+")]
    private static partial Regex Words();

    [GeneratedRegex(@"\b(red|teal|violet|gold|blue|green)\b")]
    private static partial Regex Colours();
}
