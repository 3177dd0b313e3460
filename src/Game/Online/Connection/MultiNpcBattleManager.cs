using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>
/// An online battle against the server's computer opponent. This machine plays it, and sends its moves as it sends the
/// player's, so the room's log holds the whole battle.
/// </summary>
public sealed class MultiNpcBattleManager : MultiBattleManager
{
    /// <summary>The opponents' rows follow this id, one for each rank.</summary>
    private const int NpcIdBase = 80000;

    private Npc? npc;
    private Routine? action;
    private bool isTurnFirstAction = true;

    public MultiNpcBattleManager(EventListener listener, BattleConnection? server = null) : base(listener, server) =>
        AllowEnemyPlayerAction(true);

    /// <summary>All records come from here, so none can cross another.</summary>
    protected override bool RedrawsOnEcho => false;

    private bool IsNpcTurn => npc is not null && GetCurrentPlayer() == npc && !IsPreTurn();

    private bool MayNpcMove => IsNpcTurn && IsOnline && !IsDecided();

    public override BattleManager Clone()
    {
        var copy = (MultiNpcBattleManager)base.Clone();
        copy.npc = npc is null ? null : (Npc)copy.GetPlayer(npc.gid)!;
        copy.action = null;
        return copy;
    }

    public override void EntryPlayer(
        int uid, string name, string title, int skin, int rank, int attr, int life, DeckData.Deck deck, Master.Card? extraCard)
    {
        if ((attr & UserData.ATTR_NPC) == 0)
        {
            base.EntryPlayer(uid, name, title, skin, rank, attr, life, deck, extraCard);
            return;
        }

        npc = new Npc(this, NpcIdBase + Math.Max(1, RankData.GetData(rank).rank))
        {
            uid = uid,
            name = name,
            title = title,
            skin = skin,
            rank = rank,
            attr = attr,
            life = life == 0 ? INITIAL_PLAYER_LIFE : life,
        };
        npc.RegisterDeck(deck, extraCard);
        Enter(npc);
    }

    public override void StartTurn()
    {
        var turn = GetTurnCount();
        base.StartTurn();
        if (!IsApplying && IsNpcTurn && GetTurnCount() > turn)
        {
            npc!.StartTurn();
            isTurnFirstAction = true;
        }
    }

    public override void EndPreTurn(int pid)
    {
        base.EndPreTurn(pid);
        StartNpcTurn();
    }

    public override void EndTurn()
    {
        base.EndTurn();
        StartNpcTurn();
    }

    public override void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask)
    {
        base.DispatchSelectTarget(player, mode, card, mask);
        if (player is Npc asked)
        {
            // The records have answered all earlier questions.
            if (IsApplying)
            {
                asked.ClearIntrQueue();
            }

            asked.DispatchSelectTarget(player, mode, card, mask);
        }
    }

    /// <summary>Lets the computer make its next move after a pause such as a person would take. It may be called every frame.</summary>
    public void EnemyAction()
    {
        if (action is not null || !MayNpcMove)
        {
            return;
        }

        ScheduleMove(isTurnFirstAction ? Util.Rand(4000) + 1000 : Util.Rand(800) + 200);
        isTurnFirstAction = false;
    }

    /// <summary>The computer goes on from wherever the log has left it; in a new battle that is its pre-turn.</summary>
    protected override void OnCaughtUp()
    {
        if (npc is null)
        {
            return;
        }

        if (npc.GetSelectMode() == SELECT_NONE)
        {
            npc.ClearIntrQueue();
        }

        if (npc.isPreTurn)
        {
            npc.PreTurn();
        }
        else if (IsNpcTurn && IsDuringTurn())
        {
            npc.ResumeTurn(GetTurnLogs());
        }
        else
        {
            StartNpcTurn();
        }
    }

    private void StartNpcTurn()
    {
        if (!IsApplying && IsNpcTurn && !IsDuringTurn())
        {
            StartTurn();
        }
    }

    private void ScheduleMove(int msec) => action = Runnable.Delay(() =>
    {
        action = null;
        // The battle may have ended, or its screen closed, during the pause.
        if (!MayNpcMove)
        {
            return;
        }

        npc!.Action();
        if (npc.IsThinking)
        {
            ScheduleMove(0);
        }
    }, msec);

    /// <summary>The computer as an equal: its table row gives it habits, but neither more life nor a look at its pile.</summary>
    public sealed class Npc : QuestBattleManager.Npc
    {
        public Npc(BattleManager manager, int id) : base(manager, id)
        {
            life = INITIAL_PLAYER_LIFE;
            stackReadCount = 0;
            turnCounter.Clear();
            UseOwnGenerator(new Xorshift(Util.Rand(int.MaxValue)));
        }
    }
}
