using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Shop;

/// <summary>What is said when the player cannot pay.</summary>
internal static class Prices
{
    /// <summary>Claims the server's refusal for want of gold, crystals or items.</summary>
    public static bool ShowShortage(JSONObject error) =>
        ApiRequest.ShowExpectedError(error, null, ErrorCode.NOT_ENOUGH_GOLD, ErrorCode.NOT_ENOUGH_CRYSTAL, ErrorCode.NOT_ENOUGH_ITEM);

    public static string ShortageOf(Item price) =>
        (price.IsCrystal() ? "クリスタル" : price.IsGold() ? "ゴールド" : "アイテム") + "が足りません。";
}
