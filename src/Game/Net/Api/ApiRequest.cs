using System.Security.Cryptography;
using System.Text;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>The one client of the game's API: every call of every screen and store goes through it.</summary>
public static partial class ApiRequest
{
    /// <summary>Bands of the monthly spending limit, sent with a purchase.</summary>
    public const int CREDIT_LIMIT_NONE = 0;
    public const int CREDIT_LIMIT_5000 = 1;
    public const int CREDIT_LIMIT_10000 = 2;

    private const int NonceRetryLimit = 4;

    private static HttpRequest.Header baseHeader = CreateBaseHeader();
    private static string prevNonce = "";
    private static byte[] privateKey = [];

    /// <summary>Gets the error of a refused call; true when the caller has dealt with it.</summary>
    public delegate bool OnError(JSONObject error);

    /// <summary>The shared headers themselves, not a copy.</summary>
    public static HttpRequest.Header GetBaseHeader() => baseHeader;

    /// <summary>Sends a signed POST; with a header set of the caller's own it goes out unsigned.</summary>
    public static void Post(
        string api, JSONObject? data, OnResponse callback, OnError? onError = null, HttpRequest.Header? header = null) =>
        new Call(api, data.IsNothing() ? new JSONClass() : data, callback, onError, header, isPost: true).Send();

    /// <summary>Sends a POST that may have been sent before under this nonce, even in an earlier run. It counts once.</summary>
    public static void PostOnce(string api, JSONObject data, string nonce, OnResponse callback, OnError? onError = null) =>
        new Call(api, data, callback, onError, null, isPost: true, nonce).Send();

    public static void Get(string api, OnResponse callback, OnError? onError = null) => Get(api, null, callback, onError);

    /// <summary>Sends a GET whose query holds the members of an object.</summary>
    public static void Get(
        string api, JSONObject? data, OnResponse callback, OnError? onError = null, HttpRequest.Header? header = null) =>
        new Call(api, data, callback, onError, header, isPost: false).Send();

    /// <summary>
    /// Looks for news in the background: nothing shows, and a call that fails is left to the next look. Where the sign-in has
    /// ended, that one goes out under a new one, whose own failure does show.
    /// </summary>
    public static void Poll(string api, OnResponse callback) =>
        HttpRequest.Get(Define.API_SRV_URL + api, null, baseHeader, (_, _, response, error) =>
        {
            if (error is not null || ReadAnswer(response) is not { } root)
            {
                return;
            }

            if (root["error"] == null)
            {
                callback(root);
            }
            else if (root["error"]["code"].AsInt == ErrorCode.SIGNED_OUT && !_isSigningIn)
            {
                SignInAnew?.Invoke(static () => { });
            }
        });

    /// <summary>A number that was never used before. The server answers a repeated one with the reply it gave then.</summary>
    public static string GenerateNonce(int retry)
    {
        while (true)
        {
            var nonce = Util.Bin2Hex(RandomNumberGenerator.GetBytes(ApiHeader.NonceLength));
            if (nonce != prevNonce)
            {
                prevNonce = nonce;
                return nonce;
            }

            if (retry++ >= NonceRetryLimit)
            {
                throw new InvalidOperationException("GenerateNonce: over retry limit");
            }
        }
    }

    public static string GenerateSignature(string query, string nonce)
    {
        var inner = ComputeHash(Encoding.UTF8.GetBytes(query), Util.Hex2Bin(nonce));
        return Util.Bin2Hex(ComputeHash(inner, privateKey));
    }

    public static byte[] ComputeHash(byte[] data, byte[] key) => HMACSHA1.HashData(key, data);

    public static string ComputeHash(string data, string key) =>
        Util.Bin2Hex(ComputeHash(Encoding.UTF8.GetBytes(data), Encoding.UTF8.GetBytes(key)));

    public static void Reset()
    {
        baseHeader = CreateBaseHeader();
        prevNonce = "";
        privateKey = [];
        uuid = null;
        SignInAnew = null;
        _isSigningIn = false;
        serverUpdateTime = -1;
        serverTime = 0;
        assetLastUpdateTime = 0;
        _wallClockShift = 0;
        ClockSettings = 0;
    }

    private static HttpRequest.Header CreateBaseHeader()
    {
        var header = new HttpRequest.Header();
        header.Set("Accept", "application/json");
        header.Set("User-Agent", $"QV/{App.Version} {Environment.OSVersion} desktop");
        header.Set("Content-Type", "application/json");
        return header;
    }
}
