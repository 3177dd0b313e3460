using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

/// <summary>
/// A battle between two machines in lockstep. Each runs the whole rules from the same seed; own actions run here first and
/// go out as records, the other side's come in as records in the server's order. A spectator only applies records.
/// </summary>
public partial class MultiBattleManager : BattleManager, BattleServer.EventListener
{
    private const string SyncFailed = "サーバーとの同期に失敗しました";
    private const string Disconnected = "サーバーとの接続が切断されました";

    private readonly EventListener listener;
    private readonly BattleConnection _server;
    private readonly List<JSONObject> holdLogs = [];
    private readonly int[] lastPlayerLife = [INITIAL_PLAYER_LIFE, INITIAL_PLAYER_LIFE];
    private int lastLogSeq = -1;

    // Own records that the server has not yet sent back.
    private int _underWay;
    private bool reqireRecovery;
    private bool allowEnemyPlayerAction;
    private bool isStartPreTurn;
    private bool isWatch = true;
    private bool isError;

    /// <summary>Without a connection of its own it uses the game's.</summary>
    public MultiBattleManager(EventListener listener, BattleConnection? server = null) : base(listener) =>
        (this.listener, _server) = (listener, server ?? BattleServer.Connection);

    public new interface EventListener : BattleManager.EventListener
    {
        /// <summary>A player's connection changed to one of the states of <see cref="BattleServer.PlayerInfo"/>.</summary>
        void onStateChanged(Player player, int state) { }
    }

    /// <summary>How many of the room's records have come in.</summary>
    public int RecordCount => lastLogSeq + 1;

    /// <summary>A record is being carried out, which is never sent on.</summary>
    protected bool IsApplying { get; private set; }

    /// <summary>The line stands, and no later battle has taken it over.</summary>
    protected bool IsOnline => _server.IsConnected && _server.Listener == this && !isError;

    /// <summary>Connects; once the server has let the client in, the battle is built and brought up to the room's log.</summary>
    public void Ready(string? url)
    {
        _server.Listener = this;
        _server.Connect(url, Build);
    }

    /// <summary>Closes the connection, unless a later battle has taken it over. The connection outlives the screen, and lets go of it.</summary>
    public void Leave()
    {
        if (_server.Listener == this)
        {
            _server.Disconnect();
            _server.Listener = null;
        }
    }

    public bool RequireRecovery() => reqireRecovery;

    public bool IsError() => isError;

    public bool IsWatch() => isWatch;

    public void AllowEnemyPlayerAction(bool allow) => allowEnemyPlayerAction = allow;

    public override long GetCurrentTime() => _server.ServerTime is > 0 and var time ? time : ApiRequest.GetServerTime() * 1000;

    /// <summary>The state of a side's connection.</summary>
    public int GetPlayerState(int pid) => _server.Room?.player.ElementAtOrDefault(pid)?.state ?? BattleServer.PlayerInfo.STATE_DISCONNECT;

    /// <inheritdoc cref="BattleServer.PlayerInfo.SecondsToReturn"/>
    public int GetSecondsToReturn(int pid) => _server.Room?.player.ElementAtOrDefault(pid)?.SecondsToReturn ?? 0;

    /// <summary>Accepts the next wrapped record; the echo of an own one is only counted.</summary>
    public void ExecuteLog(JSONObject wrapped, bool execute)
    {
        var seq = wrapped[Seq].AsInt;
        if (seq != lastLogSeq + 1)
        {
            GameLog.Error($"ExecuteLog {(seq <= lastLogSeq ? "duplicated log received" : "log dropped")} {seq} last={lastLogSeq}");
            onError(SyncFailed);
            return;
        }

        lastLogSeq = seq;
        GameLog.Info($"Record {wrapped}");
        if (wrapped[Uid].AsInt == _server.OwnUid && _underWay > 0)
        {
            _underWay--;
        }

        if (execute)
        {
            Apply(wrapped);
        }
        else if (_afterRedraw is not null && wrapped[Data]["act"].Value == BattleAct.Mulligan)
        {
            Apply(wrapped);
            CatchUpAfterRedraw();
        }
    }

    /// <summary>Reports the result; the battle is over only when the server says so.</summary>
    public override void DispatchGameResult(Player player)
    {
        if (IsSimulate())
        {
            base.DispatchGameResult(player);
            return;
        }

        isEnd = true;
        if (!isWatch)
        {
            // After the record of the deciding action, which is still running.
            Runnable.Delay(() => Report(player), 0);
        }
    }

