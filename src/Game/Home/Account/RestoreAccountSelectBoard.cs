using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>Takes over the data that is linked to an account at a social network.</summary>
public sealed class RestoreAccountSelectBoard : AccountSelectBoardBase
{
    protected override void onChosen() =>
        SignIn(found => UserData.SocialSignin(ConvSocialCode(), found, static () => ShowAlert("連携しました。")));
}
