using System.Text.Json.Serialization;

namespace Quorvel.Server.Decks;

public sealed class Deck
{
    public const int DefaultSleeve = ItemIds.ID_DEFAULT_SLEEVE;

    public required int Id { get; init; }

    public required string Name { get; set; }

    /// <summary>A card id for each slot, 0 where it is empty.</summary>
    public required int[] Cards { get; set; }

    /// <summary>The card shown as the deck's picture.</summary>
    public int Thumbnail { get; set; }

    public int Sleeve { get; set; }

    /// <summary>The last change of its cards.</summary>
    public long Created { get; set; }

    /// <summary>Larger is more recent.</summary>
    public long Used { get; set; }

    [JsonIgnore]
    public bool IsComplete => !Cards.Contains(0);
}
