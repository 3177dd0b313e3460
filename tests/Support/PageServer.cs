using System.Net;

namespace Quorvel.Support;

/// <summary>Serves pages and pictures from memory to this machine.</summary>
public sealed class PageServer : IDisposable
{
    private readonly HttpListener _listener = new();
    private readonly Dictionary<string, byte[]> _files;

    public PageServer(Dictionary<string, byte[]> files)
    {
        _files = files;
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

    public void Dispose() => _listener.Close();

    private async Task ServeAsync()
    {
        while (_listener.IsListening)
        {
            var context = await _listener.GetContextAsync();
            var found = _files.TryGetValue(context.Request.Url!.AbsolutePath[1..], out var file);
            context.Response.StatusCode = found ? 200 : 404;
            context.Response.Close(file ?? [], willBlock: false);
        }
    }
}
