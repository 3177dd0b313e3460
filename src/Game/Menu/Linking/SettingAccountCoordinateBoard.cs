using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Explains the link to a social account, and begins the way to make one or, when there is one, to remove it.</summary>
public sealed class SettingAccountCoordinateBoard : CommonDialog
{
    public SettingAccountCoordinateBoard() : base("menu/ui/UI_Menu_00051000_AccountCoordinate_Announcement") =>
        SetOnPositiveClickListener(static () => UserData.GetSocialID(Begin));

    private static void Begin(int type, string? id)
    {
        if (string.IsNullOrEmpty(id))
        {
            DialogController.ShowDialog<SettingAccountSelectBoard>();
            return;
        }

        var platform = (Social.Platform)type;
        DialogController.CreateDialog<SettingAccountCancelSelectedConfirmBoard>()
            .Show(Enum.IsDefined(platform) ? platform : Social.Platform.GPGS, null);
    }
}
