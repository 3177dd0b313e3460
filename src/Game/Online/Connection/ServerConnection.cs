namespace Quorvel.Game.Online;

/// <summary>What the connections to the matching server and to the battle server have in common: getting in, and failing.</summary>
public abstract class ServerConnection(Func<int> ownUid)
{
    private const string CannotConnect = "サーバーに接続出来ませんでした";
    private const float SecondsToAuthorize = 15;

    /// <summary>The server pings every few seconds; a line that stays silent for so long is dead.</summary>
    private const float LongestSilence = 30;

    private SocketLink? _link;
    private Action? _onAuthorized;
    private float _waited;

    /// <summary>The server has let the client in, and the connection still stands.</summary>
    public bool IsConnected { get; private set; }

    public int OwnUid => ownUid();

    /// <summary>The room of the last authorization; it outlives the connection.</summary>
    public BattleServer.RoomInfo? Room { get; protected set; }

    /// <summary>Calls back once the server has let the client in; at once when it has already.</summary>
    public void Connect(string? url, Action? callback)
    {
        if (IsConnected)
        {
            callback?.Invoke();
            return;
        }

        Disconnect();
        (_onAuthorized, _waited) = (callback, 0);
        _link = SocketLink.Open(url, Hear, Lose);
        if (_link is null)
        {
            ReportError(CannotConnect);
        }
    }

    /// <summary>Nothing more is heard of this connection, not even what has already arrived.</summary>
    public void Disconnect()
    {
        _link?.Dispose();
        _link = null;
        _onAuthorized = null;
        IsConnected = false;
    }

    /// <summary>Counts a frame towards the time-outs.</summary>
    public void Update()
    {
        if (_link is null)
        {
            return;
        }

        // A frame that took long says nothing about the server: its answer may be next in line.
        var seconds = Math.Min(Clock.RealDelta, 1);
        _waited += seconds;
        _link.Silence += seconds;
        if (IsConnected ? _link.Silence > LongestSilence : _waited > SecondsToAuthorize)
        {
            Lose();
        }
    }

    /// <summary>The own player for <see cref="BattleServer.PLAYER_SELF"/>, else the first other one.</summary>
    public BattleServer.PlayerInfo? GetPlayerInfo(int type) =>
        Room?.player.Find(player => (player.uid == OwnUid) == (type == BattleServer.PLAYER_SELF));

    public BattleServer.PlayerInfo? GetPlayerInfoFromUid(int uid) => Room?.player.Find(player => player.uid == uid);

    /// <summary>Sends nothing before the server has let the client in.</summary>
    protected void Emit(string name, JSONObject? payload = null, Action<JSONObject>? onAnswer = null)
    {
        if (IsConnected)
        {
            _link!.Emit(name, payload, onAnswer);
        }
    }

    protected abstract BattleServer.RoomInfo ReadRoom(JSONObject authorization);

    protected abstract void Handle(string name, JSONObject payload);

    protected abstract void ReportError(string error);

    protected abstract void ReportLoss();

    private void Hear(string name, JSONObject payload)
    {
        if (name == SocketEvent.Authorized)
        {
            var callback = _onAuthorized;
            Room = ReadRoom(payload);
            IsConnected = true;
            _onAuthorized = null;
            callback?.Invoke();
        }

        if (name == SocketEvent.NoConnection)
        {
            Disconnect();
            ReportError(CannotConnect);
        }
        else if (IsConnected)
        {
            Handle(name, payload);
        }
    }

    private void Lose()
    {
        var wasConnected = IsConnected;
        Disconnect();
        if (wasConnected)
        {
            ReportLoss();
        }
        else
        {
            ReportError(CannotConnect);
        }
    }
}
