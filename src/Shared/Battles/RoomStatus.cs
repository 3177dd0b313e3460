namespace Quorvel.Shared;

/// <summary>How far a player in a room is.</summary>
public static class RoomStatus
{
    public const string Entered = "MATCHING";
    public const string Choosing = "READYING";
    public const string Ready = "READY_WAITING";
}
