/*
 * Serves as the shop's entry menu: a button's position becomes a ShopCategory, and onAreaItemClick
 * acts on it. Crystals and stamina open their dialogs here, while the other categories start
 * SceneShop with the category in its intent.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>The shop tab. Crystals and stamina are bought right here; the other goods have lists.</summary>
public sealed class SceneShopEntry : HomeSceneBase
{
    protected override void onCreate()
    {
        base.onCreate();
        Need<ButtonMenu>("Content").SetOnItemClickListener(position => onAreaItemClick((ShopCategory)position));
    }

    protected override void onResume()
    {
        base.onResume();
        LetBackButtonLeadHome();
        SetTitle("ショップ");
        SetCurrentTabButton(HomeUI.TAB_SHOP);
    }

    private void onAreaItemClick(ShopCategory category)
    {
        switch (category)
        {
            case ShopCategory.Crystals:
                BuyCrystalBoard.Open(null);
                break;
            // This guarded case must stand before the plain one: 50 of 50 stamina gets the alert,
            // 49 goes on to the purchase.
            case ShopCategory.Stamina when UserData.GetStamina() >= UserData.GetStaminaMax():
                DialogController.ShowAlert(BuyStaminaConfirmBoard.Title, "スタミナは最大まで回復しています。").SetPositiveText("閉じる");
                break;
            case ShopCategory.Stamina:
                DialogController.ShowDialog<BuyStaminaConfirmBoard>().SetBuyCompleteListener(_ => RefreshPlayerStatus());
                break;
            default:
                StartScene(SceneShop.Scene, SceneShop.MakeIntent(category), 0);
                break;
        }
    }
}
