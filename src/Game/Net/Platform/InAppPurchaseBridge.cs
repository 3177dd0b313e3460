using System.Text;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>The game's side of the store: what the store says, from whatever thread, is told on the main thread.</summary>
public static class InAppPurchaseBridge
{
    public const int ERROR_BILLING_UNAVAILABLE = 3;
    public const int ERROR_ITEM_ALREADY_OWNED = 7;
    public const int ERROR_USER_CANCELED = -1005;

    private static readonly Queue<Purchase> consumeQueue = [];

    private static EventListener? listener;
    private static bool isConsuming;

    public interface EventListener
    {
        /// <summary>A purchase that the player has begun came to nothing.</summary>
        void onError(Error error);

        /// <summary>Something is paid for: just now, or in an earlier run that could not finish it.</summary>
        void onPurchase(Purchase purchase);
    }

    public static bool IsStarted => listener is not null;

    /// <summary>Sets who hears of purchases, beginning with those that were never finished.</summary>
    public static void Startup(EventListener listener, string publicKey)
    {
        // Requests under way may have ended with the screens before; what they left is listed again.
        Reset();
        InAppPurchaseBridge.listener = listener;
        FindPurchases(publicKey);
    }

    /// <summary>
    /// Tells the listener of all that is paid for and not consumed, and then the caller, who gets nothing from a store out of reach.
    /// </summary>
    public static void FindPurchases(string publicKey, Action<IReadOnlyList<StoreOrder>>? done = null) => PlatformServices.Store.ListOrders(
        publicKey,
        orders => Runnable.Post(() =>
        {
            foreach (var order in orders)
            {
                Tell(order);
            }

            done?.Invoke(orders);
        }),
        (code, message) =>
        {
            LogError(code, message);
            Runnable.Post(() => done?.Invoke([]));
        });

    public static void PurchaseProduct(string productId, string developerPayload) => PlatformServices.Store.Buy(
        productId,
        developerPayload,
        static order => Runnable.Post(() => Tell(order)),
        static (code, message) =>
        {
            LogError(code, message);
            Runnable.Post(() => TellError(code, message));
        });

    /// <summary>Consumes a purchase that the game's server has credited; one at a time.</summary>
    public static void FinishPurchase(Purchase purchase)
    {
        if (isConsuming)
        {
            consumeQueue.Enqueue(purchase);
            return;
        }

        isConsuming = true;
        PlatformServices.Store.Consume(purchase.nativePurchase, static () => Runnable.Post(ConsumeNext), static (code, message) =>
        {
            // The store offers the purchase again at the next start.
            LogError(code, message);
            Runnable.Post(ConsumeNext);
        });
    }

    /// <summary>Opens the game's page in the store, where players can rate it.</summary>
    public static void RequestReview(int appleId) => PlatformServices.Browser.Open(new(Define.STORE_URL));

    public static void Reset()
    {
        consumeQueue.Clear();
        (listener, isConsuming) = (null, false);
    }

    private static void ConsumeNext()
    {
        isConsuming = false;
        if (consumeQueue.TryDequeue(out var next))
        {
            FinishPurchase(next);
        }
    }

    private static void Tell(StoreOrder order) => listener?.onPurchase(new(order));

    private static void TellError(int code, string message) => listener?.onError(new(code, code switch
    {
        ERROR_BILLING_UNAVAILABLE => "Playストアを利用出来ません",
        ERROR_ITEM_ALREADY_OWNED => "このアイテムは既に購入済みです\nサポートセンターにお問い合わせください",
        ERROR_USER_CANCELED => "購入をキャンセルしました",
        _ => message,
    }));

    private static void LogError(int code, string message)
    {
        // A player who thinks better of a purchase is no fault.
        if (code != ERROR_USER_CANCELED)
        {
            GameLog.Error($"{nameof(InAppPurchaseBridge)} {code} {message}");
        }
    }

    public sealed record Error(int code, string message);

    public sealed class Purchase(StoreOrder order)
    {
        public readonly StoreOrder nativePurchase = order;

        public string transactionId => nativePurchase.Id;

        public string productId => nativePurchase.Product;

        public string developerPayload => nativePurchase.Payload;

        public string signature => nativePurchase.Signature;

        /// <summary>The store's data as the game's server wants it.</summary>
        public string receipt => Convert.ToBase64String(Encoding.UTF8.GetBytes(nativePurchase.Data));
    }
}
