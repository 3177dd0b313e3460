/*
 * Supplies the rows of the crystal shop's list. Each row binds one pack, showing either the buy
 * button or the sold-out mark, and a picture that grows with the amount.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

public partial class BuyCrystalBoard
{
    public sealed class CrystalListView(SceneObject obj) : OfferListView<PurchaseData>(obj, gap: 6)
    {
        protected override OfferRow CreateRow() => new ItemView();

        private sealed class ItemView() : OfferRow("shop/ui/UI_SP_20002000_PanelCrystal")
        {
            // The heap in the picture grows at these amounts.
            private static readonly int[] Heaps = [500, 2000, 5000, 10000];

            public override void SetData(PurchaseData pack, Action onBuy)
            {
                // The profile tells whether a pack was bought, not how often.
                var isSoldOut = pack.limit == 1 && UserData.IsPurchased(pack.id);
                // A pack without a name of its own gets the general word for crystals.
                Write("Text_Name", pack.name.Length > 0 ? pack.name : "クリスタル");
                Write("Text_Price", $"￥{Util.NumberString(pack.price)}");
                Need<View>("Btn_Done").SetVisible(isSoldOut);
                var btnBuy = Need<ButtonView>("Btn_Buy");
                btnBuy.SetVisible(!isSoldOut);
                btnBuy.SetOnClickListener(_ => onBuy());
                foreach (var (index, least) in Heaps.Index())
                {
                    // The thresholds are inclusive and add up: 5000 crystals show More1 to More3
                    // and hide More4, while 499 show none.
                    Need<View>($"More{index + 1}").SetVisible(pack.amount >= least);
                }
            }
        }
    }
}
