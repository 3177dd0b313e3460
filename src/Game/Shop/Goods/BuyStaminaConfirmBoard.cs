/*
 * Offers a full stamina refill at the price in the shop's row and plays the healing effect on
 * success. The parameterless Show does its own setup and does not set item, so buy sends the fixed
 * item id and bypasses IfAffordable, which reads item. Report then runs BuyResult first and the
 * completion listener second.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>Sells a refill of stamina, which is used at once.</summary>
public sealed class BuyStaminaConfirmBoard() : ShopBoardBase("shop/ui/UI_SP_00014000_Dialog_StaminaCheck")
{
    public const string Title = "スタミナ回復";

    public void SetBuyCompleteListener(BuyItem? listener) => SetOnCompleteCallback(listener);

    public override void Show()
    {
        var price = ShopData.Get(ItemIds.ID_HEALSTAMINA)?.needItem ?? throw new InvalidOperationException("The shop sells no stamina.");
        SetMessage($"{Util.NumberString(price.count)}{price.GetName()}でスタミナを全回復しますか？");
        Write("TxtMessage_TargetValue", $"{UserData.GetStamina()}（現在値）　→　{UserData.GetStaminaMax()}（回復値）");
        SetOnPositiveClickListener(() =>
        {
            // With a price of 50, 50 crystals are enough and 49 bring up the alert.
            if (UserData.GetCrystal() < price.count)
            {
                DialogController.ShowAlert(Title, Prices.ShortageOf(price));
            }
            else
            {
                buy();
            }
        });
        base.Show();
    }

    protected override void buy() => ApiRequest.BuyUseItem(ItemIds.ID_HEALSTAMINA, () => Report(true));

    protected override void BuyResult(bool result)
    {
        if (result)
        {
            HealStaminaEffect.Play();
        }
    }
}
