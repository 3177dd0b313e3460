using System.Text.Json.Serialization;

namespace Quorvel.Server.Items;

/// <summary>Where something came from, in words that the player reads.</summary>
public sealed record Source(string Type, string? Message = null, int? Pack = null)
{
    public const string Present = "プレゼント";

    [JsonIgnore]
    public bool IsPresent => Type == Present;
}

public sealed record HistoryRow(Item Item, long Time, Source Source);
