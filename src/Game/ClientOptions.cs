namespace Quorvel.Game;

/// <summary>What a client is told when it starts.</summary>
public sealed record ClientOptions
{
    /// <summary>The folder for files that survive a restart.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder of the packages and files that ship with the program.</summary>
    public required string ShippedFolder { get; init; }

    /// <summary>The server's base address.</summary>
    public required Uri Server { get; init; }

    /// <summary>The scene that is opened first.</summary>
    public string FirstScene { get; init; } = "FirstDownload";
}
