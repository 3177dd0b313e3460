using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

public static partial class IAP
{
    /// <summary>Has the server confirm purchases, one after another.</summary>
    private sealed class Listener : InAppPurchaseBridge.EventListener
    {
        private readonly Queue<InAppPurchaseBridge.Purchase> queue = [];
        private bool isRequesting;

        public void onPurchase(InAppPurchaseBridge.Purchase purchase)
        {
            if (isRequesting)
            {
                queue.Enqueue(purchase);
                return;
            }

            isRequesting = true;
            var product = PurchaseData.All
                .FirstOrDefault(row => row.productId == purchase.productId);
            UserData.Purchase(
                purchase.receipt,
                purchase.signature,
                purchase.transactionId,
                product?.id ?? 0,
                () =>
                {
                    FinishPurchase(purchase);
                    PlatformServices.Analytics.Track(
                        "purchase", ("product", purchase.productId), ("price", product?.price ?? 0), ("currency", "JPY"));
                    End(purchase, true);
                },
                error =>
                {
                    if (error["code"].AsInt == ErrorCode.PURCHASE_ALREADY_USED_TRANSACTION)
                    {
                        FinishPurchase(purchase);
                    }
                    else if (IsCurrent(purchase))
                    {
                        ApiRequest.ShowErrorDialog(error, null);
                    }

                    End(purchase, false);
                    return true;
                });
        }

        public void onError(InAppPurchaseBridge.Error error)
        {
            if (callback is not null && error.code != InAppPurchaseBridge.ERROR_USER_CANCELED)
            {
                DialogController.ShowError(error.message);
            }

            Complete(false);
        }

        private void End(InAppPurchaseBridge.Purchase purchase, bool isSuccess)
        {
            // One left over from an earlier run says nothing about the one that the player is making.
            if (IsCurrent(purchase))
            {
                Complete(isSuccess);
            }

            isRequesting = false;
            if (queue.TryDequeue(out var next))
            {
                onPurchase(next);
            }
        }
    }
}
