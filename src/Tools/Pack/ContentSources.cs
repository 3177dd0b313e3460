using System.Text;
using System.Text.Json;
using Quorvel.Tools.Art;

namespace Quorvel.Tools.Pack;

/// <summary>Something to pack: a text that changes with it, and how to get it. Most are files; some pictures are composed.</summary>
public sealed record ContentSource(string Stamp, Func<byte[]> Read);

/// <summary>What goes into one package by its path below the content folder, and further names for pictures.</summary>
public sealed record PackageSources(string Name, SortedDictionary<string, ContentSource> Assets, SortedDictionary<string, string> Aliases);

/// <summary>Deals out the files of the content folder to packages.</summary>
public static class ContentSources
{
    /// <summary>The file with further names for pictures.</summary>
    public const string Aliases = "art/names.json";

    /// <summary>The folder and package of what only shows the look and the engine at work.</summary>
    public const string Show = "show";

    private static readonly HashSet<string> Endings = [".xml", ".svg", ".ogg", ".otf", ".ttf", ".txt"];

    /// <summary>Tables and web pages go other ways; scores are what sounds are made from.</summary>
    private static readonly string[] Outside = ["master/", "server/", "webview/", "sound/score/"];

    public static IReadOnlyList<PackageSources> Find(string folder)
    {
        var packages = new SortedDictionary<string, PackageSources>(StringComparer.Ordinal);
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(folder, file.FullName).Replace('\\', '/');
            if (Endings.Contains(file.Extension) && !Outside.Any(path.StartsWith))
            {
                Package(path).Assets.Add(path, new($"{file.Length} {file.LastWriteTimeUtc.Ticks}", () => File.ReadAllBytes(file.FullName)));
            }
        }

        foreach (var picture in CardPictures.Find(folder))
        {
            Package(picture.Path).Assets.Add(picture.Path, new(picture.Source, () => Encoding.UTF8.GetBytes(picture.Draw())));
        }

        var aliases = Path.Combine(folder, Aliases);
        if (File.Exists(aliases))
        {
            foreach (var (name, picture) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(aliases))!)
            {
                Package(name).Aliases.Add(name, picture);
            }
        }

        return [.. packages.Values];

        PackageSources Package(string path)
        {
            var name = PackageOf(path);
            return packages.TryGetValue(name, out var known) ? known
                : packages[name] = new(name, new(StringComparer.Ordinal), new(StringComparer.Ordinal));
        }
    }

    /// <summary>The package of an asset: its first folder; each scene has one of its own, with the folder beside it.</summary>
    private static string PackageOf(string path)
    {
        var parts = Path.ChangeExtension(path, null).ToLowerInvariant().Split('/');
        return parts is ["scene", var scene, ..] ? "scene/" + scene : parts[0];
    }
}
