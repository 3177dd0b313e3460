using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Calls of the services that the game's server plays where a phone has real ones.</summary>
internal static class PlatformServer
{
    private const int FirstErrorStatus = 400;

    /// <summary>Sends a GET, or a POST when there is a body. The failure is a text for the player.</summary>
    public static void Send(string path, JSONObject? body, ApiRequest.OnResponse done, Action<string> failed)
    {
        var url = Define.PLATFORM_SRV_URL + path;
        if (body.IsNothing())
        {
            HttpRequest.Get(url, null, ApiRequest.GetBaseHeader(), OnReply);
        }
        else
        {
            HttpRequest.Post(url, body.ToString(), ApiRequest.GetBaseHeader(), OnReply);
        }

        void OnReply(int status, Dictionary<string, string>? header, string response, string? error)
        {
            // Only a refusal has a message.
            var reply = error is null ? ApiRequest.ParseReply(response) : null;
            if (reply is not null && reply["message"] == null && status < FirstErrorStatus)
            {
                done(reply);
            }
            else
            {
                failed((string?)reply?["message"] ?? "サーバーに接続できません");
            }
        }
    }
}
