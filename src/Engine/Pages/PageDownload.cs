using System.Buffers;
using Quorvel.Engine.Web;

namespace Quorvel.Engine.Pages;

/// <summary>Fetches a page or a picture of it into memory.</summary>
internal sealed class PageDownload : WebReceiver
{
    private const int MostBytes = 16 << 20;

    private readonly ArrayBufferWriter<byte> _body = new();

    public PageDownload(string url)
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
