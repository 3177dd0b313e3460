using System.Net;

namespace Quorvel.Support;

/// <summary>A small web server on this machine, for pages, pictures and replies that a test makes up.</summary>
public sealed class PageServer : IDisposable
{
    private readonly HttpListener _listener;
    private readonly Func<HttpListenerContext, byte[]?> _answer;

    public PageServer(Dictionary<string, byte[]> files)
        : this(context => files.GetValueOrDefault(context.Request.Url!.AbsolutePath[1..]))
    {
    }

    private PageServer(Func<HttpListenerContext, byte[]?> answer)
    {
        _answer = answer;
        do
        {
            Address = $"http://127.0.0.1:{Random.Shared.Next(20000, 40000)}/";
            _listener = new() { Prefixes = { Address } };
        }
        while (!TryStart());

        _ = ServeAsync();
    }

    public string Address { get; private set; } = "";

    /// <summary>A server that answers as a test says; null is an unknown address.</summary>
    public static PageServer Answering(Func<HttpListenerContext, byte[]?> answer) => new(answer);

    public void Dispose() => _listener.Close();

    /// <summary>False when somebody else has the port. A listener that could not start is closed for good.</summary>
    private bool TryStart()
    {
        try
        {
            _listener.Start();
            return true;
        }
        catch (HttpListenerException)
        {
            return false;
        }
    }

    private async Task ServeAsync()
    {
        while (_listener.IsListening)
        {
            var context = await _listener.GetContextAsync();
            var answer = _answer(context);
            context.Response.StatusCode = answer is null ? 404 : context.Response.StatusCode;
            context.Response.Close(answer ?? [], willBlock: false);
        }
    }
}
