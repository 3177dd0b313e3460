/*
 * Buffers a reply for HttpRequest, restarting the silence timer whenever a length or data arrives,
 * so the timeout limits pauses and not the whole transfer.
 */
using System.Text;
using Quorvel.Engine.Web;

namespace Quorvel.Game.Framework;

public sealed partial class HttpRequest
{
    /// <summary>Collects a reply in memory and ends the request when the server falls silent.</summary>
    private sealed class DownloadHandler : WebReceiver, IDisposable
    {
        private readonly MemoryStream stream = new();
        private readonly SilenceTimer _timer = new();

        public void SetTimeout(int timeout, Action? onTimeout) => _timer.Set(timeout, () =>
        {
            GameLog.Error("HttpRequest: request timeout");
            onTimeout?.Invoke();
        });

        public override void ReceiveContentLength(int length)
        {
            _timer.Hear();
            // Never shrinks the buffer, as MemoryStream throws when its capacity falls below its
            // length.
            stream.Capacity = Math.Max(stream.Capacity, length);
        }

        public override bool ReceiveData(ReadOnlySpan<byte> data)
        {
            _timer.Hear();
            stream.Write(data);
            return true;
        }

        public byte[] GetData() => stream.ToArray();

        /// <summary>
        /// The buffer may be longer than the reply, so only the written bytes are decoded. Call it
        /// before Dispose, after which Length throws.
        /// </summary>
        public string GetText() => Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);

        public void Dispose()
        {
            _timer.Dispose();
            stream.Dispose();
        }
    }
}
