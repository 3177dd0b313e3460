using System.Globalization;
using Quorvel.Engine.Web;

namespace Quorvel.Game.Framework;

public static partial class DownloadManager
{
    /// <summary>One file on its way.</summary>
    private sealed class Transfer(string url, string path, int contentLength) : IDisposable
    {
        private readonly DownloadHandler _handler = new(path, contentLength);
        private WebRequest? _request;

        public string Url => url;

        public string Path => path;

        public int ContentLength => _handler.ContentLength;

        public int Offset => _handler.Offset;

        public string Hash => _handler.Hash;

        /// <summary>The batch was given up: nobody waits for this file any more.</summary>
        public bool IsAbandoned
        {
            get => _handler.IsAbandoned;
            set => _handler.IsAbandoned = value;
        }

        /// <summary>The file has arrived and waits for the disk.</summary>
        public bool IsStoring { get; private set; }

        /// <summary>Why the transfer failed; null when the file is in its place.</summary>
        public string? Error => _handler.IsError ? DownloadHandler.WRITE_ERROR
            : _request?.Error is { } error ? error
            : _request?.Status is < 200 or >= 300 ? _request.Status.ToString(CultureInfo.InvariantCulture)
            : null;

        public void Start(Action<Transfer> done)
        {
            _request = new WebRequest("GET", url) { Receiver = _handler };
            _handler.Request = _request;
            _handler.SetTimeout(TIMEOUT, _request.Abort);
            _request.Send();
            // No routine of the services: a transfer that a return to the title has given up must still let go of its file.
            Routines.Start(null, Carry(done));
        }

        public void Abort() => _request?.Abort();

        public void Dispose()
        {
            _handler.Dispose();
            _request?.Dispose();
        }

        private IEnumerator<object?> Carry(Action<Transfer> done)
        {
            yield return _request;
            if (_request?.Error is null)
            {
                IsStoring = true;
                RunDownload();
                var storing = new AsyncOperation<bool>();
                OutsideWork.Run(_handler.StoreAsync, storing.Complete);
                yield return storing;
            }

            Dispose();
            done(this);
        }
    }
}
