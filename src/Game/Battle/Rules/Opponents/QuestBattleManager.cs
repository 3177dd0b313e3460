using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Rules;

/// <summary>A battle against the computer. The user is player 0, the opponent player 1.</summary>
public partial class QuestBattleManager : BattleManager
{
    /// <summary>The choice of targets for an action of the opponent's own.</summary>
    public const int SELECT_ACTION = 8;

    private const int User = 0;
    private const int Opponent = 1;
    private const int StepDelay = 500;

    private Enemy? enemy;
    private Routine? action;

    public QuestBattleManager(EventListener listener) : base(listener) => SetRule(new Rule());

    /// <summary>Hears about the battle and about the opponent's countdowns.</summary>
    public new interface EventListener : BattleManager.EventListener
    {
        /// <summary>The opponent's action counter at a position changed; null means that the position holds none.</summary>
        void onCounterChanged(Player player, int idx, ActionCounter? counter);
    }

    private bool IsEnemyTurn => enemy is not null && GetCurrentPlayer() == enemy;

    /// <summary>Battles against the computer never hurry the user.</summary>
    public override void SetRule(Rule rule)
    {
        rule.enableTimeLimit = false;
        base.SetRule(rule);
    }

    /// <summary>Adds a monster as the opponent, or puts the next one in the place of a beaten one.</summary>
    public Boss EntryBoss(int mid, int rank)
    {
        var isNext = enemy is not null;
        var boss = new Boss(this, mid, rank);
        enemy = boss;
        if (isNext)
        {
            Reopen();
            boss.isPreTurn = false;
            ReplacePlayer(Opponent, boss);
        }
        else
        {
            Enter(boss);
        }

        return boss;
    }

    /// <summary>Adds an opponent that plays a deck.</summary>
    public virtual Npc EntryNpc(int npcId, DeckData.Deck deck, int rank) => EntryNpc(new Npc(this, npcId), deck, rank);

    protected T EntryNpc<T>(T npc, DeckData.Deck deck, int rank) where T : Npc
    {
        npc.rank = rank;
        enemy = npc;
        npc.RegisterDeck(deck, null);
        Enter(npc);
        return npc;
    }

    public override void StartGame()
    {
        if (player[User] == enemy)
        {
            player.Reverse();
        }

        selfPid = User;
        GameLog.Info($"Battle {DescribeStart()}");
        base.StartGame();
    }

    /// <summary>The end of the user's pre-turn brings the opponent's, and that the first turn if it is the opponent's.</summary>
    public override void EndPreTurn(int pid)
    {
        base.EndPreTurn(pid);
        if (pid != enemy?.gid && IsPreTurn())
        {
            enemy?.PreTurn();
        }
        else if (IsEnemyTurn && !IsPreTurn())
        {
            StartTurn();
        }
    }

    public override void EndTurn()
    {
        if (isEnd)
        {
            return;
        }

        base.EndTurn();
        if (IsEnemyTurn)
        {
            StartTurn();
        }
    }

    public override void StartTurn()
    {
        if (isEnd)
        {
            return;
        }

        base.StartTurn();
        if (!IsEnemyTurn)
        {
            enemy?.DecrementCounter();
            return;
        }

        enemy!.StartTurn();
        RecoverEnemyTurn();
    }

    /// <summary>
    /// Lets the opponent take its next step after a pause, and a long thought go on frame by frame. It may be called
    /// every frame.
    /// </summary>
    public void EnemyAction()
    {
        if (action is null && IsEnemyTurn && !isEnd)
        {
            ScheduleStep(StepDelay, GetTurnCount());
        }
    }

    private void ScheduleStep(int msec, int turn) => action = Runnable.Delay(() =>
    {
        action = null;
        // The battle may have ended or moved on during the pause.
        if (!IsEnemyTurn || isEnd || GetTurnCount() != turn)
        {
            return;
        }

        enemy!.Action();
        if (enemy.IsThinking)
        {
            ScheduleStep(0, turn);
        }
    }, msec);

    public override void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask)
    {
        base.DispatchSelectTarget(player, mode, card, mask);
        (player as Enemy)?.DispatchSelectTarget(player, mode, card, mask);
    }

    public void DispatchCounterChanged(Player player, int idx, ActionCounter? counter) =>
        (Listener as EventListener)?.onCounterChanged(player, idx, counter);

    public override BattleManager Clone()
    {
        var copy = (QuestBattleManager)base.Clone();
        copy.enemy = enemy is null ? null : (Enemy)copy.GetPlayer(enemy.gid)!;
        copy.action = null;
        return copy;
    }
}
