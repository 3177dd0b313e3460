using Quorvel.Tools.Pack;

namespace Quorvel.Support;

/// <summary>Tests see the content as it is now, not as someone packed it last.</summary>
public static class PresentContent
{
    private static readonly Lazy<int> Built = new(() => Packer.OfSourceTree().Run());

    /// <summary>Packs what changed, once in a test run.</summary>
    public static void Pack() => _ = Built.Value;
}
