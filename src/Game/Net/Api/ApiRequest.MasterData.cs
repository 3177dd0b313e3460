using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

public static partial class ApiRequest
{
    public delegate void OnResponse(JSONObject response);

    /// <summary>
    /// Reads a master file and calls back before it returns. A file that is missing or broken gives a node that equals null.
    /// </summary>
    public static void GetMasterData(string path, OnResponse callback)
    {
        var text = AssetManager.LoadMasterData(path);
        callback(text is null ? JSONLazyCreator.Inert : ParseMasterData(path, text));
    }

    private static JSONObject ParseMasterData(string path, string text)
    {
        try
        {
            return JSONObject.Parse(text) ?? throw new FormatException("The file holds no table.");
        }
        catch (FormatException failure)
        {
            GameLog.Error("LoadMasterData " + path);
            GameLog.Error(failure.Message);
            return JSONLazyCreator.Inert;
        }
    }
}
