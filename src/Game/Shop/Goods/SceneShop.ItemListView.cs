/*
 * Draws the rows of the shop's list. CreateRow picks a layout once per row, and SetData fills it
 * again for each offer that a reused row takes on.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

public partial class SceneShop
{
    public sealed class ItemListView(SceneObject obj) : OfferListView<ShopData>(obj, gap: 8)
    {
        /// <summary>
        /// The first offer decides the layout for the whole list, so decks and other goods must not
        /// be mixed in it.
        /// </summary>
        protected override OfferRow CreateRow() =>
            new ItemView(GetItem(0) is PrebuiltDeckData ? "shop/ui/PanelDeck" : "shop/ui/UI_SP_20001000_PanelAny");

        private sealed class ItemView(string layout) : OfferRow(layout)
        {
            public override void SetData(ShopData goods, Action onBuy)
            {
                var price = goods.needItem;
                Write("Text_Name", goods is PrebuiltDeckData ? "構築済みデッキ" : goods.Name());
                // The lookup tolerates a layout without this view, and goods that are not decks
                // blank the text.
                FindView<TextView>("Text_DeckName")?.SetText((goods as PrebuiltDeckData)?.name ?? "");
                Need<ImageView>("Img_Icon").SetImageSource(goods.Picture());
                Write("Form_Note/Text_Note", goods.desc);
                // Set both ways, for a reused row may have been hidden by an offer without a
                // price.
                Need<View>("Form_Price").SetVisible(price is not null);
                Need<ButtonView>("UI_Btn_50001100_Buy").SetOnClickListener(_ => onBuy());
                if (price is not null)
                {
                    Write("Form_Price/Text_Note", $"{price.GetName()} : {Util.NumberString(price.count)}");
                    Need<ImageView>("Img_Price").SetImageSource(ItemIcon.PictureOf(price));
                }
            }
        }
    }
}
