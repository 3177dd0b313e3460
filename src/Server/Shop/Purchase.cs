using Quorvel.Server.Master;

namespace Quorvel.Server.Shop;

/// <summary>A purchase of crystals that the store has not charged yet.</summary>
/// <param name="Band">The age band that the buyer has named.</param>
public sealed record OpenPurchase(int Player, CrystalPack Pack, int Band)
{
    public static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);
}

/// <summary>A purchase of crystals, from the store's charge to the crediting of its order.</summary>
public sealed class Purchase
{
    public required string Transaction { get; init; }

    public required int Pack { get; init; }

    public required int Yen { get; init; }

    /// <summary>The store has taken the money, whether or not the crystals are credited yet.</summary>
    public bool IsCharged { get; set; }

    /// <summary>The store's order, once it is credited.</summary>
    public string? Order { get; set; }

    public long Time { get; set; }
}
