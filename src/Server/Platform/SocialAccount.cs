namespace Quorvel.Server.Platform;

/// <summary>Somebody's account at a social network. Its id is public; a secret proves that its owner has signed in.</summary>
public sealed record SocialAccount(int Platform, string Id)
{
    public static readonly TimeSpan ProofLifetime = TimeSpan.FromMinutes(10);
}
