using Quorvel.Engine.Assets;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// What all battle screens share. It decides no rule: gestures go through the current input state to the engine, and what
/// the engine reports is queued in the effector, which holds the input back until the table has caught up. A variant
/// brings the engine and its players, and calls the engine's Ready.
/// </summary>
public abstract partial class BattleScene : SceneBase, BattleManager.EventListener
{
    private const int DefaultStage = 2000;

    private StateController? currCtrl;
    private bool disableShuffle;

    /// <summary>No state is entered before the first one has been chosen.</summary>
    protected bool disableChangeState = true;

    /// <summary>Set while saved records run: marks and counters wait for their end.</summary>
    protected bool disableRefresh;

    protected int jokerTimeJokerCount;
    protected int jokerTimeAllCount;

    public BattleManager battleManager { get; private set; } = null!;

    public BattleEffector effector { get; private set; } = null!;

    public BattleLog battleLog { get; private set; } = null!;

    public StatePreTurn statePreTurn { get; protected set; } = null!;

    public StateTurnPlay stateTurnPlay { get; protected set; } = null!;

    public StateTurnEnd stateTurnEnd { get; protected set; } = null!;

    public StateTurnWait stateTurnWait { get; protected set; } = null!;

    public StateSelectTarget stateSelectTarget { get; protected set; } = null!;

    public StateResult stateResult { get; protected set; } = null!;

    /// <summary>The table lags behind the engine. A skill's targets may be chosen all the same.</summary>
    public bool disableInput => effector.IsAnimating() && !IsChoosing(BattleManager.SELECT_SKILL);

    public virtual void ChangeState(StateController ctrl)
    {
        if (disableChangeState)
        {
            return;
        }

        currCtrl?.onEnd();
        currCtrl = ctrl;
        ctrl.onStart();
    }

    public bool IsState(StateController ctrl) => currCtrl == ctrl;

    public virtual BattleManager.Player GetSelfPlayer() =>
        battleManager.GetSelfPlayer() ?? throw new InvalidOperationException("The battle has not started");

    /// <summary>Whether the player's moves are made on this screen.</summary>
    public virtual bool IsControlled(BattleManager.Player player) => battleManager.IsSelf(player);

    public virtual void PlayBgm() => Sound.PlayBgm("sound/bgm/bgm_battle_08", true);

    public void SetJokerTimeParam(float param) => jokerTimeView.SetJokerTimeParam(param);

    /// <summary>Leaves the screen with the result set so far.</summary>
    public virtual void FinishBattle() => Loading.StartLoading(true, () =>
    {
        Sound.StopSe();
        Finish();
    });

    /// <summary>Ends the own turn when its time is up.</summary>
    public void CheckTimeLimit()
    {
        var remaining = battleManager.GetTurnRemTime();
        btnTurnEnd.SetRemTime(remaining);
        if (remaining == 0 && !IsState(stateTurnEnd) && !battleManager.IsEnd())
        {
            DragEndHandItem(false);
            ChangeState(stateTurnEnd);
        }
    }

    /// <summary>Runs an action after some milliseconds, unless the screen has gone by then.</summary>
    public Routine Later(int msec, Action action) => Runnable.Delay(action, msec, Object);

    protected virtual BattleManager CreateManager() => new(this);

    protected override void onLoad(Action onComplete)
    {
        // The loading picture may still be fading in, and the unfilled layout would show through it.
        base.canvas.SetActive(false);
        AssetManager.AsyncLoad<Template>(BattleStage.PathOf(GetStageId()), _ =>
        {
            base.canvas.SetActive(true);
            onComplete();
        });
    }

    protected override void onCreate()
    {
        jokerTimeJokerCount = GetIntent().Get("jokerTimeJokerCount", 2);
        jokerTimeAllCount = GetIntent().Get("jokerTimeAllCount", 3);
        disableShuffle = GetIntent().Get("disableShuffle", false);
        AllowSceneStack(false);
        EnableBackKey(true);

        statePreTurn = new(this);
        stateTurnPlay = new(this);
        stateTurnEnd = new(this);
        stateTurnWait = new(this);
        stateSelectTarget = new(this);
        stateResult = new(this);
        battleManager = CreateManager();
        BindViews();
        battleLog = new();
        effector = new(this);
        effector.SetOnSummonClickListener(onSummonClick);
        effector.SetStage(GetStageId());
    }

    protected override void onUpdate()
    {
        effector.Update();
        _handDrag.Update();
        EndLostCardTouch();
        currCtrl?.onUpdate();
    }

    private int GetStageId() => GetIntent().Get("stageId", DefaultStage);
}
