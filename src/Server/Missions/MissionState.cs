namespace Quorvel.Server.Missions;

/// <summary>How far a player is with a mission; a daily one gets a new state each day.</summary>
public sealed class MissionState
{
    /// <summary>Names this state when its reward is taken.</summary>
    public required int ClaimId { get; init; }

    /// <summary>What an earlier day earned and nobody took: the list that a client still shows may ask for it.</summary>
    public int? LateClaim { get; set; }

    public required int Day { get; init; }

    public int Progress { get; set; }

    public long? Completed { get; set; }

    public long? Rewarded { get; set; }
}
