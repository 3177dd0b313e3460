using System.Globalization;
using Quorvel.Engine.Web;

namespace Quorvel.Game.Framework;

public static partial class DownloadManager
{
    /// <summary>One file on its way.</summary>
    private sealed class Transfer(string url, string path, int contentLength) : IDisposable
    {
        private readonly DownloadHandler handler = new(path, contentLength);
        private WebRequest? request;

        public string Url => url;

        public string Path => path;

        public int ContentLength => handler.ContentLength;

        public int Offset => handler.Offset;

        public string Hash => handler.Hash;

        /// <summary>The batch was given up: nobody waits for this file any more.</summary>
        public bool IsAbandoned { get; set; }

        /// <summary>Why the transfer failed; null when the file is in its place.</summary>
        public string? Error => handler.IsError ? DownloadHandler.WRITE_ERROR
            : request?.Error is { } error ? error
            : request?.Status is < 200 or >= 300 ? request.Status.ToString(CultureInfo.InvariantCulture)
            : null;

        public void Start(Action<Transfer> done)
        {
            request = new WebRequest("GET", url) { Receiver = handler };
            handler.Request = request;
            handler.SetTimeout(TIMEOUT, request.Abort);
            request.Send();
            // No routine of the services: a transfer that a return to the title has given up must still let go of its file.
            Routines.Start(null, Carry(request, done));
        }

        public void Abort() => request?.Abort();

        public void Dispose()
        {
            handler.Dispose();
            request?.Dispose();
        }

        private IEnumerator<object?> Carry(WebRequest request, Action<Transfer> done)
        {
            yield return request;
            Dispose();
            done(this);
        }
    }
}
