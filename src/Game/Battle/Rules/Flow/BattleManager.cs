using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Rules;

/// <summary>
/// The rules of one battle. The same rule, seed, players and records give the same battle on every machine, so
/// nothing here may depend on a clock, on another generator or on the order of a set or dictionary.
/// </summary>
public partial class BattleManager
{
    public const int PLAYER_NUM = 2;
    public const int INITIAL_PLAYER_LIFE = BattleFigures.FullLife;
    public const int FIELD_CARD_MAX = 5;
    public const int TURN_END_LIMIT_TIME = BattleFigures.TurnSeconds * 1000;
    public const int PRETURN_CARD_MAX = 2;

    public const int SELECT_NONE = 0;
    public const int SELECT_SPELL = 1;
    public const int SELECT_ATTACK = 2;
    public const int SELECT_SUMMON = 3;
    public const int SELECT_BUFF = 4;
    public const int SELECT_SKILL = 6;
    public const int SELECT_JOKER_TIME = 7;

    protected List<Player> player = [];
    protected Rule rule = new();
    protected int selfPid;
    protected bool isEnd;

    private readonly List<JSONObject> logs = [];
    private Xorshift rand = new();
    private Player? currPlayer;
    private int currPlayerIdx;
    private int gidCount;
    private int lastDeckGid;
    private int drawNum;
    private int turnCnt;
    private int winPid;
    private bool duringTurn;
    private bool isReady;
    private bool isSimulateMode;
    private long turnStartTime;
    private long overrideCurrentTime;

    // A side has lost. Online play ends only at the server's word, so this may be known before isEnd is set.
    private bool _isDecided;

    public BattleManager(EventListener listener) => Listener = listener;

    protected EventListener Listener { get; private set; }

    /// <summary>The player whose turn it is; there is one from the start of the game on.</summary>
    private Player CurrentPlayer => currPlayer ?? throw new InvalidOperationException("The battle has not started");

    public void SetEventListener(EventListener listener) => Listener = listener;

    public virtual void SetRule(Rule rule) => this.rule = rule;

    public Rule GetRule() => rule;

    /// <summary>Seeds the battle; 0 keeps the generator that the clock seeded.</summary>
    public void SetRandomSeed(int seed)
    {
        if (seed != 0)
        {
            rand = new Xorshift(seed);
        }
    }

    /// <summary>The battle's only source of chance: a number from 0 to max - 1.</summary>
    public int Rand(int max) => rand.Next(max);

    public void Shuffle<T>(List<T> list) => rand.Shuffle(list);

    public void SetSelfPid(int pid) => selfPid = pid;

    public int GetSelfPid() => selfPid;

    public void SimulateMode(bool enabled) => isSimulateMode = enabled;

    public bool IsSimulate() => isSimulateMode;

    public virtual void Ready()
    {
        DispatchReady();
        isReady = true;
    }

    public bool IsReady() => isReady;

    public Player? GetPlayer(int gid)
    {
        foreach (var p in player)
        {
            if (p.gid == gid)
            {
                return p;
            }
        }

        return null;
    }

    public Player? GetCurrentPlayer() => currPlayer;

    public int GetCurrentPlayerId() => currPlayerIdx;

    public Player? GetSelfPlayer() => GetPlayer(selfPid);

    public Player? GetEnemyPlayer() => GetPlayer(selfPid == 0 ? 1 : 0);

    public Player? GetWinPlayer() => GetPlayer(winPid);

    public bool IsSelf(Player player) => player == GetSelfPlayer();

    public bool IsSelfTurn() => currPlayerIdx == selfPid;

    public int GetRandomSeed() => rand.Seed;

    public bool IsEnd() => isEnd;

    public bool IsDuringTurn() => duringTurn;

    public int GetTurnCount() => turnCnt;

    public bool IsPreTurn() => rule.enablePreTurn && player.Exists(p => p.isPreTurn);

    public Card? GetCard(int gid, bool fieldOnly)
    {
        foreach (var p in player)
        {
            if (p.GetCard(gid, fieldOnly) is { } card)
            {
                return card;
            }
        }

        return null;
    }

    /// <summary>Takes a card out of the pile from which it is put; a card just made lies in none.</summary>
    public Card? DetachCard(Card card)
    {
        foreach (var p in player)
        {
            if (p.DetachCard(card) is { } detached)
            {
                return detached;
            }
        }

        if (!isSimulateMode)
        {
            GameLog.Info($"DetachCard not found {card.gid} {card.GetName()}");
        }

        return null;
    }

    public Card CreateCard(int cardId, int evoLv, int sleeve) => new(gidCount++, cardId, evoLv, sleeve, false);

    public Card CreateCard(Master.Card card, int sleeve) => new(gidCount++, card, sleeve, false);

    public virtual long GetCurrentTime() => overrideCurrentTime > 0 ? overrideCurrentTime : UnixTime.MSec();

    /// <summary>Replays drive the clock with this; 0 gives the clock back to the device.</summary>
    public void SetCurrentTime(long msec) => overrideCurrentTime = msec;

    /// <summary>Starts the turn's clock at the given time, a negative one meaning now.</summary>
    public void SetTurnStartTime(long msec)
    {
        if (rule.enableTimeLimit)
        {
            turnStartTime = msec < 0 ? GetCurrentTime() : msec;
        }
    }

    public int GetTurnTime() => turnStartTime == 0 ? 0 : (int)((GetCurrentTime() - turnStartTime) / 1000);

    /// <summary>Milliseconds left in this turn, -1 without a time limit. Whoever shows the battle ends the turn at 0.</summary>
    public int GetTurnRemTime() => turnStartTime == 0
        ? -1
        : (int)Math.Max(0, turnStartTime + TURN_END_LIMIT_TIME - GetCurrentTime());
}
