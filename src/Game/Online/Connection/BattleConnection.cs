using static Quorvel.Game.Online.BattleServer;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

/// <summary>One player's or spectator's line to the battle server. The game's own stands behind <see cref="BattleServer"/>.</summary>
public sealed class BattleConnection(Func<int> ownUid) : ServerConnection(ownUid)
{
    /// <summary>What a spectator hears of a battle that ended without a winner, mostly because both players have left.</summary>
    public const string Undecided = "勝敗が決まらないまま、\nバトルが終了しました。";

    private const string Mismatch = "データに不整合が発生した為、\nバトルを終了します。\n\n※このバトルにおけるポイント、スタミナ等の変動はありません";
    private const int SyncRetries = 3;

    /// <summary>Milliseconds from which an answer is too stale to set the clock by.</summary>
    private const int SlowAnswer = 1000;

    // The server's milliseconds, and when they were read.
    private long serverTime;
    private long serverUpdateTime = -1;

    public EventListener? Listener { get; set; }

    public bool IsNpcBattle => Room?.player.Exists(static player => player.IsNpc()) ?? false;

    /// <summary>The server's clock in milliseconds, in steps of a second; 0 until it has been read.</summary>
    public long ServerTime => serverUpdateTime < 0 ? 0 : serverTime + (UnixTime.SecondsSince(serverUpdateTime) * 1000);

    public void Broad(JSONObject record) => Emit(SocketEvent.Broad, new JSONClass { [Data] = record });

    public void Finish(bool win, bool isSurrender) =>
        Emit(SocketEvent.Finish, new JSONClass { [Win] = win, [Retire] = isSurrender });

    /// <summary>Reads the server's clock.</summary>
    public void SyncTime(int retryCnt)
    {
        var asked = UnixTime.MSec();
        Emit(SocketEvent.Time, onAnswer: time =>
        {
            var now = UnixTime.MSec();
            if (now - asked < SlowAnswer)
            {
                (serverUpdateTime, serverTime) = (now, time.AsLong);
            }
            else if (retryCnt > 0)
            {
                SyncTime(retryCnt - 1);
            }
        });
    }

    protected override RoomInfo ReadRoom(JSONObject authorization)
    {
        var room = authorization[SocketField.Room].AsObject ?? new JSONClass();
        room[Log] = authorization[Log].AsArray ?? new JSONArray();
        return new RoomInfo(room, authorization[User], authorization[Rival]);
    }

    protected override void Handle(string name, JSONObject payload)
    {
        switch (name)
        {
            case SocketEvent.Authorized:
                SyncTime(SyncRetries);
                break;
            case SocketEvent.Broad:
                Listener?.onBroad(payload);
                break;
            case SocketEvent.Finished when payload[Winner].IsNothing():
                Disconnect();
                ReportError(GetPlayerInfo(PLAYER_SELF) is null ? Undecided : Mismatch);
                break;
            case SocketEvent.Finished:
                Disconnect();
                Listener?.onFinish(payload[Winner].AsInt);
                break;
            case SocketEvent.Exit:
                Finish(win: true, isSurrender: false);
                break;
            case SocketEvent.Server when payload[Data] is var news && news[Act].Value == ConnectionState.Change:
                if (GetPlayerInfoFromUid(payload[Uid].AsInt) is { } player)
                {
                    player.SetConnection(news);
                    Listener?.onPlayerStateChanged(player.uid, player.state);
                }

                break;
        }
    }

    protected override void ReportError(string error) => Listener?.onError(error);

    protected override void ReportLoss() => Listener?.onDisconnect();
}
