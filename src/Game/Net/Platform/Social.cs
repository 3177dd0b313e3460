using Quorvel.Engine.Platform;

namespace Quorvel.Game.Net;

/// <summary>Signs the player in at a social network to link or recover an account.</summary>
public static class Social
{
    /// <summary>The account's id with the one-time proof that the player owns it; none when the sign-in failed.</summary>
    public delegate void OnGetSocialId(SocialAccount? account);

    public enum Platform
    {
        GPGS = 1,
        FACEBOOK = 2,
        TWITTER = 3,
    }

    public static void GetSocialId(Platform type, OnGetSocialId callback)
    {
        if (Enum.IsDefined(type))
        {
            PlatformServices.Social.SignIn((int)type, account => callback(account));
        }
        else
        {
            GameLog.Error("GetSocialId: not supported platform " + type);
        }
    }
}
