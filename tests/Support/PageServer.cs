using System.Net;

namespace Quorvel.Support;

/// <summary>A small web server on this machine, for pages, pictures and replies that a test makes up.</summary>
public sealed class PageServer : IDisposable
{
    private readonly HttpListener _listener = new();
    private readonly Func<HttpListenerContext, byte[]?> _answer;

    public PageServer(Dictionary<string, byte[]> files)
        : this(context => files.GetValueOrDefault(context.Request.Url!.AbsolutePath[1..]))
    {
    }

    private PageServer(Func<HttpListenerContext, byte[]?> answer)
    {
        _answer = answer;
        for (var port = 20000 + Random.Shared.Next(20000); !_listener.IsListening; port++)
        {
            Address = $"http://127.0.0.1:{port}/";
            _listener.Prefixes.Clear();
            _listener.Prefixes.Add(Address);
            try
            {
                _listener.Start();
            }
            catch (HttpListenerException)
            {
                // Somebody else has this one.
            }
        }

        _ = ServeAsync();
    }

    public string Address { get; private set; } = "";

    /// <summary>A server that answers as a test says; null is an unknown address.</summary>
    public static PageServer Answering(Func<HttpListenerContext, byte[]?> answer) => new(answer);

    public void Dispose() => _listener.Close();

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
