using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>How the rows of the shop are named and pictured.</summary>
internal static class Goods
{
    public static string Name(this ShopData goods) => goods is PrebuiltDeckData ? goods.desc : goods.GetItemData().name;

    /// <summary>Sleeves and skins are bought for their looks, so they show themselves in place of the icon of their kind.</summary>
    public static string Picture(this ShopData goods) => goods switch
    {
        PrebuiltDeckData deck => "icon/" + deck.icon,
        _ when SleeveData.Contains(goods.id) => "card/sleeve/sleeve_" + goods.id,
        _ when SkinData.Get(goods.id)?.image is { } set => $"skin/{set}/{set}_{SkinData.EMOTION_NORMAL:00}",
        _ => ItemIcon.PictureOf(new(goods.id, 1)),
    };
}
