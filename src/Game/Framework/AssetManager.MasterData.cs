using Quorvel.Engine;

namespace Quorvel.Game.Framework;

public static partial class AssetManager
{
    /// <summary>Where downloaded master files lie; they win over the packaged ones.</summary>
    public static string DownloadedMasterFolder { get; set; } = "";

    public static string PackagedMasterFolder { get; set; } = Path.Combine(AppContext.BaseDirectory, "master");

    /// <summary>Reads a master file as text; one that is in neither folder or cannot be read gives null and a log line.</summary>
    public static string? LoadMasterData(string path)
    {
        try
        {
            var downloaded = Path.Combine(DownloadedMasterFolder, path);
            return File.ReadAllText(File.Exists(downloaded) ? downloaded : Path.Combine(PackagedMasterFolder, path));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            GameLog.Error("LoadMasterData " + path);
            GameLog.Error(failure.Message);
            return null;
        }
    }
}
