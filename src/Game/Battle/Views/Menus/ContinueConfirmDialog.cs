using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Views;

/// <summary>Offers to go on with a lost battle, and names the price.</summary>
public sealed class ContinueConfirmDialog : ConfirmDialog
{
    /// <summary>The row of the shop that sells a continue.</summary>
    public const int SHOP_ID = ItemIds.ID_CONTINUE;

    public ContinueConfirmDialog() => SetNegativeButton(null, null);

    public static Item Price => ShopData.Get(SHOP_ID)?.needItem ?? throw new InvalidOperationException("The shop sells no continue.");

    public override void Show() => UserData.Load(() =>
    {
        var (price, name) = (Price, Price.GetName());
        var owned = UserItemData.HasItem(price)?.count ?? 0;
        SetMessage($"{price.count}{name}を消費して\nコンティニューしますか？\n\n所持{name}:{Util.NumberString(owned)}コ");
        base.Show();
        PointerDispatcher.AwaitPause();
    });
}
