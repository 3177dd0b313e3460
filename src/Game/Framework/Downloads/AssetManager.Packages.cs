using Quorvel.Engine.Assets;

namespace Quorvel.Game.Framework;

public static partial class AssetManager
{
    private const string BUNDLE_NAME = "AssetBundle";

    // The first screens need these before anything can be downloaded, so a download never replaces them.
    private static readonly string[] systemAssets = ["default", "home_common"];

    // Every package that the manifest names, with null until it is loaded.
    private static readonly Dictionary<string, AssetPackage?> bundles = [];

    // What the synchronous loader is loading at this moment, so that a cycle of dependencies ends.
    private static readonly Stack<string> loadDeps = [];

    private static PackageManifest? manifest;

    public delegate void OnCompleteLoadPackage(AssetPackage? package);

    public static string BUNDLE_PATH => Path.Combine(ASSET_PATH, BUNDLE_NAME);

    /// <summary>The package with the longest name that leads to the path; null when none does.</summary>
    public static string? GetPackageName(string path)
    {
        LoadManifest();
        return FindPackageName(path.ToLowerInvariant());
    }

    /// <summary>Loads a package after those that it needs. It stays loaded until <see cref="UnloadPackages"/>.</summary>
    public static AssetPackage? LoadPackage(string name)
    {
        name = name.ToLowerInvariant();
        if (bundles.GetValueOrDefault(name) is { } loaded)
        {
            return loaded;
        }

        LoadDependenciesBundles(name);
        if (OpenFirst(name) is not { } package)
        {
            GameLog.Warning("LoadAssetBundle: not found AssetBundle " + name);
            return null;
        }

        return bundles[name] = package;
    }

    /// <summary>Loads the package that holds an asset.</summary>
    public static AssetPackage? LoadPackageOf(string path) => GetPackageName(path) is { } name ? LoadPackage(name) : null;

    /// <summary>An asset that may be missing: null then, without a warning.</summary>
    public static T? Find<T>(string path) where T : class, IAsset => LoadPackageOf(path)?.Load(typeof(T), path) as T;

    /// <summary>True for the screens that links on web pages, banners and the like may open.</summary>
    public static bool IsLinkScene(string name)
    {
        LoadManifest();
        return manifest?.LinkScenes.Contains(name) ?? false;
    }

    /// <summary>Unloads every package with everything that came from it.</summary>
    public static void UnloadPackages()
    {
        manifest = null;
        foreach (var (name, package) in bundles.ToArray())
        {
            package?.Close();
            bundles[name] = null;
        }
    }

    public static void Reset()
    {
        bundles.Clear();
        Opening.Clear();
        loadDeps.Clear();
        manifest = null;
        _release = null;
        MasterFolder = null;
        lastUpdateTime = 0;
    }

    private static T? LoadFromPackage<T>(string path) where T : class, IAsset
    {
        if (GetPackageName(path) is not { } name)
        {
            GameLog.Warning("GetAssetBundlePath: not found AssetBundle " + path);
            return null;
        }

        if (LoadPackage(name) is not { } package)
        {
            return null;
        }

        var asset = package.Load(typeof(T), path) as T;
        if (asset is null)
        {
            GameLog.Warning("LoadAsset: not found Asset " + path);
        }

        return asset;
    }

    private static void LoadManifest()
    {
        if (manifest is not null)
        {
            return;
        }

        foreach (var file in FilesOf(BUNDLE_NAME))
        {
            if (manifest is null && AssetPackage.Open(file) is { } package)
            {
                TakeManifest(package, package.Load(typeof(PackageManifest), "AssetBundleManifest"));
            }
        }
    }

    private static void TakeManifest(AssetPackage package, IAsset? asset)
    {
        manifest = asset as PackageManifest;
        if (manifest is null)
        {
            return;
        }

        foreach (var name in manifest.Packages)
        {
            bundles.TryAdd(name, null);
        }

        bundles[BUNDLE_NAME] = package;
    }

    private static void LoadDependenciesBundles(string name)
    {
        LoadManifest();
        if (manifest is null)
        {
            return;
        }

        if (loadDeps.Contains(name))
        {
            ReportCycle(name, loadDeps);
            return;
        }

        loadDeps.Push(name);
        foreach (var dependency in manifest.DependenciesOf(name))
        {
            LoadPackage(dependency);
        }

        loadDeps.Pop();
    }

    private static void ReportCycle(string name, IEnumerable<string> dependents)
    {
        GameLog.Error("Circular Dependencies: " + name);
        foreach (var dependent in dependents)
        {
            GameLog.Error(dependent);
        }
    }

    private static AssetPackage? OpenFirst(string name) =>
        FilesOf(name).Select(AssetPackage.Open).FirstOrDefault(static package => package is not null);

    private static string? FindPackageName(string path)
    {
        if (manifest is null)
        {
            return path[..Math.Max(path.LastIndexOf('/'), 0)];
        }

        while (!bundles.ContainsKey(path))
        {
            var slash = path.LastIndexOf('/');
            if (slash < 0)
            {
                return null;
            }

            path = path[..slash];
        }

        return path;
    }

    /// <summary>Where a package may lie: the downloaded copy first, then the one that ships with the program.</summary>
    private static IEnumerable<string> FilesOf(string name)
    {
        var downloaded = Path.Combine(BUNDLE_PATH, name);
        if (!systemAssets.Contains(name) && File.Exists(downloaded))
        {
            yield return downloaded;
        }

        yield return Path.Combine(App.ShippedFolder, BUNDLE_NAME, name);
    }
}
