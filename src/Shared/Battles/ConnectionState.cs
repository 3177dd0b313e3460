namespace Quorvel.Shared;

/// <summary>How a player's connection to the battle server stands.</summary>
public static class ConnectionState
{
    public const string Established = "ESTABLISHED";
    public const string Unstable = "UNSTABLE";

    /// <summary>Lost, but the battle waits for the player.</summary>
    public const string Away = "DISCONNECTING";
    public const string Gone = "DISCONNECT";
}
