using System.Net;

namespace Quorvel.Engine.Web;

/// <summary>The system's proxy, for everything but addresses on this machine: those it would look for on its own.</summary>
internal sealed class OutwardProxy(IWebProxy system) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => system.Credentials;
        set => system.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => destination.IsLoopback ? null : system.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
}
