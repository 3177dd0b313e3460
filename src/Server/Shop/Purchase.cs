namespace Quorvel.Server.Shop;

/// <summary>A purchase of crystals, from its opening to the crediting of the store's order.</summary>
public sealed class Purchase
{
    public required string Transaction { get; init; }

    public required int Pack { get; init; }

    public required int Yen { get; init; }

    /// <summary>The age band that the buyer has named.</summary>
    public int Band { get; init; }

    /// <summary>The store has taken the money, whether or not the crystals are credited yet.</summary>
    public bool IsCharged { get; set; }

    /// <summary>The store's order, once it is credited.</summary>
    public string? Order { get; set; }

    public long Time { get; set; }
}
