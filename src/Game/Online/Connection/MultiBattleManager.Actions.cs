namespace Quorvel.Game.Online;

// An own action passes the very test that the other machines will put to its record. What they would skip is not done here
// either, so no slip of a screen or of the computer opponent can make the battles drift apart.
public partial class MultiBattleManager
{
    // Own actions that wait for the echo of the own redraw; null when none is awaited.
    private Queue<Action>? _afterRedraw;

    /// <summary>Records of both sides may cross, and the order of two redraws decides the hands.</summary>
    protected virtual bool RedrawsOnEcho => true;

    private bool IsLocal => !IsApplying && !IsSimulate();

    /// <summary>The own redraw is on its way through the server; actions taken meanwhile wait for it.</summary>
    public bool IsAwaitingRedraw() => _afterRedraw is not null;

    public void StartPreTurn() => BroadLog(NewRecord(selfPid, BattleAct.StartPreTurn));

    public override void StartGame()
    {
        base.StartGame();
        BroadPlayerLife();
    }

    public override void Mulligan(int pid)
    {
        if (!IsLocal || !RedrawsOnEcho)
        {
            Act(pid, BattleAct.Mulligan, () => base.Mulligan(pid));
        }
        else if (NewRecord(pid, BattleAct.Mulligan) is var record && _afterRedraw is null && MayTake(record))
        {
            _afterRedraw = [];
            BroadLog(record);
        }
    }

    public override void StartTurn() => Act(GetCurrentPlayerId(), BattleAct.StartTurn, base.StartTurn);

    public override void Put(int pid, int gid, bool spell) =>
        Act(CheckSide(pid), BattleAct.Put, () => base.Put(pid, gid, spell), gid);

    public override bool Attack(int gid)
    {
        var isOpened = false;
        Act(GetCurrentPlayerId(), BattleAct.Attack, () => isOpened = base.Attack(gid), gid);
        return isOpened;
    }

    public override void Summon() => Act(GetCurrentPlayerId(), BattleAct.Summon, base.Summon);

    public override void PokerBuff(int gid) => Act(GetCurrentPlayerId(), BattleAct.Buff, () => base.PokerBuff(gid), gid);

    /// <summary>An answer that the choice does not allow gives the choice up, so that the turn can go on.</summary>
    public override void SelectTargets(int[] gids)
    {
        if (!Act(GetCurrentPlayerId(), BattleAct.SelectTargets, () => base.SelectTargets(gids), gids.ToJSON()) && GetSelectMode() != SELECT_NONE)
        {
            CancelSelect();
        }
    }

    public override void CancelSelect() => Act(GetCurrentPlayerId(), BattleAct.CancelSelect, base.CancelSelect);

    public override void EndPreTurn(int pid) => Act(CheckSide(pid), BattleAct.EndPreTurn, () => base.EndPreTurn(pid));

    public override void EndTurn() => Act(CheckSide(GetCurrentPlayerId()), BattleAct.EndTurn, base.EndTurn);

    public override void Surrender(int pid) => Act(CheckSide(pid), BattleAct.Surrender, () => base.Surrender(pid));

    public override void Stamp(int pid, int stampId) => Act(CheckSide(pid), BattleAct.Stamp, () => base.Stamp(pid, stampId));

    private static JSONClass NewRecord(int pid, string act) => new() { ["pid"] = pid, ["act"] = act };

    private bool MayActFor(int pid) => pid == selfPid || allowEnemyPlayerAction;

    private int CheckSide(int pid) =>
        !IsLocal || isWatch || MayActFor(pid) ? pid : throw new InvalidOperationException("not allowd enemy action");

    private bool MayTake(JSONObject record) => !isWatch && MayActFor(record["pid"].AsInt) && IsLegal(record);

    /// <summary>Takes an action and sends its record; false when it was not taken.</summary>
    private bool Act(int pid, string act, Action action, JSONObject? gid = null)
    {
        if (!IsLocal)
        {
            action();
            return true;
        }

        if (_afterRedraw is not null)
        {
            _afterRedraw.Enqueue(() => Act(pid, act, action, gid));
            return false;
        }

        var draft = NewRecord(pid, act);
        if (gid is not null)
        {
            draft["gid"] = gid;
        }

        if (!MayTake(draft))
        {
            return false;
        }

        // Described beforehand, while a card that is played still lies in the hand.
        var targets = gid is null ? null : (gid is JSONArray ? gid.Ints() : [gid.AsInt]).ToJSON(Describe);
        Run(action);
        var record = GetLastLog();
        if (targets is not null)
        {
            record["targets"] = targets;
        }

        BroadLog(record);
        return true;
    }

    private void CatchUpAfterRedraw()
    {
        var waiting = _afterRedraw!;
        _afterRedraw = null;
        while (waiting.TryDequeue(out var action))
        {
            action();
        }
    }

    /// <summary>Says what an id stands for, to whoever reads the battle's log; no program needs it.</summary>
    private JSONObject Describe(int gid) => (GetPlayer(gid), GetCard(gid, fieldOnly: false)) switch
    {
        ({ } side, _) => new JSONClass { ["uid"] = side.uid },
        (_, { } card) => new JSONClass { ["cid"] = card.GetId(), ["elv"] = card.evoLv },
        _ => new JSONClass { ["gid"] = gid },
    };

    private void BroadLog(JSONObject record)
    {
        Broad(record);
        BroadPlayerLife();
    }

    /// <summary>Tells the lives that have changed since either side last told them.</summary>
    private void BroadPlayerLife()
    {
        var changed = player.FindAll(side => lastPlayerLife[side.gid] != side.life);
        if (changed.Count == 0 || IsSimulate())
        {
            return;
        }

        var lives = changed.ToJSON(static side => new JSONClass { ["uid"] = side.uid, ["life"] = side.life });
        NoteLives(lives);
        Broad(new JSONClass { ["act"] = BattleAct.PlayerState, ["player"] = lives });
    }

    private void Broad(JSONObject record)
    {
        if (IsOnline && !isWatch && !IsSimulate())
        {
            _underWay++;
            _server.Broad(record);
        }
    }
}
