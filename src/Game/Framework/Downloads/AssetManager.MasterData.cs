namespace Quorvel.Game.Framework;

public static partial class AssetManager
{
    /// <summary>Tools and tests can read the tables of a folder of their own instead.</summary>
    public static string? MasterFolder { get; set; }

    /// <summary>
    /// Reads a master file as text, the downloaded copy before the shipped one. One that cannot be read gives null and a
    /// log line.
    /// </summary>
    public static string? LoadMasterData(string path)
    {
        try
        {
            return File.ReadAllText(FindMasterFile(path));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            GameLog.Error("LoadMasterData " + path);
            GameLog.Error(failure.Message);
            return null;
        }
    }

    private static string FindMasterFile(string path)
    {
        if (MasterFolder is not null)
        {
            return Path.Combine(MasterFolder, path);
        }

        var downloaded = Path.Combine(ASSET_PATH, "master", path);
        return File.Exists(downloaded) ? downloaded : Path.Combine(App.ShippedFolder, "master", path);
    }
}
