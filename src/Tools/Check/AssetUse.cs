/*
 * Compares the assets and looks of a content folder with the names in its templates, tables and
 * pages and in the texts of the code. Run gathers the code's texts once and joins three lazy
 * searches: assets that nothing names, looks that no template uses, and paths in the code that fit
 * no asset. Names are matched loosely, by last part or by beginning, so an asset can count as used
 * because of a text that only resembles it. Samples do not count as users.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Quorvel.Tools.Pack;

namespace Quorvel.Tools.Check;

/// <summary>Finds pictures, sounds, templates and looks that nothing names, and names in the code that lead nowhere.</summary>
public static partial class AssetUse
{
    private const string Styles = "styles.xml";

    /// <summary>Packages whose assets are not asked for one by one; a skin has a face for every mood, and a figure for every pose.</summary>
    private static readonly string[] KeptWhole = ["resources", "fonts", "styles", "skin", "figure", ContentSources.Show];

    /// <param name="folder">The content.</param>
    /// <param name="code">The texts in the game's code.</param>
    public static IEnumerable<Finding> Run(string folder, IEnumerable<string> code)
    {
        var content = new ContentFolder(folder);
        var packages = ContentSources.Find(folder);
        // A text with a space is taken for prose, not for a name.
        var texts = code.Where(static text => !text.Contains(' ')).ToList();
        // A text that ends in a slash names a folder; as a beginning it would make everything
        // below it count as used.
        var paths = texts.Where(static text => text.Contains('/') && !text.EndsWith('/')).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return UnusedAssets(content, packages, texts, paths).Concat(UnusedLooks(content)).Concat(Missing(packages, paths));
    }

    /// <summary>Templates name whole paths. Tables and code may name the last part alone, and code also how either begins.</summary>
    private static IEnumerable<Finding> UnusedAssets(
        ContentFolder content, IReadOnlyList<PackageSources> packages, List<string> texts, HashSet<string> paths)
    {
        var inTemplates = WordsIn(content, "*.xml").ToHashSet(StringComparer.OrdinalIgnoreCase);
        var elsewhere = WordsIn(content, "*.json").Concat(WordsIn(content, "*.html")).Concat(texts).ToHashSet(StringComparer.OrdinalIgnoreCase);
        // Beginnings to which the code adds the rest, such as "coin_" for coin_3. A lone
        // underscore would fit too much.
        var stems = texts.FindAll(static text => text.Length > 1 && text.EndsWith('_'));
        // For icon/coin_3.png the name is icon/coin_3. It is used if a template has icon/coin_3,
        // if a table, page or text has that or coin_3, or if the code has the path icon/coin_ or
        // the stem coin_. A template with coin_3 alone does not count.
        return from package in packages
               where !package.Name.StartsWith("scene/", StringComparison.Ordinal) && !KeptWhole.Contains(package.Name)
               from path in package.Assets.Keys
               let name = Path.ChangeExtension(path, null)
               where !inTemplates.Contains(name) && !elsewhere.Contains(name) && !elsewhere.Contains(Path.GetFileName(name))
                   && !paths.Any(start => name.StartsWith(start, StringComparison.OrdinalIgnoreCase))
                   && !stems.Exists(stem => Path.GetFileName(name).StartsWith(stem, StringComparison.Ordinal))
               select new Finding(path, 1, $"nothing uses {name}");
    }

    private static IEnumerable<string> WordsIn(ContentFolder content, string pattern) =>
        from file in content.Files("", pattern)
        where !IsShow(file)
        from word in Words().Matches(File.ReadAllText(content.PathOf(file)))
        select word.Value;

    private static IEnumerable<Finding> UnusedLooks(ContentFolder content)
    {
        if (!content.Exists(Styles))
        {
            return [];
        }

        // One attribute can name several looks: "title big" uses both. Unlike asset names, these
        // must match in case.
        var used = content.Files("", "*.xml").Where(static file => !IsShow(file))
            .SelectMany(file => XDocument.Load(content.PathOf(file)).Descendants().Attributes())
            .Where(static attribute => attribute.Name.LocalName is "style" or "textStyle")
            .SelectMany(static attribute => attribute.Value.Split(' ')).ToHashSet();
        // Without SetLineInfo every line number would be 0. Colours and fonts are passed over,
        // because the two attributes gathered above are not where they would be found.
        return from look in XDocument.Load(content.PathOf(Styles), LoadOptions.SetLineInfo).Root!.Elements()
               let name = look.Attribute("name")?.Value
               where name is not null && look.Name.LocalName is not ("colour" or "font") && !used.Contains(name)
               select new Finding(Styles, ((IXmlLineInfo)look).LineNumber, $"nothing uses {look.Name.LocalName}/{name}");
    }

    private static IEnumerable<Finding> Missing(IReadOnlyList<PackageSources> packages, HashSet<string> paths) =>
        from package in packages
        let assets = package.Assets.Keys.Concat(package.Aliases.Keys).ToList()
        from text in paths
        where text.StartsWith(package.Name + "/", StringComparison.OrdinalIgnoreCase)
            && !assets.Exists(asset => asset.StartsWith(text, StringComparison.OrdinalIgnoreCase))
        select new Finding(package.Name, 0, $"the code names {text}, which does not exist");

    /// <summary>What only samples use, players would download for nothing.</summary>
    private static bool IsShow(string file) => file.StartsWith(ContentSources.Show + "/", StringComparison.Ordinal);

    /// <summary>
    /// Slashes, dots, plus and minus signs belong to a word, so a path comes out whole, while
    /// quotes, colons and spaces end it.
    /// </summary>
    [GeneratedRegex(@"[\w/.+-]+")]
    private static partial Regex Words();
}
