namespace Quorvel.Game.Battle.Rules;

// An action that is refused changes nothing and says nothing, but most still leave their record: a log that is
// played again has to meet the same refusals.
public partial class BattleManager
{
    /// <summary>Plays a card of the hand. What the card is decides how; the flag is only recorded.</summary>
    public virtual void Put(int pid, int gid, bool spell)
    {
        if (isEnd)
        {
            return;
        }

        player[pid].Put(gid);
        Record(pid, BattleAct.Put, ("gid", gid), ("spell", spell));
    }

    public void Put(int gid, bool spell) => Put(CurrentPlayer.gid, gid, spell);

    /// <summary>Opens the choice of what a card of the own field attacks.</summary>
    public virtual bool Attack(int gid)
    {
        if (isEnd)
        {
            return false;
        }

        var pid = CurrentPlayer.gid;
        var isOpened = CurrentPlayer.Attack(gid);
        Record(pid, BattleAct.Attack, ("gid", gid));
        return isOpened;
    }

    /// <summary>Opens the choice of the hand cards that summon.</summary>
    public virtual void Summon()
    {
        if (isEnd)
        {
            return;
        }

        CurrentPlayer.Summon();
        Record(CurrentPlayer.gid, BattleAct.Summon);
    }

    /// <summary>Opens the choice of the hand cards that strengthen a card of the own field.</summary>
    public virtual void PokerBuff(int gid)
    {
        if (isEnd)
        {
            return;
        }

        CurrentPlayer.PokerBuff(gid);
        Record(CurrentPlayer.gid, BattleAct.Buff, ("gid", gid));
    }

    /// <summary>Answers the open choice.</summary>
    public virtual void SelectTargets(int[] gids)
    {
        if (isEnd)
        {
            return;
        }

        var pid = CurrentPlayer.gid;
        CurrentPlayer.SelectTargets(gids);
        var chosen = new JSONArray();
        foreach (var gid in gids)
        {
            chosen.Add(gid);
        }

        Record(pid, BattleAct.SelectTargets, ("gid", chosen));
    }

    public virtual void CancelSelect()
    {
        CurrentPlayer.CancelSelect();
        Record(CurrentPlayer.gid, BattleAct.CancelSelect);
    }

    public virtual void Stamp(int pid, int stampId)
    {
        DispatchStamp(player[pid], stampId);
        Record(pid, BattleAct.Stamp, ("id", stampId));
    }

    /// <summary>Whether a card of the hand or the field can be used now.</summary>
    public bool IsPlayable(int gid)
    {
        if (IsPreTurn())
        {
            foreach (var p in player)
            {
                if (p.FindHand(gid) is { } card)
                {
                    return card.IsCreature() && p.CanPut();
                }
            }

            return false;
        }

        return CurrentPlayer.IsPlayable(gid);
    }

    /// <summary>Whether a put is left that the full field does not allow.</summary>
    public bool IsFieldCountOver(int pid)
    {
        var p = pid < 0 ? CurrentPlayer : player[pid];
        return p.putNum >= 1 && p.field.Count >= FIELD_CARD_MAX;
    }

    public int GetPokerHand() => CurrentPlayer.GetPokerHand();

    public bool CanSummon() => CurrentPlayer.CanSummon();

    public bool CanSummon(int gid) => CurrentPlayer.CanSummon(gid);

    public int GetSummonLv(IReadOnlyList<int> gids) => CurrentPlayer.GetSummonLv(gids);

    public Card? GetSummonCard(IReadOnlyList<int> gids) => CurrentPlayer.GetSummonCard(gids);

    public int CanPokerBuff(int gid) => CurrentPlayer.CanPokerBuff(gid);

    public int GetPokerBuffLv(int target, IReadOnlyList<int> gids) => CurrentPlayer.GetPokerBuffLv(target, gids);

    public Card? GetPokerBuffPreview(int target, IReadOnlyList<int> gids) => CurrentPlayer.GetPokerBuffPreview(target, gids);

    public int GetSelectMode() => CurrentPlayer.GetSelectMode();

    public bool CanCancelSelect() => CurrentPlayer.CanCancelSelect();
}
