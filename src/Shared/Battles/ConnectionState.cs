namespace Quorvel.Shared;

/// <summary>How a player's connection to the battle server stands.</summary>
public static class ConnectionState
{
    /// <summary>The act of the news that tells a new state.</summary>
    public const string Change = "connection";

    public const string Established = "ESTABLISHED";
    public const string Unstable = "UNSTABLE";

    /// <summary>Lost, but the battle waits for the player.</summary>
    public const string Away = "DISCONNECTING";
    public const string Gone = "DISCONNECT";
}