    public void onBroad(JSONObject obj)
    {
        if (IsReady())
        {
            ExecuteLog(obj, execute: obj[Uid].AsInt != _server.OwnUid);
        }
        else
        {
            holdLogs.Add(obj);
        }
    }

    public void onFinish(int uid)
    {
        if (PlayerOf(uid) is { } winner)
        {
            base.DispatchGameResult(winner);
        }
        else
        {
            onError(SyncFailed);
        }
    }

    public void onPlayerStateChanged(int uid, int state)
    {
        if (PlayerOf(uid) is { } changed)
        {
            listener.onStateChanged(changed, state);
        }
    }

    public void onDisconnect() => onError(Disconnected);

    public void onError(string error)
    {
        isError = true;
        DispatchError(error);
    }

    /// <summary>The battle stands where the room's log ends, and the screen has not yet been told that it is ready.</summary>
    protected virtual void OnCaughtUp() { }

    private Player? PlayerOf(int uid) => player.Find(side => side.uid == uid);

    private void Build()
    {
        var room = _server.Room!;
        if (!room.HasBothDecks)
        {
            onError(SyncFailed);
            return;
        }

        List<JSONObject> records = [.. room.logs.Childs, .. holdLogs];
        holdLogs.Clear();
        // That the other side has arrived first is nothing to rebuild: the slower client keeps its intro.
        reqireRecovery = records.Exists(static record => !IsBookkeeping(record[Data]));
        isWatch = _server.GetPlayerInfoFromUid(_server.OwnUid) is null;
        room.Seat(this, _server.OwnUid);
        records.ForEach(record => ExecuteLog(record, execute: true));
        OnCaughtUp();
        if (!isStartPreTurn)
        {
            StartPreTurn();
        }

        Ready();
    }

    private void Apply(JSONObject wrapped)
    {
        var (record, time) = (wrapped[Data], wrapped[Time].AsLong);
        var act = record["act"].Value;
        if (act == BattleAct.PlayerState)
        {
            CompareLives(record);
            NoteLives(record["player"]);
        }
        else if (!_server.IsNpcBattle && GetPlayer(record["pid"].AsInt)?.uid != wrapped[Uid].AsInt)
        {
            GameLog.Warning($"Record {lastLogSeq} acts for the other side and is skipped.");
        }
        else if (act == BattleAct.StartPreTurn)
        {
            NotePreTurn(record["pid"].AsInt, time);
        }
        else if (Carry(record) && act == BattleAct.StartTurn)
        {
            SetTurnStartTime(time);
        }
    }

    private bool Carry(JSONObject record)
    {
        var isCarried = false;
        IsApplying = true;
        try
        {
            Run(() => isCarried = ExecutePeerLog(record));
            return isCarried;
        }
        finally
        {
            IsApplying = false;
        }
    }

    /// <summary>
    /// A deciding blow cuts the rest of its action short, as it does in the battle's replay. After that the battle is open
    /// again, though decided, until the server ends it.
    /// </summary>
    private void Run(Action action)
    {
        var wasOver = isEnd;
        action();
        isEnd = wasOver;
    }

    private void NotePreTurn(int pid, long time)
    {
        if (pid == selfPid && !isStartPreTurn && GetTurnCount() == 0)
        {
            isStartPreTurn = true;
            SetTurnStartTime(time);
        }
    }

    /// <summary>
    /// Both machines reckon the same battle, so the lives that the other side tells are the own ones too. While moves of both
    /// sides may be on their way, as in the opening, they say nothing.
    /// </summary>
    private void CompareLives(JSONObject record)
    {
        if (_underWay > 0 || IsPreTurn() || IsDecided())
        {
            return;
        }

        if (!HasLives(record))
        {
            var own = string.Join(", ", player.Select(static side => $"{side.uid}: {side.life}"));
            GameLog.Error($"The two battles differ: record {lastLogSeq} is {record}, but here the lives are {own} after {GetLastLog()}");
        }
    }

    private void NoteLives(JSONObject entries)
    {
        foreach (var entry in entries.Childs)
        {
            if (PlayerOf(entry["uid"].AsInt) is { } side)
            {
                lastPlayerLife[side.gid] = entry["life"].AsInt;
            }
        }
    }

    private void Report(Player winner)
    {
        if (IsOnline)
        {
            _server.Finish(IsSelf(winner), GetSelfPlayer()!.isSurrender);
        }
    }
}
