using System.Text;
using Quorvel.Game.Framework;
using static Quorvel.Shared.ErrorCode;

namespace Quorvel.Game.Net;

public static partial class ApiRequest
{
    /// <summary>
    /// One call from its sending to the end of its handling. A retry sends the same again, nonce included. Where the sign-in
    /// has ended, the call begins a new one by itself and goes out under that, again with its nonce.
    /// </summary>
    private sealed class Call(
        string api, JSONObject? data, OnResponse callback, OnError? onError, HttpRequest.Header? header, bool isPost, string? nonce = null)
    {
        private HttpRequest.Header? header = header;
        private string? nonce = nonce;
        private bool _hasSignedInAnew;
        private long t1;

        public void Send()
        {
            Loading.StartLoading(false);
            if (isPost)
            {
                var body = data!.ToString();
                header ??= Sign(body);
                t1 = UnixTime.MSec();
                HttpRequest.Post(Define.API_SRV_URL + api, body, header, OnReply);
            }
            else
            {
                t1 = UnixTime.MSec();
                HttpRequest.Get(Define.API_SRV_URL + api + Query(), null, header ?? baseHeader, OnReply);
            }
        }

        private HttpRequest.Header Sign(string body)
        {
            var signed = new HttpRequest.Header();
            nonce ??= GenerateNonce(0);
            signed.Set(ApiHeader.Nonce, nonce);
            signed.Set(ApiHeader.Signature, GenerateSignature(body, nonce));
            signed.Merge(baseHeader);
            return signed;
        }

        private string Query()
        {
            if (data.IsNothing())
            {
                return "";
            }

            var query = new StringBuilder("?");
            for (var i = 0; i < data.Count; i++)
            {
                query.Append(i == 0 ? "" : "&").Append(data.Key(i)).Append('=').Append(Uri.EscapeDataString(data[i].Value));
            }

            return query.ToString();
        }

        private void OnReply(int _, Dictionary<string, string>? reply, string response, string? error)
        {
            if (error is null)
            {
                AcceptServerTime(reply, t1);
            }

            Loading.StopLoading();
            var root = ReadAnswer(response);
            if (error is null && !root.IsNothing() && root["error"] == null)
            {
                AcceptAssetTime(reply);
                callback(root);
            }
            else if (root.IsNothing() || root["error"] == null)
            {
                ShowRetryInformationDialog("サーバーに接続できません", Send);
            }
            else
            {
                HandleError(root);
            }
        }

        private void SendUnderNewSignIn()
        {
            if (nonce is not null)
            {
                header = null;
            }

            Send();
        }

        private void HandleError(JSONObject root)
        {
            var error = root["error"];
            if (error["code"].AsInt == SIGNED_OUT && !_hasSignedInAnew)
            {
                _hasSignedInAnew = true;
                SignInAnew?.Invoke(SendUnderNewSignIn);
                return;
            }

            LogError(api, root);
            if (onError?.Invoke(error) == true)
            {
                return;
            }

            switch (error["code"].AsInt)
            {
                case IN_MAINTENANCE:
                    ShowMaintenanceDialog(error);
                    break;
                case IN_OUT_OF_DATE:
                    ShowVersionUpDialog(error);
                    break;
                case var _ when OffersRetry(error):
                    ShowRetryDialog(error["message"].Value, Send);
                    break;
                default:
                    ShowErrorDialog(error, GoToTitle);
                    break;
            }
        }
    }

    /// <summary>True when the call is not over with its error: the player is asked to send it again.</summary>
    internal static bool OffersRetry(JSONObject error) =>
        error["code"].AsInt is not (IN_MAINTENANCE or IN_OUT_OF_DATE) && error["httpcode"].AsInt >= 500;

    /// <summary>
    /// True when an error does not tell whether the call has counted: an earlier try may have. It ends in a retry or at the title.
    /// </summary>
    internal static bool IsUnsettled(JSONObject error) =>
        OffersRetry(error) || error["code"].AsInt is SIGNED_OUT or IN_MAINTENANCE or IN_OUT_OF_DATE;

    internal static JSONObject? ParseReply(string response)
    {
        try
        {
            return JSONObject.Parse(response);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>Null for what did not come from the API, such as a gateway's page that happens to hold braces.</summary>
    private static JSONObject? ReadAnswer(string response) =>
        ParseReply(response) is { } root && (root["ret"] != null || root["error"] != null) ? root : null;

    private static void LogError(string api, JSONObject root)
    {
        // A query can carry account ids and proofs.
        var debug = root["debug"];
        GameLog.Error($"ApiError {api.Split('?')[0]}: {root["error"]} debug={(debug == null ? "" : debug.ToString())}");
    }
}
