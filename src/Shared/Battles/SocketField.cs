namespace Quorvel.Shared;

/// <summary>The members of what comes with a <see cref="SocketEvent"/>. What is in a record of a battle is up to the rules.</summary>
public static class SocketField
{
    // A battle that is entered: its room, the records so far, and the two sides.
    public const string Room = "room";
    public const string Seed = "seed";
    public const string Log = "log";
    public const string User = "user";
    public const string Rival = "rival";

    // A record, or a change of somebody's connection, is the data. Records are numbered, and have the server's milliseconds.
    public const string Data = "data";
    public const string Uid = "uid";
    public const string Seq = "seq";
    public const string Time = "time";

    // The data of a connection: what changed, the states before and after, and the seconds for which a lost one is awaited.
    public const string Act = "act";
    public const string Before = "before";
    public const string After = "after";
    public const string Left = "left";

    // A player in a waiting room. Without a status that player has left.
    public const string Player = "player";
    public const string Status = "status";
    public const string DeckId = "deck_id";

    // The end of a battle as a client reports it, and as the server decides it: no winner when the two sides disagree.
    public const string Win = "win";
    public const string Retire = "retire";
    public const string Winner = "winner";
}
