namespace Quorvel.Server.Shop;

/// <summary>A purchase of crystals, from its opening to the crediting of the store's order.</summary>
public sealed class Purchase
{
    public required string Transaction { get; init; }

    public required int Pack { get; init; }

    public required int Yen { get; init; }

    /// <summary>The store's order, once it is credited.</summary>
    public string? Order { get; set; }

    public long Time { get; set; }
}
