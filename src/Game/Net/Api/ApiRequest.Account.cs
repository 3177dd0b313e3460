using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

public static partial class ApiRequest
{
    private static string? uuid;
    private static bool _isSigningIn;

    /// <summary>Begins another sign-in of the same player and goes on after it. Only the player's data know what it brings.</summary>
    public static Action<Action>? SignInAnew { get; set; }

    public delegate void OnLoginComplete(bool isFirst, List<int> bonus);

    public delegate void OnCompletePing(bool success);

    /// <summary>Signs in with the device's account id, or with the last one again; all later calls carry the new token.</summary>
    public static void Login(string? uuid, OnLoginComplete callback)
    {
        _isSigningIn = true;
        ApiRequest.uuid = uuid ??= ApiRequest.uuid;
        var query = new JSONClass { ["uuid"] = uuid };
        if (FCM.GetToken() is { } pushToken)
        {
            query["pushtoken"] = pushToken;
        }

        Get(ApiPath.TokenGet, query, response =>
        {
            _isSigningIn = false;
            var ret = response["ret"];
            baseHeader.Set(ApiHeader.Token, ret["token"].Value);
            privateKey = Util.Hex2Bin(ret["key"].Value);
            callback(ret["character_id"].IsNull, [.. ret["bonus"].Childs.Select(static id => id.AsInt)]);
        });
    }

    /// <summary>Asks whether the server answers within a second; shows nothing either way.</summary>
    public static void Ping(OnCompletePing? callback)
    {
        var header = new HttpRequest.Header();
        header.Set("Request-Timeout", "1000");
        header.Merge(baseHeader);
        var t1 = UnixTime.MSec();
        HttpRequest.Get(Define.API_SRV_URL + ApiPath.Ping, null, header, (_, reply, response, error) =>
        {
            if (error is null)
            {
                AcceptServerTime(reply, t1);
            }

            var root = ReadAnswer(response);
            var isRefused = !root.IsNothing() && root["error"] != null;
            if (isRefused)
            {
                LogError(ApiPath.Ping, root!);
            }

            callback?.Invoke(error is null && root != null && !isRefused);
        });
    }

    /// <summary>Reports log records; whatever the server answers is fine.</summary>
    public static void SendError(List<EngineLog> logs)
    {
        var records = new JSONArray();
        foreach (var log in logs)
        {
            var lines = new JSONArray();
            foreach (var line in log.stackTrace)
            {
                lines.Add(line);
            }

            records.Add(new JSONClass { ["message"] = log.message, ["stackTrace"] = lines, ["logType"] = log.logType });
        }

        Post(ApiPath.Error, new JSONClass { ["logs"] = records }, static _ => { }, static _ => true, baseHeader);
    }
}
