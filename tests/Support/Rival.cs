using System.Text;
using Quorvel.Engine;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;

namespace Quorvel.Support;

/// <summary>
/// Another player at the host's server, without a screen. It uses the game's own connections and lockstep over real sockets,
/// follows every redirect, and makes random legal moves while the host's frames run.
/// </summary>
public sealed class Rival : MatchingServer.EventListener, MultiBattleManager.EventListener
{
    private readonly PlayerHost _host;
    private readonly Random _random;
    private readonly int _account;
    private string? _battleUrl;
    private float _rest;

    /// <summary>Signs a new player up; the seed decides its moves.</summary>
    public Rival(PlayerHost host, string name = "レン", int character = 2, int seed = 1)
    {
        (_host, _random) = (host, new Random(seed));
        _account = AtServer(static call => call.Records.Accounts.FindOrAdd(Guid.NewGuid().ToByteArray()).Id);
        Post("gamestart", $$"""{"character_id":{{character}}, "name":"{{name}}"}""");
        Id = Get("player_get")["id"].AsInt;
        Matching = new MatchingConnection(() => Id) { Listener = this };
        Line = new BattleConnection(() => Id);
        host.Stepped += Step;
        host.Restarted += Reconnect;
    }

    public int Id { get; }

    public MatchingConnection Matching { get; }

    /// <summary>The connection to the battle server; a test may send through it what no honest client would.</summary>
    public BattleConnection Line { get; private set; }

    /// <summary>The battle as this side sees it, from the redirect on.</summary>
    public MultiBattleManager? Battle { get; private set; }

    /// <summary>False keeps it connected but still, so that the test can move through <see cref="Battle"/>.</summary>
    public bool Plays { get; set; } = true;

    /// <summary>It only ends its turns, so that the other side can win in peace.</summary>
    public bool IsPassive { get; set; }

    /// <summary>The longest pause between two moves, in seconds.</summary>
    public float Pause { get; set; } = 1;

    /// <summary>What a screen would have been told, such as "exit 123", "state 123 0", "result 123" or "error …".</summary>
    public List<string> Heard { get; } = [];

    /// <summary>Queues for a battle of a kind and waits until the server has let it in.</summary>
    public void Match(int kind = UserData.BATTLE_RANK) => Enter(Post("battle_enter", $$"""{"kind":{{kind}}, "deck_id":1}"""));

    /// <summary>Opens a room, enters it, and tells its number.</summary>
    public int CreateRoom() => Enter(Post("battle_enter", """{"kind":3}"""))["room_id"].AsInt;

    public void JoinRoom(int room) => Enter(Post("battle_enter", $$"""{"kind":3, "room_id":{{room}}}"""));

    public void Watch(int room) => Enter(Post("watch_enter", $$"""{"room_id":{{room}}}"""));

    /// <summary>Declares itself ready in its room.</summary>
    public void Ready() => Matching.Ready(deckId: 1);

    public void Surrender() => Battle!.Surrender(Battle.GetSelfPid());

    /// <summary>Is gone without a word, as when its program is ended.</summary>
    public void Vanish()
    {
        Matching.Disconnect();
        Line.Disconnect();
        Battle = null;
    }

    /// <summary>Comes back into its battle and rebuilds it from the room's log.</summary>
    public void Return()
    {
        Vanish();
        var detail = Get("player_get")["state"]["detail"];
        Line = new BattleConnection(() => Id);
        Battle = detail["npc"].AsBool ? new MultiNpcBattleManager(this, Line) : new MultiBattleManager(this, Line);
        Battle.Ready(_battleUrl);
    }

    /// <summary>Collects the result of its battle, after which it may fight again.</summary>
    public JSONObject Collect() => Post("battle_complete");

    /// <summary>Calls the game API as this player; a refusal is thrown.</summary>
    public JSONObject Post(string endpoint, string body = "{}") => Call("POST", endpoint, body);

    /// <summary>As <see cref="Post"/>, with the query's arguments written as JSON.</summary>
    public JSONObject Get(string endpoint, string arguments = "{}") => Call("GET", endpoint, arguments);

    public void ChangePlayer(Action<IPlayerScope> change) =>
        _host.Server.ChangeAsync(call => change(call.FindPlayer(Id)!)).GetAwaiter().GetResult();

    void MatchingServer.EventListener.onMatch(string battleUrl)
    {
        _battleUrl = battleUrl;
        Return();
    }

    void MatchingServer.EventListener.onEnter(BattleServer.PlayerInfo player) => Heard.Add($"enter {player.uid}");

    void MatchingServer.EventListener.onExit(BattleServer.PlayerInfo? player) => Heard.Add($"exit {player?.uid}");

    void MatchingServer.EventListener.onPlayerStateChanged(BattleServer.PlayerInfo player) => Heard.Add($"state {player.uid} {player.state}");

    void MatchingServer.EventListener.onDisconnect() => Heard.Add("disconnect");

    public void onError(string error) => Heard.Add($"error {error}");

    public void onStateChanged(Game.Battle.Rules.BattleManager.Player player, int state) => Heard.Add($"state {player.uid} {state}");

    public void onGameResult(Game.Battle.Rules.BattleManager.Player player) => Heard.Add($"result {player.uid}");

    private JSONObject Enter(JSONObject reply)
    {
        var isIn = false;
        Vanish();
        Matching.Connect(reply["url"].Value, () => isIn = true);
        _host.AdvanceUntil(() => isIn, "The matching server never lets the rival in.");
        return reply;
    }

    private void Reconnect()
    {
        if (Line.IsConnected && _host.ServerOutlivesClient)
        {
            Return();
        }
        else
        {
            Vanish();
        }
    }

    private void Step()
    {
        Matching.Update();
        Line.Update();
        if (!Plays || !Line.IsConnected || Battle is not { } battle || battle.IsWatch() || battle.IsAwaitingRedraw())
        {
            return;
        }

        (battle as MultiNpcBattleManager)?.EnemyAction();
        if ((_rest -= Clock.RealDelta) > 0)
        {
            return;
        }

        _rest = _random.NextSingle() * Pause;
        if (IsPassive && battle.GetSelfPlayer()!.isPreTurn)
        {
            battle.EndPreTurn(battle.GetSelfPid());
        }
        else if (IsPassive && battle.IsSelfTurn() && battle.IsDuringTurn())
        {
            battle.EndTurn();
        }
        else
        {
            RandomMoves.Make(battle, _random);
        }
    }

    private JSONObject Call(string verb, string endpoint, string arguments) => AtServer(call =>
    {
        var account = call.Records.Accounts.Find(_account)!;
        var caller = account.Player is { } player
            ? new PlayerCall(call.World, call.Records, Arguments.FromBody(arguments), account, call.FindPlayer(player)!.Player)
            : new AccountCall(call.World, call.Records, Arguments.FromBody(arguments), account);
        return JSON.Parse(Encoding.UTF8.GetString(Reply.Success(ApiMethod.Find(verb, endpoint)!.Run(caller)).Body))!["ret"];
    });

    private T AtServer<T>(Func<Call, T> work)
    {
        T result = default!;
        _host.Server.ChangeAsync(call => result = work(call)).GetAwaiter().GetResult();
        return result;
    }
}
