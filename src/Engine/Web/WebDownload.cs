using System.Buffers;

namespace Quorvel.Engine.Web;

/// <summary>Fetches a small file into memory. A server that falls silent ends it as failed.</summary>
internal sealed class WebDownload : WebReceiver
{
    private const int MostBytes = 64 << 20;
    private const double LongestSilence = 10;

    private readonly ArrayBufferWriter<byte> _body = new();
    private double _heardAt = Clock.GameTime;

    public WebDownload(string url)
    {
        Request = new("GET", url) { Receiver = this };
        Request.Send();
        Routines.Start(null, EndSilence());
    }

    public WebRequest Request { get; }

    /// <summary>Why there is nothing to show; null when all is well.</summary>
    public string? Error => Request.Error ?? (Request.Status is >= 200 and < 300 ? null : $"The server answered {Request.Status}");

    public byte[] Body => _body.WrittenSpan.ToArray();

    public override bool ReceiveData(ReadOnlySpan<byte> data)
    {
        Volatile.Write(ref _heardAt, Clock.GameTime);
        _body.Write(data);
        return _body.WrittenCount <= MostBytes;
    }

    private IEnumerator<object?> EndSilence()
    {
        while (!Request.IsDone)
        {
            if (Clock.GameTime > Volatile.Read(ref _heardAt) + LongestSilence)
            {
                Request.Abort();
            }

            yield return null;
        }
    }
}
