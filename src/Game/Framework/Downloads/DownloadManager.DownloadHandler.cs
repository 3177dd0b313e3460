using System.Security.Cryptography;
using Quorvel.Engine.Web;

namespace Quorvel.Game.Framework;

public static partial class DownloadManager
{
    /// <summary>
    /// Streams a reply into a temporary file beside the target and hashes it on the way. Only a complete reply with a
    /// good status replaces the target, once the disk has it.
    /// </summary>
    private sealed class DownloadHandler(string path, int contentLength) : WebReceiver, IDisposable
    {
        public const string WRITE_ERROR = "Unable to write data";

        private readonly IncrementalHash md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        private readonly SilenceTimer _timer = new();
        private FileStream? _file;

        public WebRequest? Request { get; set; }

        public int ContentLength { get; private set; } = contentLength;

        public int Offset { get; private set; }

        public string Hash { get; private set; } = "";

        public bool IsError { get; private set; }

        /// <summary>Nobody waits for the file any more.</summary>
        public bool IsAbandoned { get; set; }

        private string TempPath => path + ".tmp";

        public void SetTimeout(int timeout, Action onTimeout) => _timer.Set(timeout, () =>
        {
            GameLog.Info("DownloadManager: request timeout");
            onTimeout();
        });

        public override void ReceiveContentLength(int length)
        {
            _timer.Hear();
            if (ContentLength == 0)
            {
                ContentLength = length;
            }
        }

        public override bool ReceiveData(ReadOnlySpan<byte> data)
        {
            _timer.Hear();
            try
            {
                (_file ??= CreateFile()).Write(data);
                md5.AppendData(data);
                Offset += data.Length;
                return true;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                IsError = true;
                return false;
            }
        }

        public override void CompleteContent() => Hash = Convert.ToHexStringLower(md5.GetHashAndReset());

        /// <summary>Puts what has arrived in its place, on another thread, as it waits for the disk.</summary>
        public Task<bool> StoreAsync()
        {
            lock (Arrived)
            {
                Arrived.Add(this);
                return Arrived.Count > 1 ? _round : _round = _round.ContinueWith(static _ => StoreArrived(), TaskScheduler.Default);
            }
        }

        public void Dispose()
        {
            _timer.Dispose();
            _file?.Dispose();
            md5.Dispose();
        }

        private static bool StoreArrived()
        {
            DownloadHandler[] files;
            lock (Arrived)
            {
                files = [.. Arrived];
                Arrived.Clear();
            }

            // Threads of their own: the pool has few on a small machine, and the local server needs them.
            Task.WaitAll(files.Chunk(MAX_RUN_REQUEST_COUNT).Select(static some => Task.Factory.StartNew(
                () => Array.ForEach(some, static file => file.Store()),
                CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)));
            return true;
        }

        private void Store()
        {
            try
            {
                // An empty file delivers no data at all.
                _file ??= CreateFile();
                // A name can reach the disk before what it names, and a power cut between them would leave an empty file.
                _file.Flush(flushToDisk: true);
                _file.Dispose();
                if (IsAbandoned)
                {
                    // The next batch may be writing the same file by now.
                    return;
                }

                if (Request?.Status is >= 200 and < 300)
                {
                    TakePlace();
                }
                else
                {
                    File.Delete(TempPath);
                }
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                IsError = true;
            }
        }

        /// <summary>A package that is in use may be renamed and deleted under every system, but not replaced under Windows.</summary>
        private void TakePlace()
        {
            if (!File.Exists(path))
            {
                File.Move(TempPath, path);
                return;
            }

            var old = $"{path}.{Path.GetRandomFileName()}";
            File.Move(path, old);
            File.Move(TempPath, path);
            File.Delete(old);
        }

        private FileStream CreateFile()
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            return new(TempPath, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        }
    }
}
