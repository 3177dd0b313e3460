/*
 * Turns the player's wishes into messages to the matching server, and the server's events into
 * room changes and listener calls. Handle sorts the events; those about the room go to UpdateRoom,
 * which changes the member list before the listener hears of it. A redirect ends this connection
 * and hands the battle's address on.
 */
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

/// <summary>One player's or spectator's line to the matching server. The game's own stands behind <see cref="MatchingServer"/>.</summary>
public sealed class MatchingConnection(Func<int> ownUid) : ServerConnection(ownUid)
{
    /// <summary>
    /// May be null: the room is still kept up to date, only nobody is told.
    /// </summary>
    public MatchingServer.EventListener? Listener { get; set; }

    public void Ready(int deckId) => Emit(SocketEvent.Ready, new JSONClass { [DeckId] = deckId });

    public void CancelReady() => Emit(SocketEvent.ReadyCancel);

    /// <summary>Leaves the queue or the room. Before the server has let the client in there is nobody to tell.</summary>
    public void Cancel(Action? callback)
    {
        if (IsConnected)
        {
            // The line stays open until the server answers; only then is it closed and the
            // callback run.
            Emit(SocketEvent.Cancel, onAnswer: _ => Leave());
        }
        else
        {
            Leave();
        }

        void Leave()
        {
            Disconnect();
            callback?.Invoke();
        }
    }

    /// <summary>Sends the guest out of the own room.</summary>
    public void Kick(Action? callback) => Emit(SocketEvent.Kick, onAnswer: _ => callback?.Invoke());

    /// <summary>
    /// Starts with no players; room events add them one by one.
    /// </summary>
    protected override BattleServer.RoomInfo ReadRoom(JSONObject authorization) => new(new JSONClass(), null, null);

    protected override void Handle(string name, JSONObject payload)
    {
        switch (name)
        {
            case SocketEvent.Room:
                UpdateRoom(payload[Player], payload[Status]);
                break;
            case SocketEvent.Kicked:
                // Only reported: neither the member list nor the connection is changed here.
                Listener?.onExit(GetPlayerInfo(MatchingServer.PLAYER_SELF));
                break;
            case SocketEvent.Redirect:
                // Closed before the listener is told, so it can go straight on to the battle
                // server.
                Disconnect();
                Listener?.onMatch(payload.Value);
                break;
        }
    }

    protected override void ReportError(string error) => Listener?.onError(error);

    protected override void ReportLoss() => Listener?.onDisconnect();

    private void UpdateRoom(JSONObject player, JSONObject status)
    {
        // Membership and status decide together. An unknown uid with a status enters, the same uid
        // with another status changes state, and without one it leaves; a second leave matches no
        // case and is ignored.
        switch (GetPlayerInfoFromUid(player[Uid].AsInt))
        {
            case { } member when status.IsNothing():
                Room!.player.Remove(member);
                Listener?.onExit(member);
                break;
            case { } member:
                member.SetState(status.Value);
                Listener?.onPlayerStateChanged(member);
                break;
            case null when !status.IsNothing():
                var newcomer = new BattleServer.PlayerInfo(player);
                Room!.player.Add(newcomer);
                Listener?.onEnter(newcomer);
                break;
        }
    }
}
