using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    private const int LargestHand = 7;

    /// <summary>An opening hand without a creature may be redrawn once while the pre-turn lasts.</summary>
    public bool CanMulligan(int pid) => IsPreTurn() && player[pid].CanMulligan();

    public virtual void Mulligan(int pid)
    {
        if (!CanMulligan(pid))
        {
            return;
        }

        player[pid].Mulligan();
        Record(pid, BattleAct.Mulligan);
    }

    public virtual void EndPreTurn(int pid)
    {
        player[pid].isPreTurn = false;
        Record(pid, BattleAct.EndPreTurn);
    }

    public virtual void StartTurn()
    {
        if (isEnd)
        {
            return;
        }

        var current = CurrentPlayer;
        var isFirstTurn = turnCnt == 0;
        if (rule.drawType == Rule.DRAW_47 && turnCnt % 2 == 0 && drawNum < LargestHand)
        {
            drawNum++;
        }

        turnCnt++;
        duringTurn = true;
        current.putNum = isFirstTurn && !rule.enablePlayFirstPut ? 0 : 1;
        foreach (var card in current.field)
        {
            card.canAttackCnt = card.GetMaxAttackCount();
        }

        DispatchTurnStart(current);

        foreach (var p in player)
        {
            RunTurnSkills(p, SkillData.TRIGGER_SELF_TURN, SkillData.TRIGGER_ENEMY_TURN);
        }

        if (!isEnd)
        {
            foreach (var card in current.ash.ToArray())
            {
                current.PutCard(card, true, true);
            }
        }

        if (!isEnd && !isFirstTurn)
        {
            current.Draw(0, null, true);
        }

        SetTurnStartTime(-1);
        Record(current.gid, BattleAct.StartTurn);
    }

    public virtual void EndTurn()
    {
        if (isEnd)
        {
            return;
        }

        var ended = CurrentPlayer;
        ended.CancelSelect();
        foreach (var p in player)
        {
            RunTurnSkills(p, SkillData.TRIGGER_SELF_TURN_END, SkillData.TRIGGER_ENEMY_TURN_END);
            p.extendSummon = 0;
        }

        UpdateEnchant(true);
        PassTurn();
        DispatchTurnEnd(ended);
        Record(ended.gid, BattleAct.EndTurn);
    }

    private void PassTurn()
    {
        currPlayerIdx = 1 - currPlayerIdx;
        currPlayer = player[currPlayerIdx];
        duringTurn = false;
    }

    private void RunTurnSkills(Player owner, int ownTrigger, int enemyTrigger)
    {
        var trigger = owner == currPlayer ? ownTrigger : enemyTrigger;
        foreach (var card in owner.field.ToArray())
        {
            owner.SkillEffect(trigger, card, null);
        }
    }

    /// <summary>Takes off what has run out; with <paramref name="decrement"/> every timed enchant first loses a turn.</summary>
    public void UpdateEnchant(bool decrement)
    {
        foreach (var p in player)
        {
            p.UpdateEnchant(decrement);
        }
    }

    /// <summary>Damages cards and players; a negative amount heals.</summary>
    public void Damage(IReadOnlyList<int> gids, int damage, Player? attacker)
    {
        if (isEnd)
        {
            return;
        }

        foreach (var gid in gids)
        {
            foreach (var p in player)
            {
                if (p.Damage(gid, damage, attacker))
                {
                    break;
                }
            }
        }
    }

    public void Break(IReadOnlyList<int> gids, Player? breaker)
    {
        foreach (var gid in gids)
        {
            foreach (var p in player)
            {
                if (p.Break(gid, breaker))
                {
                    break;
                }
            }
        }
    }

    public virtual void Surrender(int pid)
    {
        if (isEnd)
        {
            return;
        }

        var loser = player[pid];
        loser.isSurrender = true;
        Damage([loser.gid], loser.life, loser);
        Record(pid, BattleAct.Surrender);
    }

    public bool CanContinue(int pid) => player[pid].continueCount != 0 && !player[pid].isSurrender;

    /// <summary>
    /// Revives a beaten player and clears the other side's table; the turn passes to the revived player. What either side was in the
    /// middle of when the blow fell is given up.
    /// </summary>
    public void Continue(int pid)
    {
        if (!CanContinue(pid))
        {
            return;
        }

        var revived = player[pid];
        if (revived.continueCount > 0)
        {
            revived.continueCount--;
        }

        player.ForEach(static side => side.GiveUpPrograms());
        Reopen();
        Break(revived.enemy.field.ConvertAll(card => card.gid), null);
        Damage([revived.gid], -INITIAL_PLAYER_LIFE, null);
        if (pid != currPlayerIdx)
        {
            EndTurn();
        }

        Record(pid, BattleAct.Continue);
    }

    /// <summary>Whether the player, the current one for a negative id, still has a creature to put or an attack left.</summary>
    public bool IsPlayablePlayer(int pid)
    {
        var p = pid < 0 ? CurrentPlayer : player[pid];
        return p.hand.Exists(card => card.IsCreature() && IsPlayable(card.gid))
            || (!IsPreTurn() && p.field.Exists(card => card.canAttackCnt >= 1));
    }

    /// <summary>Lets a decided battle go on.</summary>
    protected void Reopen() => isEnd = _isDecided = false;

    /// <summary>
    /// Reports a beaten player. Once a side has lost the result stands: an effect that fells both has one winner.
    /// </summary>
    private void Defeat(Player loser, Player? breaker)
    {
        DispatchBreak(loser, null, breaker);
        if (!isEnd && !_isDecided)
        {
            _isDecided = true;
            DispatchGameResult(loser.enemy);
        }
    }
}
