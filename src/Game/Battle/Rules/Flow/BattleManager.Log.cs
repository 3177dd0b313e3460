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
            case "mulligan":
                Mulligan(pid);
                break;
            case "start_turn":
                StartTurn();
                break;
            case "put":
                Put(pid, log["gid"].AsInt, log["spell"].AsBool);
                break;
            case "attack":
                Attack(log["gid"].AsInt);
                break;
            case "summon":
                Summon();
                break;
            case "buff":
                PokerBuff(log["gid"].AsInt);
                break;
            case "select_targets":
                SelectTargets([.. log["gid"].Childs.Select(gid => gid.AsInt)]);
                break;
            case "cancel_select":
                CancelSelect();
                break;
            case "end_turn":
                EndTurn();
                break;
            case "end_pre_turn":
                EndPreTurn(pid);
                break;
            case "surrender":
                Surrender(pid);
                break;
            case "stamp":
                Stamp(pid, log["id"].AsInt);
                break;
            case "continue":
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
        var isAnyTime = act == "put" ? IsPreTurn() : NamesItsPlayer(act);
        return isAnyTime || pid == currPlayerIdx;
    }

    private static bool NamesItsPlayer(string act) =>
        act is "put" or "mulligan" or "end_pre_turn" or "surrender" or "stamp" or "continue";

    private void Record(int pid, string act, params ReadOnlySpan<(string Key, JSONObject Value)> details)
    {
        if (isSimulateMode)
        {
            return;
        }
        var log = new JSONClass { ["pid"] = new JSONData(pid), ["act"] = act };
        foreach (var (key, value) in details)
        {
            log[key] = value;
        }
        AddLog(log);
    }
}
