/*
 * Ties each button of the board to a platform, which a click stores in typeSocial before onChosen
 * lets the subclass act on it.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>Lets the player choose a social network.</summary>
public abstract class AccountSelectBoardBase : SettingAccountBoardBase
{
    protected AccountSelectBoardBase() : base("menu/ui/UI_Menu_00052000_AccountCoordinate_Select")
    {
        Offer("Btn_Twitter", Social.Platform.TWITTER);
        Offer("Btn_Facebook", Social.Platform.FACEBOOK);
        Offer("Btn_Google", Social.Platform.GPGS).SetVisible(false);
    }

    protected abstract void onChosen();

    private ButtonView Offer(string name, Social.Platform platform)
    {
        var button = Need<ButtonView>(name);
        // The choice sits in the action handed to Answer, so typeSocial changes only when Answer
        // runs it.
        button.SetOnClickListener(_ => Answer(() =>
        {
            typeSocial = platform;
            onChosen();
        }));
        return button;
    }
}
