using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>Takes over the data that is linked to an account at a social network.</summary>
public sealed class RestoreAccountSelectBoard : SettingAccountBoardBase
{
    public RestoreAccountSelectBoard() : base("menu/ui/UI_Menu_00052000_AccountCoordinate_Select")
    {
        Choose("Btn_Twitter", Social.Platform.TWITTER);
        Choose("Btn_Facebook", Social.Platform.FACEBOOK);
        Choose("Btn_Google", Social.Platform.GPGS).SetVisible(false);
    }

    private ButtonView Choose(string name, Social.Platform platform)
    {
        var button = Need<ButtonView>(name);
        button.SetOnClickListener(_ =>
        {
            typeSocial = platform;
            Close();
            Restore();
        });
        return button;
    }

    private void Restore() => Social.GetSocialId(typeSocial, found =>
    {
        account = found;
        if (found is null)
        {
            ShowAlert(GetTypeString() + " IDの取得に失敗しました。");
        }
        else
        {
            UserData.SocialSignin(ConvSocialCode(), found, static () => ShowAlert("連携しました。"));
        }
    });
}
