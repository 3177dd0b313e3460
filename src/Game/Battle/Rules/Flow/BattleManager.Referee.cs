namespace Quorvel.Game.Battle.Rules;

// The actions trust their caller: they attack whom they are told to, and start a turn as often as they are asked. What comes
// from another machine has to be something that a player at the table could have done.
public partial class BattleManager
{
    /// <summary>Such a record is there for the server and the turn's clock, and is no action.</summary>
    public static bool IsBookkeeping(JSONObject log) => log["act"].Value is BattleAct.StartPreTurn or BattleAct.PlayerState;

    /// <summary>
    /// Performs a record of an online battle or its replay, unless no honest client can have sent it. Players, spectators
    /// and replays all come through here, so all skip the same records.
    /// </summary>
    public bool ExecutePeerLog(JSONObject log)
    {
        if (IsLegal(log))
        {
            ExecuteLog(log);
            return true;
        }
        // A move may have crossed the surrender that decided the battle.
        if (!IsBookkeeping(log) && !IsDecided())
        {
            GameLog.Warning($"A record that breaks the rules is skipped in turn {turnCnt}: {log["act"].Value}");
        }

        return false;
    }

    /// <summary>Whether the players have the lives that a record tells.</summary>
    public bool HasLives(JSONObject log) =>
        log["player"].Childs.All(entry => player.Find(side => side.uid == entry["uid"].AsInt) is not { } told || told.life == entry["life"].AsInt);

    /// <summary>Whether the side that a record names may take its action now.</summary>
    public bool IsLegal(JSONObject log)
    {
        if (currPlayer is null || log["pid"] == null || GetPlayer(log["pid"].AsInt) is not { } actor || !IsActionOf(log, actor.gid))
        {
            return false;
        }

        return log["act"].Value switch
        {
            BattleAct.Stamp => true,
            _ when IsDecided() => false,
            BattleAct.Surrender => true,
            BattleAct.Mulligan => actor.isPreTurn && CanMulligan(actor.gid),
            BattleAct.EndPreTurn => actor.isPreTurn,
            BattleAct.StartTurn => !duringTurn && !IsPreTurn(),
            BattleAct.Put => (duringTurn || actor.isPreTurn) && actor.FindHand(log["gid"].AsInt) is { } card && IsPlayable(card.gid),
            BattleAct.SelectTargets => duringTurn && actor.IsAnswer([.. log["gid"].Ints()]),
            BattleAct.Attack or BattleAct.Summon or BattleAct.Buff or BattleAct.CancelSelect or BattleAct.EndTurn => duringTurn,
            _ => false,
        };
    }

    /// <summary>A side has lost, even if an online battle still waits for the server's word.</summary>
    public bool IsDecided() => _isDecided || isEnd;
}
