/*
 * Confirms the purchase of a sleeve through the inherited buy and, on success, opens a result
 * dialog whose positive button runs the stored callback.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

public sealed class BuySleeveConfirmBoard() : ShopBoardBase("shop/ui/UI_SP_00016000_Dialog_SleeveCheck")
{
    private Action? callback;

    /// <summary>What the result's positive button does.</summary>
    public void SetOnDeckCallback(Action? onClick) => callback = onClick;

    public override void Show(ShopData item)
    {
        // The picture goes into Dummy_Card here, not into Describe's default Img_Icon.
        Describe(item, "Dummy_Card");
        base.Show(item);
    }

    protected override void BuyResult(bool result)
    {
        if (result)
        {
            var board = DialogController.CreateDialog<BuySleeveResultBoard>();
            board.SetOnClickCallback(callback);
            board.Show(item);
        }
    }
}
