/*
 * Fills in the picture, name and count of the item and then opens itself, so a caller needs just
 * the one call with the item.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>Names the reward of a login bonus.</summary>
public sealed class LoginBonusGetBoard() : CommonDialog("loginbonus/ui/UI_LB_00031000_Dialog_Acquired")
{
    public void Show(Item item)
    {
        Need<ImageView>("Img_Icon").SetImageSource(ItemIcon.PictureOf(item));
        Write("TxtMessage_TargetValue", $"{item.GetName()}を{Util.NumberString(item.count)}コ獲得");
        Show();
    }
}
