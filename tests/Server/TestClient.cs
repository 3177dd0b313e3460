/*
 * Plays one device against the test server. SignInAsync stores the token and key of the reply, and
 * the requests made afterwards carry that token; posts to the API are also signed with the key.
 * Get and Post only build a request, SendAsync sends it and ReadAsync parses the reply, so a test
 * can step in between. GetAsync and PostAsync join these steps and fail the test on an error
 * reply, while RefusedAsync returns the error's code.
 */
using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Security.Cryptography;
using System.Text;
using Quorvel.Server.Api;

namespace Quorvel.ServerTests;

/// <summary>Calls the server as the game does: signed, and reading replies with the game's JSON model.</summary>
public sealed class TestClient(Func<Uri> address)
{
    private static readonly HttpClient Http = new();

    /// <summary>
    /// Both are replaced by each sign-in, so a request built before it still carries the old token
    /// and signature.
    /// </summary>
    private string _token = "";
    private byte[] _key = [];

    public string Device { get; private set; } = "";

    /// <summary>
    /// Without an argument it signs in the same device again, as tests do after a restart. Device
    /// changes before the call and stays changed if the call is refused; token and key are then
    /// left as they were.
    /// </summary>
    public async Task<JSONObject> SignInAsync(string? device = null)
    {
        Device = device ?? Device;
        var reply = await GetAsync($"token_get?uuid={Device}");
        _token = reply["token"].Value;
        _key = Convert.FromHexString(reply["key"].Value);
        return reply;
    }

    public async Task<JSONObject> GetAsync(string call) => Result(await ReadAsync(await SendAsync(Get(call))));

    public async Task<JSONObject> PostAsync(string call, string body = "{}") =>
        Result(await ReadAsync(await SendAsync(Post(call, body))));

    /// <summary>The code of the error that the call ends with.</summary>
    public async Task<int> RefusedAsync(string call, string? body = null) =>
        (await ReadAsync(await SendAsync(body is null ? Get(call) : Post(call, body))))["error"]["code"].AsInt;

    public Task<JSONObject> StoreAsync(string call, object? body = null) => PlatformAsync($"store/{call}", body);

    /// <summary>Calls one of the services that stand in for the phone's platform.</summary>
    public async Task<JSONObject> PlatformAsync(string path, object? body = null)
    {
        // The path starts at the server's root, not below /api/current/, and the request has a
        // token but no signature. The reply comes back whole, with no check for an error.
        using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, new Uri(address(), path));
        request.Headers.Add("QV-Token", _token);
        request.Content = body is null ? null : JsonContent.Create(body);
        return await ReadAsync(await SendAsync(request));
    }

    public HttpRequestMessage Get(string call) => Request(HttpMethod.Get, call);

    /// <summary>
    /// A test can pass its own nonce, in hexadecimal, to send the same one twice.
    /// </summary>
    public HttpRequestMessage Post(string call, string body, string? nonce = null)
    {
        // The length counts hexadecimal digits, two for each byte: 16 bytes would need 32 digits.
        nonce ??= RandomNumberGenerator.GetHexString(ApiHeader.NonceLength * 2);
        // The signature covers exactly the bytes that are sent, so the body is encoded once and
        // used for both.
        var bytes = Encoding.UTF8.GetBytes(body);
        var request = Request(HttpMethod.Post, call);
        request.Content = new ByteArrayContent(bytes) { Headers = { ContentType = new MediaTypeHeaderValue("application/json") } };
        request.Headers.Add("QV-Nonce", nonce);
        request.Headers.Add("QV-Signature", Convert.ToHexString(Signature.Compute(bytes, Convert.FromHexString(nonce), _key)));
        return request;
    }

    public static Task<HttpResponseMessage> SendAsync(HttpRequestMessage request) => Http.SendAsync(request);

    public static async Task<JSONObject> ReadAsync(HttpResponseMessage response) =>
        JSONObject.Parse(await response.Content.ReadAsStringAsync())!;

    private HttpRequestMessage Request(HttpMethod method, string call)
    {
        // The address is asked for anew with each request, because it can change when the server
        // restarts.
        var request = new HttpRequestMessage(method, new Uri(address(), "/api/current/" + call));
        request.Headers.Add("QV-Token", _token);
        return request;
    }

    private static JSONObject Result(JSONObject reply)
    {
        // A missing member compares equal to null through JSONObject's own operator. On failure
        // the whole reply becomes the message of the test.
        Assert.True(reply["error"] == null, reply.ToString());
        return reply["ret"];
    }
}
