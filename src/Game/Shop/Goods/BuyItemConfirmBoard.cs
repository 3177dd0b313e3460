/*
 * Confirms the purchase of a shop item: the inherited buy sends the request, and BuyResult opens
 * the result dialog only on success.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

public sealed class BuyItemConfirmBoard() : ShopBoardBase("shop/ui/UI_SP_00020000_Dialog_ItemCheck")
{
    public override void Show(ShopData item)
    {
        Describe(item);
        base.Show(item);
    }

    protected override void BuyResult(bool result)
    {
        if (result)
        {
            DialogController.CreateDialog<BuyItemResultBoard>().Show(item);
        }
    }
}
