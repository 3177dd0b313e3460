namespace Quorvel.Engine.Web;

/// <summary>Takes the body of a reply as it arrives.</summary>
public abstract class WebReceiver
{
    /// <summary>The server has announced the body's length.</summary>
    public virtual void ReceiveContentLength(int length)
    {
    }

    /// <summary>Some bytes have arrived; false ends the request as failed.</summary>
    public abstract bool ReceiveData(ReadOnlySpan<byte> data);

    /// <summary>The whole body has arrived.</summary>
    public virtual void CompleteContent()
    {
    }
}
