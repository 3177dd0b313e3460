using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using static Quorvel.Game.Online.BattleServer;

namespace Quorvel.Game.Online;

/// <summary>The game's one connection to the matching server, which pairs players and keeps the waiting rooms.</summary>
public sealed class MatchingServer : Module
{
    public const int PLAYER_SELF = BattleServer.PLAYER_SELF;
    public const int PLAYER_ENEMY = BattleServer.PLAYER_ENEMY;

    private static MatchingConnection _connection = new(UserData.GetUid);

    /// <summary>A listener names only the events it cares for.</summary>
    public interface EventListener
    {
        void onDisconnect() { }

        void onEnter(PlayerInfo player) { }

        /// <summary>Without a player: the client itself was turned away before it had entered the room.</summary>
        void onExit(PlayerInfo? player) { }

        void onPlayerStateChanged(PlayerInfo player) { }

        /// <summary>The matching connection has been closed by then.</summary>
        void onMatch(string battleUrl) { }

        void onError(string error) { }
    }

    public static void SetEventListener(EventListener? listener) => _connection.Listener = listener;

    /// <summary>Lets go of a screen that has gone, unless another listens by now.</summary>
    public static void RemoveEventListener(EventListener listener)
    {
        if (_connection.Listener == listener)
        {
            _connection.Listener = null;
        }
    }

    /// <inheritdoc cref="ServerConnection.Connect"/>
    public static void Connect(string? url, Action? callback) => _connection.Connect(url, callback);

    public static void Disconnect() => _connection.Disconnect();

    public static RoomInfo? GetRoomInfo() => _connection.Room;

    public static PlayerInfo? GetPlayerInfo(int type) => _connection.GetPlayerInfo(type);

    [Vocabulary]
    public static PlayerInfo? GetPlayerInfoFromUid(int uid) => _connection.GetPlayerInfoFromUid(uid);

    public static bool IsSelf(PlayerInfo player) => player.uid == _connection.OwnUid;

    public static void Ready(int deckId) => _connection.Ready(deckId);

    public static void CancelReady() => _connection.CancelReady();

    /// <inheritdoc cref="MatchingConnection.Cancel"/>
    public static void Cancel(Action? callback) => _connection.Cancel(callback);

    public static void Kick(Action? callback) => _connection.Kick(callback);

    public static new void Reset() => _connection = new(UserData.GetUid);

    protected override void OnFrame() => _connection.Update();

    protected override void OnDestroyed()
    {
        Disconnect();
        base.OnDestroyed();
    }
}
