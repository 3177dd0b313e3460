using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Shop;

/// <summary>What is said when the player cannot buy.</summary>
internal static class Prices
{
    /// <summary>
    /// Claims the server's refusal for want of gold, crystals or items, for want of room for what is bought, or because its
    /// sale has ended.
    /// </summary>
    public static bool ShowRefusal(JSONObject error, Action? onEnded) =>
        ApiRequest.ShowExpectedError(error, onEnded, ErrorCode.OUT_OF_TERM) || ApiRequest.ShowExpectedError(
            error, null, ErrorCode.NOT_ENOUGH_GOLD, ErrorCode.NOT_ENOUGH_CRYSTAL, ErrorCode.NOT_ENOUGH_ITEM, ErrorCode.ITEM_FULL);

    public static string ShortageOf(Item price) =>
        (price.IsCrystal() ? "クリスタル" : price.IsGold() ? "ゴールド" : "アイテム") + "が足りません。";
}
