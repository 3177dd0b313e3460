namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public virtual void AddLog(JSONObject log)
    {
        if (!isSimulateMode)
        {
            logs.Add(log);
        }
    }

    /// <summary>The stored record itself: a key added to it stays in the log.</summary>
    public JSONObject GetLastLog() => logs[^1];

    public int GetLogCount() => logs.Count;

    /// <summary>What has been done since the running turn began.</summary>
    protected List<JSONObject> GetTurnLogs() => logs[(logs.FindLastIndex(static log => log["act"].Value == BattleAct.StartTurn) + 1)..];

    /// <summary>Performs the action that a record describes; an unknown one changes nothing.</summary>
    public void ExecuteLog(JSONObject log)
    {
        var pid = log["pid"].AsInt;
        var act = log["act"].Value;
        if (NamesItsPlayer(act) && GetPlayer(pid) is null)
        {
            return;
        }

        switch (act)
        {
            case BattleAct.Mulligan:
                Mulligan(pid);
                break;
            case BattleAct.StartTurn:
                StartTurn();
                break;
            case BattleAct.Put:
                Put(pid, log["gid"].AsInt, log["spell"].AsBool);
                break;
            case BattleAct.Attack:
                Attack(log["gid"].AsInt);
                break;
            case BattleAct.Summon:
                Summon();
                break;
            case BattleAct.Buff:
                PokerBuff(log["gid"].AsInt);
                break;
            case BattleAct.SelectTargets:
                SelectTargets([.. log["gid"].Childs.Select(gid => gid.AsInt)]);
                break;
            case BattleAct.CancelSelect:
                CancelSelect();
                break;
            case BattleAct.EndTurn:
                EndTurn();
                break;
            case BattleAct.EndPreTurn:
                EndPreTurn(pid);
                break;
            case BattleAct.Surrender:
                Surrender(pid);
                break;
            case BattleAct.Stamp:
                Stamp(pid, log["id"].AsInt);
                break;
            case BattleAct.Continue:
                Continue(pid);
                break;
        }
    }

    /// <summary>
    /// Whether a record acts for the given seat alone. Records from another machine have to pass this test first:
    /// most acts are carried out for the current player, whatever player they name.
    /// </summary>
    public bool IsActionOf(JSONObject log, int pid)
    {
        if (log["pid"] == null || log["pid"].AsInt != pid)
        {
            return false;
        }

        var act = log["act"].Value;
        var isAnyTime = act == BattleAct.Put ? IsPreTurn() : NamesItsPlayer(act);
        return isAnyTime || pid == currPlayerIdx;
    }

    private static bool NamesItsPlayer(string act) =>
        act is BattleAct.Put or BattleAct.Mulligan or BattleAct.EndPreTurn or BattleAct.Surrender or BattleAct.Stamp or BattleAct.Continue;

    private void Record(int pid, string act, params ReadOnlySpan<(string Key, JSONObject Value)> details)
    {
        if (isSimulateMode)
        {
            return;
        }

        var log = new JSONClass { ["pid"] = pid, ["act"] = act };
        foreach (var (key, value) in details)
        {
            log[key] = value;
        }

        AddLog(log);
    }
}
