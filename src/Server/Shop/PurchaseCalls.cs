using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Items;
using Quorvel.Server.Master;

namespace Quorvel.Server.Shop;

/// <summary>Crystals bought in the phone's store. The store's word counts only with its signature.</summary>
public static class PurchaseCalls
{
    // Yen a month for each age band; adults have no limit.
    private static readonly int[] MonthlyLimits = [int.MaxValue, 5_000, 10_000];

    /// <summary>
    /// Opens a purchase; its name travels through the store and comes back in the receipt. Nothing is stored until the store
    /// charges, since most of those who ask for the price go away again.
    /// </summary>
    [Get(ApiPath.PurchaseBegin)]
    public static object Begin(PlayerCall call)
    {
        var pack = call.Master.Shop.CrystalPacks.GetValueOrDefault(call.Arguments.Int("purchase_id"));
        var band = call.Arguments.Int("period");
        Refusal.If(pack is null || band < 0 || band >= MonthlyLimits.Length, ApiError.Invalid);

        CheckLimits(call, pack, band);
        return new { transaction = call.World.OpenPurchases.Issue(new(call.Player.Id, pack, band)) };
    }

    /// <summary>The store is about to take the money. Several purchases may have been opened, each within the limits alone.</summary>
    public static void Charge(IPlayerScope scope, string transaction, ExpiringTokens<OpenPurchase> open)
    {
        if (scope.Player.Purchases.Exists(purchase => purchase.Transaction == transaction))
        {
            return;
        }

        var purchase = open.Find(transaction);
        Refusal.If(purchase?.Player != scope.Player.Id, ApiError.PurchaseOver);
        CheckLimits(scope, purchase.Pack, purchase.Band);
        scope.Player.Purchases.Add(new()
        {
            Transaction = transaction,
            Pack = purchase.Pack.Id,
            Yen = purchase.Pack.Yen,
            IsCharged = true,
            Time = scope.Now,
        });
    }

    [Post(ApiPath.PurchaseReceipt)]
    public static void Credit(PlayerCall call)
    {
        var receipt = Receipt.Read(call.Arguments.Text("receipt"), call.Arguments.Text("signature"), call.World.StoreKey);
        Refusal.If(receipt is null || receipt.Order != call.Arguments.Text("transaction_id"), ApiError.Invalid);
        Refusal.If(call.Player.Purchases.Exists(purchase => purchase.Order == receipt.Order), ApiError.PurchaseCredited);

        var purchase = call.Player.Purchases.Find(purchase => purchase.Transaction == receipt.Payload && purchase.Order is null);
        var pack = purchase is null ? null : call.Master.Shop.CrystalPacks.GetValueOrDefault(purchase.Pack);
        Refusal.If(purchase is null || pack?.Product != receipt.Product, ApiError.Invalid);

        purchase.Order = receipt.Order;
        call.Player.PaidCrystals = call.Player.PaidCrystals.Plus(pack.Crystals);
        if (pack.Extra.Id != 0)
        {
            call.Grant(pack.Extra, new Source("クリスタル購入特典"));
        }
    }

    private static void CheckLimits(IPlayerScope scope, CrystalPack pack, int band)
    {
        var paid = scope.Player.Purchases.FindAll(purchase => purchase.IsCharged || purchase.Order is not null);
        var spent = paid.Where(purchase => Month(purchase.Time) == Month(scope.Now)).Sum(purchase => (long)purchase.Yen);
        Refusal.If(spent + pack.Yen > MonthlyLimits[band], ApiError.PurchaseLimit);
        Refusal.If((long)scope.Player.PaidCrystals + pack.Crystals > Totals.Most, ApiError.ItemsFull);
        Refusal.If(pack.Limit > 0 && paid.Count(purchase => purchase.Pack == pack.Id) >= pack.Limit, ApiError.PackLimit);
    }

    private static (int Year, int Month) Month(long time) =>
        UnixTime.FromUnixTime(time) is var date ? (date.Year, date.Month) : default;
}
