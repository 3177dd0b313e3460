namespace Quorvel.Server.Missions;

/// <summary>How far a player is with a mission; a daily one gets a new state each day.</summary>
public sealed class MissionState
{
    /// <summary>Names this state when its reward is taken.</summary>
    public required int ClaimId { get; init; }

    public required int Day { get; set; }

    public int Progress { get; set; }

    public long? Completed { get; set; }

    public long? Rewarded { get; set; }
}
