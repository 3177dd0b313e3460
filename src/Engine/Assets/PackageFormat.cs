namespace Quorvel.Engine.Assets;

/// <summary>What the packer and the engine must agree on about the entries of a package.</summary>
public static class PackageFormat
{
    /// <summary>Begins the names of entries that belong to assets but are none, such as the pages with pictures.</summary>
    public const char PageMark = '~';

    /// <summary>How often a page is halved for lists at most. Smaller copies would save little, and look smeared when they grow.</summary>
    public const int MostHalvings = 2;

    /// <summary>The package with the manifest, and the folder of all packages.</summary>
    public const string ManifestPackage = "AssetBundle";

    /// <summary>The manifest's name in its package.</summary>
    public const string Manifest = "assetbundlemanifest";

    /// <summary>The package of what is built into the program.</summary>
    public const string Resources = "resources";

    /// <summary>The package, and its only asset, with the named colours and looks.</summary>
    public const string Styles = "styles";

    private const string SceneFolder = "scene";

    /// <summary>The name of the scene in a file, or null when the file holds none. Scenes lie in folders named "scene".</summary>
    public static string? SceneIn(string asset) =>
        Path.GetFileName(Path.GetDirectoryName(asset)) == SceneFolder && Path.GetExtension(asset) == ".xml"
            ? Path.GetFileNameWithoutExtension(asset)
            : null;

    /// <summary>The entry of a page with its sides halved so many times. Only pages of a single picture may have smaller ones.</summary>
    public static string HalvedPage(string page, int halvings) => halvings == 0 ? page : $"{page}-{halvings}{Path.GetExtension(page)}";

    /// <summary>True for pictures, whose entries tell where the pixels lie.</summary>
    public static bool IsPicture(string asset) => Path.GetExtension(asset) is ".svg" or ".png" or ".webp";
}
