using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>The game's one connection to the battle server, which relays the records of a battle and decides its result.</summary>
public sealed partial class BattleServer : Module
{
    public const int PLAYER_SELF = 0;
    public const int PLAYER_ENEMY = 1;

    /// <summary>A listener names only the events it cares for.</summary>
    public interface EventListener
    {
        void onDisconnect() { }

        /// <summary>A record of either side, wrapped with "seq", "uid" and "time".</summary>
        void onBroad(JSONObject obj) { }

        /// <summary>Names the winner; the connection has been closed by then.</summary>
        void onFinish(int uid) { }

        void onPlayerStateChanged(int uid, int state) { }

        void onError(string error) { }
    }

    public static BattleConnection Connection { get; private set; } = new(UserData.GetUid);

    public static void SetEventListener(EventListener? listener) => Connection.Listener = listener;

    /// <inheritdoc cref="ServerConnection.Connect"/>
    public static void Connect(string? url, Action? callback) => Connection.Connect(url, callback);

    public static void Disconnect() => Connection.Disconnect();

    public static RoomInfo? GetRoomInfo() => Connection.Room;

    public static PlayerInfo? GetPlayerInfo(int type) => Connection.GetPlayerInfo(type);

    [Vocabulary]
    public static PlayerInfo? GetPlayerInfoFromUid(int uid) => Connection.GetPlayerInfoFromUid(uid);

    public static bool IsNpcBattle() => Connection.IsNpcBattle;

    [Vocabulary]
    public static void Broad(JSONObject record) => Connection.Broad(record);

    [Vocabulary]
    public static void Finish(bool win, bool isSurrender) => Connection.Finish(win, isSurrender);

    [Vocabulary]
    public static void SyncTime(int retryCnt) => Connection.SyncTime(retryCnt);

    /// <inheritdoc cref="BattleConnection.ServerTime"/>
    public static long GetServerTime() => Connection.ServerTime;

    public static new void Reset() => Connection = new(UserData.GetUid);

    protected override void OnFrame() => Connection.Update();

    protected override void OnDestroyed()
    {
        Disconnect();
        base.OnDestroyed();
    }
}
