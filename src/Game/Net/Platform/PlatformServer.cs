using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Calls of the services that the game's server plays where a phone has real ones.</summary>
internal static class PlatformServer
{
    private const int FirstErrorStatus = 400;
    private const int SignedOut = 401;

    /// <summary>
    /// Sends a GET, or a POST when there is a body, and once more under a new sign-in where the old one has ended. The failure
    /// is the status of a refusal, 0 when the server is out of reach, and a text for the player.
    /// </summary>
    public static void Send(
        string path, JSONObject? body, ApiRequest.OnResponse done, Action<int, string> failed, bool hasSignedInAnew = false)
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
            if (status == SignedOut && !hasSignedInAnew && ApiRequest.SignInAnew is { } signIn)
            {
                signIn(() => Send(path, body, done, failed, hasSignedInAnew: true));
                return;
            }

            // Only a refusal has a message.
            var reply = error is null ? ApiRequest.ParseReply(response) : null;
            if ((string?)reply?["message"] is { } refusal)
            {
                failed(status, refusal);
            }
            else if (reply is not null && status < FirstErrorStatus)
            {
                done(reply);
            }
            else
            {
                failed(0, "サーバーに接続できません");
            }
        }
    }
}
