namespace Quorvel.Engine.Platform;

/// <summary>
/// Something bought in the store and not consumed yet. The payload is the buyer's own name for it; the store has signed the data.
/// </summary>
public sealed record StoreOrder(string Id, string Product, string Payload, string Data, string Signature);

/// <summary>Sells the game's products. Answers may come on any thread, each call gets one.</summary>
public interface IStoreBilling
{
    /// <summary>Finds what was bought and not consumed, in this run or before. The key is that of the store's signatures.</summary>
    void ListOrders(string publicKey, Action<IReadOnlyList<StoreOrder>> done, StoreFailed failed);

    /// <summary>Lets the player buy a product.</summary>
    void Buy(string product, string payload, Action<StoreOrder> done, StoreFailed failed);

    /// <summary>Ends an order, so that the product can be bought again.</summary>
    void Consume(StoreOrder order, Action done, StoreFailed failed);
}

/// <summary>Told why the store did not do it: 3 it cannot be reached, 7 the product is owned already, -1005 the player called it off.</summary>
public delegate void StoreFailed(int code, string message);
