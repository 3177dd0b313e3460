/*
 * Runs one HTTP request as a routine tied to its component's object: it applies headers and
 * timeout, sends, waits for the end, then hands request and receiver to the callback. Failures
 * reach the callback too, which has to look at the request's Error itself.
 */
using System.Globalization;
using System.Text;
using Quorvel.Engine.Web;

namespace Quorvel.Game.Framework;

public sealed partial class HttpRequest
{
    /// <summary>One running request; it ends with the module's object and then never calls back.</summary>
    private sealed class Request : Component
    {
        private const string TimeoutHeader = "Request-Timeout";

        public void Async(string method, string url, string? data, Header? header, Action<WebRequest, DownloadHandler> done) =>
            Routines.Start(Object, AsyncRequest(method, url, data, header, done));

        private IEnumerator<object?> AsyncRequest(
            string method, string url, string? data, Header? header, Action<WebRequest, DownloadHandler> done)
        {
            // Both are disposed as soon as done returns, so the callback must read the reply
            // before it returns.
            using var receiver = new DownloadHandler();
            using var request = new WebRequest(method, url)
            {
                Receiver = receiver,
                Body = data is null ? null : Encoding.UTF8.GetBytes(data),
            };
            receiver.SetTimeout(ApplyHeader(request, header), request.Abort);
            request.Send();
            yield return request;

            // Drops the abort action, as the request is over and silence no longer matters.
            receiver.SetTimeout(0, null);
            if (request.Error is not null)
            {
                // Query values can carry account ids.
                GameLog.Error($"http error:{request.Error} url={url.Split('?')[0]}");
            }

            Destroy();
            done(request, receiver);
        }

        private static int ApplyHeader(WebRequest request, Header? header)
        {
            var timeout = TIMEOUT;
            if (header is null)
            {
                return timeout;
            }

            // Removed before the loop below so that it is not sent; this changes the given Header
            // itself. The text must be a whole number.
            if (header.Get().Remove(TimeoutHeader, out var text))
            {
                timeout = int.Parse(text, CultureInfo.InvariantCulture);
            }

            foreach (var (name, value) in header.Get())
            {
                // A User-Agent of "App (X)" goes out as "App [[X]]"; other headers keep their
                // parentheses.
                request.SetHeader(name, name == "User-Agent" ? value.Replace("(", "[[").Replace(")", "]]") : value);
            }

            return timeout;
        }
    }
}
