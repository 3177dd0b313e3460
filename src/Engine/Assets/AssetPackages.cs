using System.Runtime;
using Quorvel.Engine.Assets.Markup;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Assets;

/// <summary>The open packages, and the assets that need none: the engine's own and those in the program's folder.</summary>
public static class AssetPackages
{
    private const long GapsWorthClosing = 16 << 20;

    private static readonly List<AssetPackage> All = [];
    private static (string Text, StyleSheet Sheet) _styles = ("", new(null));

    /// <summary>Told when something in a package turns out to be damaged.</summary>
    public static event Action? DamageFound;

    /// <summary>
    /// Opens the package of an asset that another one refers to when it is not open yet. The packages in the program's
    /// folder are found without it; a game that also downloads packages sets its own.
    /// </summary>
    public static Func<string, AssetPackage?> Opener { get; set; } = OpenShipped;

    /// <summary>True also builds what scenes and templates show only as samples, for pictures of them.</summary>
    public static bool WithSamples { get; set; }

    /// <summary>What scenes and templates are built with.</summary>
    internal static MarkupScope Scope =>
        new(Find(typeof(StyleSheet), PackageFormat.Styles) as StyleSheet ?? _styles.Sheet, Find, WithSamples);

    /// <summary>An asset that the engine always has, such as "Arial.ttf", the standard font.</summary>
    public static IAsset? LoadBuiltin(Type type, string name) =>
        type == typeof(FontAsset) && name == FontAsset.Standard.Name ? FontAsset.Standard : null;

    /// <summary>An asset from the program's own resources.</summary>
    public static IAsset? LoadResource(Type type, string path) => OpenResources()?.Load(type, path);

    /// <summary>Opens the program's own resources, whose scenes can be loaded from then on.</summary>
    public static AssetPackage? OpenResources() =>
        All.Find(static package => package.Name == PackageFormat.Resources)
        ?? AssetPackage.Open(Path.Combine(App.ShippedFolder, PackageFormat.Resources));

    /// <summary>An asset by its whole path from whichever package holds it; null when none does.</summary>
    public static IAsset? Find(Type type, string path)
    {
        path = path.ToLowerInvariant();
        return (All.Find(package => Holds(package.Name, path)) ?? Opener(path))?.Load(type, path);
    }

    /// <summary>Releases assets that nothing refers to any more.</summary>
    public static void ReleaseUnused()
    {
        var takeBack = All.Select(static package => package.Loosen()).ToList();
        // Sounds and pixels leave gaps among the large arrays, which no collection closes unless it is asked to.
        var hasGaps = GC.GetGCMemoryInfo(GCKind.FullBlocking).FragmentedBytes > GapsWorthClosing;
        GCSettings.LargeObjectHeapCompactionMode = hasGaps ? GCLargeObjectHeapCompactionMode.CompactOnce : GCLargeObjectHeapCompactionMode.Default;
        GC.Collect();
        takeBack.ForEach(static action => action());
    }

    /// <summary>The looks in a file. As long as it says the same they are the same, and their fonts are painted only once.</summary>
    internal static StyleSheet ReadStyles(string entry, string text)
    {
        if (_styles.Text != text)
        {
            _styles = (text, new(MarkupScope.Parse(entry, text)));
        }

        return _styles.Sheet;
    }

    /// <summary>Any thread may call it.</summary>
    internal static void ReportDamage(string asset, Exception fault)
    {
        GameLog.Error($"{asset} is damaged: {fault.Message}");
        OutsideWork.Post(static () => DamageFound?.Invoke());
    }

    internal static void Add(AssetPackage package) => All.Add(package);

    internal static void Remove(AssetPackage package) => All.Remove(package);

    internal static void Reset()
    {
        foreach (var package in All.ToArray())
        {
            package.Close();
        }

        DamageFound = null;
        Opener = OpenShipped;
        WithSamples = false;
        _styles = ("", new(null));
    }

    private static bool Holds(string package, string path) =>
        path.StartsWith(package, StringComparison.OrdinalIgnoreCase) && (path.Length == package.Length || path[package.Length] == '/');

    private static AssetPackage? OpenShipped(string path)
    {
        for (var name = path; name.Length > 0; name = Path.GetDirectoryName(name)!.Replace('\\', '/'))
        {
            if (AssetPackage.Open(Path.Combine(App.ShippedFolder, PackageFormat.ManifestPackage, name)) is { } package)
            {
                return package;
            }
        }

        return null;
    }
}
