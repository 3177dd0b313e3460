/*
 * Starts GET and POST exchanges that differ in verb, optional data and header, and in what the
 * callback receives. The short overloads fill in null and end in a full one, which wraps the
 * callback with Text, TextWithHeader, TextWithStatus or Bytes and hands it to Send. Send adds a
 * Request to the module's object, and the wrapper later picks the callback's arguments from the
 * request and its body. OnCreated must have stored that object before the first call.
 */
using Quorvel.Engine.Web;

namespace Quorvel.Game.Framework;

/// <summary>Every exchange with a server but the download of files. Each call gets one callback on the main thread.</summary>
public sealed partial class HttpRequest : Module
{
    /// <summary>How long a server may be silent, in milliseconds, unless the caller says otherwise.</summary>
    public const int TIMEOUT = 10000;

    /// <summary>Requests do not ask to go around the caches on their way.</summary>
    [Vocabulary]
    public const bool FORCE_DISABLE_CACHE = false;

    /// <summary>
    /// Null until OnCreated runs and again after Reset; Send throws in both spans.
    /// </summary>
    private static SceneObject? gameObject;

    public delegate void OnComplete(string response, string? error);

    public delegate void OnCompleteWithHeader(Dictionary<string, string>? header, string response, string? error);

    public delegate void OnCompleteWithStatus(int status, Dictionary<string, string>? header, string response, string? error);

    /// <summary>
    /// A lambda with two untyped parameters can fit OnComplete as well as this, so callers may have
    /// to write out the parameter types.
    /// </summary>
    public delegate void OnCompleteByte(byte[] response, string? error);

    [Vocabulary]
    public static void Post(string url, string? data, OnComplete callback) => Post(url, data, null, callback);

    public static void Post(string url, string? data, Header? header, OnComplete callback) =>
        Send("POST", url, data, header, Text(callback));

    [Vocabulary]
    public static void Post(string url, string? data, Header? header, OnCompleteWithHeader callback) =>
        Send("POST", url, data, header, TextWithHeader(callback));

    public static void Post(string url, string? data, Header? header, OnCompleteWithStatus callback) =>
        Send("POST", url, data, header, TextWithStatus(callback));

    [Vocabulary]
    public static void Post(string url, string? data, OnCompleteByte callback) => Post(url, data, null, callback);

    public static void Post(string url, string? data, Header? header, OnCompleteByte callback) =>
        Send("POST", url, data, header, Bytes(callback));

    [Vocabulary]
    public static void Get(string url, OnComplete callback) => Get(url, null, null, callback);

    [Vocabulary]
    public static void Get(string url, Header? header, OnComplete callback) => Get(url, null, header, callback);

    /// <summary>
    /// Data is handed on for GET just as for POST; the shorter overloads pass null.
    /// </summary>
    public static void Get(string url, string? data, Header? header, OnComplete callback) =>
        Send("GET", url, data, header, Text(callback));

    public static void Get(string url, string? data, Header? header, OnCompleteWithHeader callback) =>
        Send("GET", url, data, header, TextWithHeader(callback));

    public static void Get(string url, string? data, Header? header, OnCompleteWithStatus callback) =>
        Send("GET", url, data, header, TextWithStatus(callback));

    [Vocabulary]
    public static void Get(string url, OnCompleteByte callback) => Get(url, null, null, callback);

    [Vocabulary]
    public static void Get(string url, Header? header, OnCompleteByte callback) => Get(url, null, header, callback);

    public static void Get(string url, string? data, Header? header, OnCompleteByte callback) =>
        Send("GET", url, data, header, Bytes(callback));

    /// <summary>
    /// Hides the inherited Reset and does not call it. Only the reference goes; requests already
    /// started are not touched here.
    /// </summary>
    public static new void Reset() => gameObject = null;

    protected override void OnCreated() => gameObject = Object;

    private static void Send(string method, string url, string? data, Header? header, Action<WebRequest, DownloadHandler> done)
    {
        // The exception goes straight to the caller and the callback is not called, as nothing has
        // been added yet.
        var carrier = gameObject ?? throw new InvalidOperationException("No request can start before the modules are there.");
        // A new component for each call keeps the arguments of overlapping requests apart.
        carrier.Add<Request>().Async(method, url, data, header, done);
    }

    /// <summary>
    /// The body is read only when the request invokes the wrapper. The text is passed along with
    /// any error, so the callback has to look at the error itself.
    /// </summary>
    private static Action<WebRequest, DownloadHandler> Text(OnComplete callback) =>
        (request, body) => callback(body.GetText(), request.Error);

    private static Action<WebRequest, DownloadHandler> TextWithHeader(OnCompleteWithHeader callback) =>
        (request, body) => callback(request.ResponseHeaders, body.GetText(), request.Error);

    private static Action<WebRequest, DownloadHandler> TextWithStatus(OnCompleteWithStatus callback) =>
        (request, body) => callback(request.Status, request.ResponseHeaders, body.GetText(), request.Error);

    private static Action<WebRequest, DownloadHandler> Bytes(OnCompleteByte callback) =>
        (request, body) => callback(body.GetData(), request.Error);
}
