namespace Quorvel.Engine.Assets;

/// <summary>Which packages exist and which others each of them needs; the asset "AssetBundleManifest".</summary>
public sealed class PackageManifest(string name, IReadOnlyDictionary<string, string[]> dependencies) : IAsset
{
    private const string LinkMark = "link ";

    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The names of all packages.</summary>
    public IEnumerable<string> Packages => dependencies.Keys;

    /// <summary>The scenes that links may open, as they are written in links.</summary>
    public IReadOnlyCollection<string> LinkScenes { get; init; } = [];

    /// <summary>The packages that this one needs directly.</summary>
    public IReadOnlyList<string> DependenciesOf(string package) => dependencies.GetValueOrDefault(package, []);

    /// <summary>Reads what <see cref="ToString"/> wrote.</summary>
    public static PackageManifest Parse(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var packages = lines.Where(static line => !line.StartsWith(LinkMark, StringComparison.Ordinal))
            .Select(static line => line.Split(' ')).ToDictionary(static words => words[0], static words => words[1..]);
        return new(PackageFormat.Manifest, packages)
        {
            LinkScenes = lines.Where(static line => line.StartsWith(LinkMark, StringComparison.Ordinal))
                .Select(static line => line[LinkMark.Length..]).ToHashSet(StringComparer.OrdinalIgnoreCase),
        };
    }

    /// <inheritdoc/>
    public override string ToString() => string.Join('\n',
    [
        .. dependencies.Select(static package => string.Join(' ', [package.Key, .. package.Value])),
        .. LinkScenes.Select(static scene => LinkMark + scene),
    ]);
}
