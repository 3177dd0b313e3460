namespace Quorvel.Engine.Platform;

/// <summary>Something bought in the store: its data as the store signed them, and the text that the game had put in.</summary>
public sealed record StorePurchase(string OrderId, string ProductId, string Data, string Signature, string DeveloperPayload);

/// <summary>Sells things for money. The answers go to the listener, on any thread.</summary>
public interface IStoreBilling
{
    /// <summary>Connects to the store, whose signatures belong to this key.</summary>
    void Start(IStoreListener listener, string publicKey);

    /// <summary>Asks for everything that was bought and not yet consumed.</summary>
    void GetInventory();

    /// <summary>Lets the player buy a product.</summary>
    void Purchase(string productId, string developerPayload);

    /// <summary>Uses a purchase up, so that the product can be bought again.</summary>
    void Consume(StorePurchase purchase);
}

/// <summary>Hears from the store.</summary>
public interface IStoreListener
{
    /// <summary>What was bought and not yet consumed.</summary>
    void OnInventory(IReadOnlyList<StorePurchase> purchases);

    /// <summary>The player bought something.</summary>
    void OnPurchase(StorePurchase purchase);

    /// <summary>A purchase was used up.</summary>
    void OnConsume(StorePurchase purchase);

    /// <summary>The store refused, or the player did.</summary>
    void OnError(int code, string message);
}
