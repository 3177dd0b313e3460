using Quorvel.Game.Framework;
using Quorvel.Server.Api;
using Quorvel.Server.Items;

namespace Quorvel.Server.Shop;

/// <summary>Crystals bought in the phone's store. The store's word counts only with its signature.</summary>
public static class PurchaseCalls
{
    // Yen a month for each age band; adults have no limit.
    private static readonly int[] MonthlyLimits = [int.MaxValue, 5_000, 10_000];

    /// <summary>Opens a purchase; its name travels through the store and comes back in the receipt.</summary>
    [Get("purchase_begin")]
    public static object Begin(PlayerCall call)
    {
        var pack = call.Master.Shop.CrystalPacks.GetValueOrDefault(call.Arguments.Int("purchase_id"));
        var band = call.Arguments.Int("period");
        Refusal.If(pack is null || band < 0 || band >= MonthlyLimits.Length, ApiError.Invalid);

        var credited = call.Player.Purchases.Where(purchase => purchase.Order is not null).ToList();
        var spent = credited
            .Where(purchase => Month(purchase.Time) == Month(call.Now))
            .Sum(purchase => (long)purchase.Yen);
        Refusal.If(spent + pack.Yen > MonthlyLimits[band], ApiError.PurchaseLimit);
        Refusal.If(pack.Limit > 0 && credited.Count(purchase => purchase.Pack == pack.Id) >= pack.Limit, ApiError.PurchaseLimit);

        var purchase = new Purchase { Transaction = Guid.NewGuid().ToString("N"), Pack = pack.Id, Yen = pack.Yen };
        call.Player.Purchases.Add(purchase);
        return new { transaction = purchase.Transaction };
    }

    [Post("purchase_receipt")]
    public static void Credit(PlayerCall call)
    {
        var receipt = Receipt.Read(call.Arguments.Text("receipt"), call.Arguments.Text("signature"), call.World.StoreKey);
        Refusal.If(receipt is null || receipt.Order != call.Arguments.Text("transaction_id"), ApiError.Invalid);
        Refusal.If(call.Player.Purchases.Exists(purchase => purchase.Order == receipt.Order), ApiError.PurchaseCredited);

        var purchase = call.Player.Purchases.Find(purchase => purchase.Transaction == receipt.Payload && purchase.Order is null);
        var pack = purchase is null ? null : call.Master.Shop.CrystalPacks.GetValueOrDefault(purchase.Pack);
        Refusal.If(purchase is null || pack?.Product != receipt.Product, ApiError.Invalid);

        purchase.Order = receipt.Order;
        purchase.Time = call.Now;
        call.Player.PaidCrystals += pack.Crystals;
        if (pack.Extra.Id != 0)
        {
            call.Grant(pack.Extra, new Source("クリスタル購入特典"));
        }
    }

    private static (int Year, int Month) Month(long time) =>
        UnixTime.FromUnixTime(time) is var date ? (date.Year, date.Month) : default;
}
