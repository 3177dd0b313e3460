namespace Quorvel.Engine.Assets;

/// <summary>Which packages exist and which others each of them needs; the asset "AssetBundleManifest".</summary>
public sealed class PackageManifest(string name, IReadOnlyDictionary<string, string[]> dependencies) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The names of all packages.</summary>
    public IEnumerable<string> Packages => dependencies.Keys;

    /// <summary>The packages that this one needs directly.</summary>
    public IReadOnlyList<string> DependenciesOf(string package) => dependencies.GetValueOrDefault(package, []);
}
