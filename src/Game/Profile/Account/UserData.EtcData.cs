using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The values that the server keeps for the client without reading them.</summary>
public static partial class UserData
{
    /// <summary>What was changed here and not sent yet, in the order of the first change.</summary>
    private static readonly List<string> writeEtcKey = [];

    public static JSONObject GetEtcData(string key) => profile.etcData[key];

    /// <summary>Changes a value here; <see cref="SaveEtcData(Action)"/> sends it.</summary>
    public static void SetEtcData(string key, JSONObject obj)
    {
        profile.etcData[key] = obj;
        if (!writeEtcKey.Contains(key))
        {
            writeEtcKey.Add(key);
        }
    }

    /// <summary>Sends every changed value, one after another.</summary>
    public static void SaveEtcData(Action callback)
    {
        if (writeEtcKey is not [var key, ..])
        {
            callback();
            return;
        }

        var value = profile.etcData[key];
        var sent = value.ToString();
        ApiRequest.Post(ApiPath.DataPost, new JSONClass { ["key"] = key, ["value"] = value }, _ =>
        {
            // What changed on the way has to follow.
            if (profile.etcData[key].ToString() == sent)
            {
                writeEtcKey.Remove(key);
            }

            SaveEtcData(callback);
        });
    }

    [Vocabulary]
    public static void SaveEtcData(string key, JSONObject obj, Action callback)
    {
        SetEtcData(key, obj);
        SaveEtcData(callback);
    }
}
