using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>
/// Buys crystals: the game's server opens the purchase, the store takes the money, the server checks the receipt and books the
/// crystals, and the store consumes the purchase. Wherever that breaks off, the next start goes on.
/// </summary>
public static partial class IAP
{
    private static OnComplete? callback;

    /// <summary>The server's name for the purchase that the player is making.</summary>
    private static string? _payload;

    public delegate void OnComplete(bool isSuccess);

    /// <summary>Finishes what was bought earlier, and listens for what is bought from now on.</summary>
    public static void Startup()
    {
        Reset();
        InAppPurchaseBridge.Startup(new Listener(), Define.IAB_PUBLIC_KEY);
    }

    public static void Purchase(int purchaseId, string productId, int creditLimit, OnComplete callback)
    {
        // A player who has just signed up has not come by way of the login, which starts the store.
        if (!InAppPurchaseBridge.IsStarted)
        {
            Startup();
        }

        IAP.callback = callback;
        Loading.StartLoading(false);
        ApiRequest.Get(
            ApiPath.PurchaseBegin,
            new JSONClass { ["purchase_id"] = purchaseId, ["period"] = creditLimit },
            response =>
            {
                _payload = response["ret"]["transaction"].Value;
                InAppPurchaseBridge.PurchaseProduct(productId, _payload);
            },
            static error =>
            {
                if (ApiRequest.OffersRetry(error))
                {
                    return false;
                }

                var isHandled = ApiRequest.ShowExpectedError(error, null, ErrorCode.PURCHASE_LIMIT_EXCEED, ErrorCode.ITEM_FULL);
                Complete(false);
                return isHandled;
            });
    }

    /// <summary>Has the store consume a purchase that the server has booked.</summary>
    public static void FinishPurchase(InAppPurchaseBridge.Purchase purchase) => InAppPurchaseBridge.FinishPurchase(purchase);

    public static void Reset() => (callback, _payload) = (null, null);

    private static bool IsCurrent(InAppPurchaseBridge.Purchase purchase) => _payload is not null && purchase.developerPayload == _payload;

    /// <summary>Tells the screen how the player's purchase ended.</summary>
    private static void Complete(bool isSuccess)
    {
        if (callback is { } done)
        {
            Reset();
            Loading.StopLoading();
            done(isSuccess);
        }
    }
}
