using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Tells how many of the player's crystals were paid for, and how many were given.</summary>
public sealed class SettingPurchaseHistoryBoard : SettingAccountBoardBase
{
    public SettingPurchaseHistoryBoard() : base("menu/ui/UI_Menu_00024000_BreakDown")
    {
    }

    public override void Show() => UserData.Load(() =>
    {
        ReplaceText("TxtMessage_TargetValue", Util.NumberString(UserData.GetPayCrystal()), Util.NumberString(UserData.GetFreeCrystal()));
        base.Show();
    });
}
