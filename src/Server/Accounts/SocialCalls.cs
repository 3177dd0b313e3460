using Quorvel.Server.Api;

namespace Quorvel.Server.Accounts;

/// <summary>Links between players and social accounts, with which a player moves to another device.</summary>
public static class SocialCalls
{
    [Get("social_get")]
    public static object List(PlayerCall call) =>
        call.Records.SocialLinks.Of(call.Player.Id).Select(link => new { social_id = link.Platform, account = link.Account });

    /// <summary>False when the account opens another player already; only force takes it away from there.</summary>
    [Post("social_connect")]
    public static object Connect(PlayerCall call)
    {
        var (platform, account) = Proven(call);
        var linked = call.Records.SocialLinks.Find(platform, account);
        if (linked is not null && linked.Player != call.Player.Id && !call.Arguments.Flag("force"))
        {
            return false;
        }
        call.Records.SocialLinks.Set(new SocialLink(platform, account, call.Player.Id));
        call.World.Proofs.Spend(call.Arguments.Text("proof"));
        return true;
    }

    [Post("social_unconnect")]
    public static void Disconnect(PlayerCall call) =>
        call.Records.SocialLinks.Remove(call.Arguments.Int("social_id"), call.Player.Id);

    /// <summary>From now on the device opens the player that the account is linked with.</summary>
    [Post("social_signin")]
    public static void SignIn(Call call)
    {
        var device = SignInCalls.ReadDevice(call);
        var (platform, account) = Proven(call);
        var link = call.Records.SocialLinks.Find(platform, account) ?? throw new Refusal(ApiError.SocialAccountUnknown);
        call.Records.Accounts.SetPlayer(call.Records.Accounts.FindOrAdd(device).Id, link.Player);
        call.World.Proofs.Spend(call.Arguments.Text("proof"));
    }

    private static (int Platform, string Account) Proven(Call call)
    {
        var (platform, account) = (call.Arguments.Int("social_id"), call.Arguments.Text("account"));
        Refusal.If(!call.World.Proofs.IsValid(call.Arguments.Text("proof"), platform, account), ApiError.Invalid);
        return (platform, account);
    }
}
