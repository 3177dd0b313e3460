using Quorvel.Server.Battles;
using Quorvel.Server.Sockets;

namespace Quorvel.Server.Online;

/// <summary>What the battle server knows of one side.</summary>
public sealed class Seat(int index, ReplaySide side)
{
    /// <summary>The side's number in records.</summary>
    public int Index { get; } = index;

    /// <summary>The side with the life that was reported last.</summary>
    public ReplaySide Side { get; set; } = side;

    public int Player => Side.Profile.Id;

    public Peer? Peer { get; set; }

    /// <summary>The state of the connection that the others were told last.</summary>
    public string Link { get; set; } = ConnectionState.Established;

    /// <summary>When the side last came or was lost.</summary>
    public DateTimeOffset Since { get; set; }

    public Throttle Throttle { get; } = new();

    /// <summary>How many bytes of the log are its records.</summary>
    public int Bytes { get; set; }

    public bool HasSurrendered { get; set; }

    /// <summary>The result as this side has reported it.</summary>
    public (bool IsWin, DateTimeOffset Time)? Report { get; set; }
}
