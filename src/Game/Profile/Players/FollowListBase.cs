namespace Quorvel.Game.Profile;

/// <summary>Knows whether the list of respected players can be answered from memory.</summary>
public abstract class FollowListBase : FriendListCore
{
    protected static bool enableCache { get; set; }

    [Vocabulary]
    public static bool IsLoaded() => enableCache;

    public static void ClearCache() => enableCache = false;
}
