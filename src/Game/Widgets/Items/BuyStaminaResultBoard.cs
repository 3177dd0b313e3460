using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Tells how much stamina there is after a refill.</summary>
public sealed class BuyStaminaResultBoard() : CommonDialog("shop/ui/UI_SP_00015000_Dialog_StaminaChecked")
{
    public override void Show()
    {
        Write("TxtMessage_TargetValue", $"スタミナ：{UserData.GetStamina()}");
        base.Show();
    }
}
