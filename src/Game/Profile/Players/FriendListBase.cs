namespace Quorvel.Game.Profile;

/// <summary>Knows whether the lists of friends can be answered from memory.</summary>
public abstract class FriendListBase : FriendListCore
{
    protected static bool enableCache { get; set; }

    [Vocabulary]
    public static bool IsLoaded() => enableCache;

    public static void ClearCache() => enableCache = false;
}
