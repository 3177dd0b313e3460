using Quorvel.Engine.Platform;
using static SDL.SDL3;

namespace Quorvel.Desktop.Platform;

/// <summary>Hands pages and mail to the desktop, never through a shell.</summary>
internal sealed class DesktopBrowser : IBrowser
{
    public bool Open(Uri address) => IsHarmless(address) && SDL_OpenURL(address.AbsoluteUri);

    /// <summary>Any other kind of address could start a program.</summary>
    public static bool IsHarmless(Uri address) =>
        address.IsAbsoluteUri && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps
            || address.Scheme == Uri.UriSchemeMailto);
}
