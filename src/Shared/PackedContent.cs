namespace Quorvel.Shared;

/// <summary>The folder that the packer fills: packages, manifest, master tables and the asset list.</summary>
public static class PackedContent
{
    /// <summary>The list of all files with their hashes and sizes, for clients that download them.</summary>
    public const string AssetList = "assets.json";

    /// <summary>The folder: beside the program, or in the build output of the source tree that the program runs in.</summary>
    public static string Folder { get; } = Find();

    private static string Find()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null && !Directory.Exists(beside); folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Quorvel.slnx")))
            {
                return Path.Combine(folder.FullName, "artifacts", "content");
            }
        }

        return beside;
    }
}
