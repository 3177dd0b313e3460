using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

public partial class SceneShop
{
    public sealed class ItemListView : ListView<ShopData>
    {
        public ItemListView(SceneObject obj) : base(obj) => SetItemMargin(0, 8);

        public Action<ShopData>? onBuy { get; set; }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView as ItemView ?? new();
            var goods = GetItem(position);
            row.SetData(goods, () => onBuy?.Invoke(goods));
            return row;
        }

        private sealed class ItemView() : View("shop/ui/UI_SP_20001000_PanelAny")
        {
            public void SetData(ShopData goods, Action onBuy)
            {
                var price = goods.needItem;
                Need<TextView>("Text_Name").SetText(goods is PrebuiltDeckData ? "構築済みデッキ" : goods.Name());
                Need<ImageView>("Img_Icon").SetImageSource(goods.Picture());
                Need<TextView>("Form_Note/Text_Note").SetText(goods.desc);
                Need<View>("Form_Price").SetVisible(price is not null);
                Need<ButtonView>("UI_Btn_50001100_Buy").SetOnClickListener(_ => onBuy());
                if (price is not null)
                {
                    Need<TextView>("Form_Price/Text_Note").SetText($"{price.GetName()} : {price.count:#,0}");
                    Need<ImageView>("Img_Price").SetImageSource(ItemIcon.PictureOf(price));
                }
            }
        }
    }
}
