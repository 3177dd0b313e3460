using Quorvel.Engine.Platform;

namespace Quorvel.Game.Tests.Framework;

/// <summary>Notes the addresses that the game opens.</summary>
internal sealed class Browser : IBrowser
{
    public List<string> Opened { get; } = [];

    public bool Open(Uri address)
    {
        Opened.Add(address.AbsoluteUri);
        return true;
    }
}
