using System.Buffers;

namespace Quorvel.Engine.Web;

/// <summary>Fetches a small file into memory.</summary>
internal sealed class WebDownload : WebReceiver
{
    private const int MostBytes = 64 << 20;

    private readonly ArrayBufferWriter<byte> _body = new();

    public WebDownload(string url)
    {
        Request = new("GET", url) { Receiver = this };
        Request.Send();
    }

    public WebRequest Request { get; }

    /// <summary>Why there is nothing to show; null when all is well.</summary>
    public string? Error => Request.Error ?? (Request.Status is >= 200 and < 300 ? null : $"The server answered {Request.Status}");

    public byte[] Body => _body.WrittenSpan.ToArray();

    public override bool ReceiveData(ReadOnlySpan<byte> data)
    {
        _body.Write(data);
        return _body.WrittenCount <= MostBytes;
    }
}
