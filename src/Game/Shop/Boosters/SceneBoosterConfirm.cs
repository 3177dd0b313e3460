/*
 * Takes a booster and an option index from the intent, shows the price and the player's stock, and
 * buys on a press. The purchase runs from the item check through Load to BuyBooster, whose success
 * leads to OpenPacks and the result screen, and whose error goes to Prices.ShowRefusal. MakeIntent
 * writes the keys that onCreate reads, so callers should build the intent with it.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>Shows what one option of a booster costs, buys it, and leads on to the opening.</summary>
public sealed class SceneBoosterConfirm : BoosterSceneBase
{
    public const string Scene = "scene/BoosterConfirm";

    private const string BoosterKey = "booster";
    private const string OptionKey = "qtyIdx";

    private BoosterData booster = null!;
    private BoosterData.Quantity _option = null!;

    public static Intent MakeIntent(BoosterData booster, int qtyIdx) => new Intent().Set(BoosterKey, booster).Set(OptionKey, qtyIdx);

    protected override void onCreate()
    {
        base.onCreate();
        booster = GetIntent().Get<BoosterData?>(BoosterKey, null) ?? throw new InvalidOperationException($"{Scene} needs a booster.");
        // A missing index means the first option; one outside the booster's options throws.
        _option = booster.quantity[GetIntent().Get(OptionKey, 0)];
        Need<ButtonView>("UI_Btn_40003200_GoGacha").SetOnClickListener(_ => ShowBoosterPanel());
        ShowPack("Pack", 1);
        ShowPack("LeftPack", 1);
        ShowPack("RightPack", 2);
        Need<View>("More").SetVisible(_option.quantity > 1);
        Need<ImageView>("Cost/Img_Icon").SetImageSource(ItemIcon.PictureOf(_option.needItem));
        Write("Cost/Text_Count", $"×{Util.NumberString(_option.needItem.count)}");
        PointerDispatcher.AwaitPause();

        // The numbers are padded with zeros to match the picture names: pack 12 with wrapper 2
        // gives "Bst_Pack_00000012_0002".
        void ShowPack(string name, int wrapper) =>
            Need<ImageView>(name).SetImageSource($"booster/Textures/Bst_Pack_{booster.pack:D8}_{wrapper:D4}");
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle(MakeTitle());
        SetCurrentTabButton(HomeUI.TAB_BOOSTER);
        Write("Text_Title", MakeTitle());
        ShowDescription();
    }

    /// <summary>
    /// The text contains the stock of the needed item, which a purchase of crystals can change
    /// while the screen is open.
    /// </summary>
    protected override void onCrystalsBought() => ShowDescription();

    private string MakeTitle() => BoosterListRowBase.NameOf(_option);

    private string MakeDescription() =>
        $"{booster.name}\n\n  {MakeTitle()}\n    必要アイテム : {_option.needItem}\n    所持数:{Util.NumberString(UserItemData.Get(_option.needItem.GetId()).count)}";

    private void ShowDescription() => Write("Text", MakeDescription());

    private void ShowBoosterPanel()
    {
        // Ends here with an alert when the price is not held, so no purchase call is sent.
        if (UserItemData.HasItem(_option.needItem) is null)
        {
            DialogController.ShowAlert("ガチャ", "必要なアイテムが足りません。");
            return;
        }

        UserItemData.Load(() => ApiRequest.BuyBooster(booster.id, _option.quantity, _option.needItem, OpenPacks, error => Prices.ShowRefusal(error, Finish)));
    }

    private void OpenPacks(List<BuyCard> cards, List<Item> bonus)
    {
        // The flag is only ever raised here: several packs paid with crystals set it, and a later
        // single pack leaves it set.
        SceneHome.buy10NumBooster |= _option.quantity > 1 && _option.needItem.IsCrystal();
        RefreshPlayerStatus();
        StartScene(SceneBoosterResult.Scene, SceneBoosterResult.MakeIntent(cards, bonus, booster.pack, booster.emblem), 0);
    }
}
