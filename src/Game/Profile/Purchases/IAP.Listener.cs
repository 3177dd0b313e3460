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
        private readonly HashSet<string> _known = [];
        private bool isRequesting;

        public void onPurchase(InAppPurchaseBridge.Purchase purchase)
        {
            // The store names a purchase until it is consumed, and whoever looks for one hears of all.
            if (_known.Add(purchase.transactionId))
            {
                Confirm(purchase);
            }
        }

        public void onError(InAppPurchaseBridge.Error error)
        {
            if (error.code == InAppPurchaseBridge.ERROR_USER_CANCELED)
            {
                Complete(false);
                return;
            }

            // The store may have taken the money although its answer was lost. The purchase then goes on as if it had come.
            UnlessPaid(() => DialogController.ShowError(
                error.message,
                // The line may be back by the time that the player has read this.
                static () => UnlessPaid(static () => Complete(false))));
        }

        private static void UnlessPaid(Action then) => InAppPurchaseBridge.FindPurchases(Define.IAB_PUBLIC_KEY, orders =>
        {
            if (callback is not null && !orders.Any(static order => order.Payload == _payload))
            {
                then();
            }
        });

        private void Confirm(InAppPurchaseBridge.Purchase purchase)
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
                    // Told that it has failed, the player would pay again. A retry goes on, and so does the title.
                    // One left over from an earlier run waits for the next sign-in: its question would bar the way home.
                    if (IsCurrent(purchase) && ApiRequest.IsUnsettled(error))
                    {
                        return false;
                    }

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
                Confirm(next);
            }
        }
    }
}
