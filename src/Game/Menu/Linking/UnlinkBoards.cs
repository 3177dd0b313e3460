/*
 * Takes the player through removing a link: a first confirmation, the shared access board in
 * unlinking mode, two checks of the contents, and the result. SettingAccountCoordinateBoard opens
 * the first board when the server already knows a social id. The link is removed only on the
 * second check, so leaving earlier changes nothing.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

// The way to remove a link, in the order in which the player meets its boards.

public sealed class SettingAccountCancelSelectedConfirmBoard : SettingAccountBoardBase
{
    public SettingAccountCancelSelectedConfirmBoard() : base("menu/ui/UI_Menu_00057000_AccountCoordinate_CancelSelectedCheck") =>
        SetOnPositiveClickListener(() =>
        {
            // Created without being shown, because the board starts in linking mode and has to be
            // switched before the player sees it. The platform and the account are handed on by
            // Show.
            var access = DialogController.CreateDialog<SettingAccountAccessBoard>();
            access.SetMode(regist);
            access.Show(typeSocial, account);
        });

    /// <summary>Where it leads: true to a link, false to its end.</summary>
    public bool regist { get; private set; }

    [Vocabulary]
    public void SetMode(bool mode) => regist = mode;
}

public sealed class SettingAccountCancelContentsConfirmBoard : SettingAccountDataBoardBase
{
    public SettingAccountCancelContentsConfirmBoard() : base("menu/ui/UI_Menu_00058000_AccountCoordinate_CancelContentsCheck") =>
        SetOnPositiveClickListener(GoOnTo<SettingAccountCancelContentsReConfirmBoard>);
}

public sealed class SettingAccountCancelContentsReConfirmBoard : SettingAccountDataBoardBase
{
    /// <summary>
    /// The result board opens from the callback of the sign-out, not directly on the tap.
    /// </summary>
    public SettingAccountCancelContentsReConfirmBoard() : base("menu/ui/UI_Menu_00059000_AccountCoordinate_CancelContentsReCheck") =>
        SetOnPositiveClickListener(() => UserData.SocialSignout(ConvSocialCode(), GoOnTo<SettingAccountCancelContentsResultBoard>));
}

public sealed class SettingAccountCancelContentsResultBoard()
    : SettingAccountBoardBase("menu/ui/UI_Menu_00060000_AccountCoordinate_CancelContentsChecked");
