namespace Quorvel.Shared;

/// <summary>The events between clients and the matching and battle servers. In brackets stands what comes with them, as <see cref="SocketField"/> names it.</summary>
public static class SocketEvent
{
    /// <summary>To the client, first of all: it is let in (battle: room, log, user, rival).</summary>
    public const string Authorized = "authorized";

    /// <summary>To the client: it is not let in, or the other side could not be had.</summary>
    public const string NoConnection = "noconnection";

    /// <summary>To the client: a player of its room (player, status); without a status that player has left.</summary>
    public const string Room = "room";

    /// <summary>To the client: it is out of the room.</summary>
    public const string Kicked = "kicked";

    /// <summary>To the client: the address of its battle.</summary>
    public const string Redirect = "redirect";

    /// <summary>To the server: ready for the room's battle (deck_id).</summary>
    public const string Ready = "ready";
    public const string ReadyCancel = "ready_cancel";

    /// <summary>To the server: the client leaves the queue or room.</summary>
    public const string Cancel = "cancel";

    /// <summary>To the server: the owner sends the guest away.</summary>
    public const string Kick = "kick";

    /// <summary>A record of the battle. To the server (data), and to everybody (seq, uid, time, data).</summary>
    public const string Broad = "broad";

    /// <summary>To the server, which answers with its clock in milliseconds.</summary>
    public const string Time = "time";

    /// <summary>To the client: the connection of the other side has changed (uid, data: act, before, after, left: the seconds for which it is still awaited).</summary>
    public const string Server = "server";

    /// <summary>To the client: the other side is gone for good.</summary>
    public const string Exit = "exit";

    /// <summary>To the server: how the battle ended here (win, retire).</summary>
    public const string Finish = "finish";

    /// <summary>To the client: how the battle ended (winner; null when the two sides disagree).</summary>
    public const string Finished = "finished";
}
