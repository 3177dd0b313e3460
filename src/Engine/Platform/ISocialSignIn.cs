namespace Quorvel.Engine.Platform;

/// <summary>What a social network answers after the player signed in there: the public account id and a one-time proof.</summary>
public sealed record SocialAccount(string Id, string Proof);

/// <summary>Signs the player in at a social network.</summary>
public interface ISocialSignIn
{
    /// <summary>Lets the player sign in and calls back with the account, or null when nothing came of it.</summary>
    void SignIn(int platform, Action<SocialAccount?> done);
}
