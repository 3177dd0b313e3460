using Quorvel.Server.Api;
using Quorvel.Server.Platform;

namespace Quorvel.Server.Accounts;

/// <summary>Links between players and social accounts, with which a player moves to another device.</summary>
public static class SocialCalls
{
    [Get(ApiPath.SocialGet)]
    public static object List(PlayerCall call) =>
        call.Records.SocialLinks.Of(call.Player.Id).Select(link => new { social_id = link.Platform, account = link.Account });

    /// <summary>False when the account opens another player already; only force takes it away from there.</summary>
    [Post(ApiPath.SocialConnect)]
    public static object Connect(PlayerCall call)
    {
        var account = Proven(call);
        var linked = call.Records.SocialLinks.Find(account.Platform, account.Id);
        if (linked is not null && linked.Player != call.Player.Id && !call.Arguments.Flag("force"))
        {
            return false;
        }

        call.Records.SocialLinks.Set(new SocialLink(account.Platform, account.Id, call.Player.Id));
        call.World.Proofs.Redeem(call.Arguments.Text("proof"));
        return true;
    }

    [Post(ApiPath.SocialUnconnect)]
    public static void Disconnect(PlayerCall call) =>
        call.Records.SocialLinks.Remove(call.Arguments.Int("social_id"), call.Player.Id);

    /// <summary>From now on the device opens the player that the account is linked with.</summary>
    [Post(ApiPath.SocialSignin)]
    public static void SignIn(Call call)
    {
        var device = call.Records.Accounts.FindOrAdd(SignInCalls.ReadDevice(call));
        var link = call.Records.SocialLinks.Find(call.Arguments.Int("social_id"), call.Arguments.Text("account"));
        // A game that asks again because the reply was lost has used up its proof.
        if (device.Player is not null && device.Player == link?.Player)
        {
            return;
        }

        Proven(call);
        Refusal.If(link is null, ApiError.SocialAccountUnknown);
        call.Records.Accounts.SetPlayer(device.Id, link.Player);
        call.World.Proofs.Redeem(call.Arguments.Text("proof"));
    }

    private static SocialAccount Proven(Call call)
    {
        var account = new SocialAccount(call.Arguments.Int("social_id"), call.Arguments.Text("account"));
        Refusal.If(call.World.Proofs.Find(call.Arguments.Text("proof")) != account, ApiError.Invalid);
        return account;
    }
}
