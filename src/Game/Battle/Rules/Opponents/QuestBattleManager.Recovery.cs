namespace Quorvel.Game.Battle.Rules;

// A battle that was killed comes back from its saved records. The user's are executed again; the opponent makes its
// moves anew, which come out the same since every choice of it draws from the battle's generator.
public partial class QuestBattleManager
{
    private IBattleLogs? _battleLogs;
    private bool inRecovery;

    // How many records of each player are saved and how many this engine has made. Only what goes beyond is new.
    private int[] _savedCount = new int[PLAYER_NUM];
    private readonly int[] _madeCount = new int[PLAYER_NUM];

    // The opponent's records up to here are made without a pause.
    private int _silentCount;

    /// <summary>Where the records of a battle are kept while it runs.</summary>
    public interface IBattleLogs
    {
        /// <summary>The saved records of the running battle, oldest first.</summary>
        IReadOnlyList<JSONObject> GetBattleLogs();

        void AddBattleLog(JSONObject log);
    }

    /// <summary>Saves every record from now on; null ends that.</summary>
    public void EnableLogging(IBattleLogs? logs) => _battleLogs = logs;

    public bool RequireRecovery() => _battleLogs is { } logs && logs.GetBattleLogs().Count > 0;

    /// <summary>Brings the battle, which has just started, to where its saved records end.</summary>
    public void Recovery()
    {
        if (_battleLogs is null)
        {
            return;
        }

        List<JSONObject> saved = [.. _battleLogs.GetBattleLogs()];
        CountSaved(saved);
        inRecovery = true;
        foreach (var log in saved.Where(IsOfUser))
        {
            ExecuteLog(log);
        }

        inRecovery = false;
    }

    /// <summary>All that the battle follows from, together with its records. The opponent's deck stands in the tables.</summary>
    protected virtual JSONClass DescribeStart()
    {
        var user = player[User];
        var start = new JSONClass
        {
            ["opponent"] = enemy!.uid,
            ["type"] = enemy.rank,
            ["seed"] = GetRandomSeed(),
            ["first"] = rule.firstPlayerIdx,
            ["life"] = player.ToJSON(static side => side.life),
            ["rule"] = new JSONClass
            {
                ["joker_time"] = rule.enableJokerTime,
                ["force_joker"] = rule.enableForceJoker,
                ["continues"] = rule.continueCount,
            },
            ["deck"] = user.deck.ToJSON(Describe),
        };
        if (user.stack.Find(static card => card.isExtra) is { } extra)
        {
            start["extra_card"] = Describe(extra);
        }

        return start;

        static JSONObject Describe(Master.Card card) => ((int[])[card.GetId(), card.evoLv]).ToJSON();
    }

    public override void AddLog(JSONObject log)
    {
        if (IsSimulate())
        {
            return;
        }

        GameLog.Info($"AddLog {log}");
        var pid = IsOfUser(log) ? User : Opponent;
        if (++_madeCount[pid] > _savedCount[pid])
        {
            _battleLogs?.AddBattleLog(log);
        }
    }

    private static bool IsOfUser(JSONObject log) => log["pid"].AsInt == User;

    private void CountSaved(List<JSONObject> saved)
    {
        _savedCount = [saved.Count(IsOfUser), saved.Count(log => !IsOfUser(log))];

        // Stamps can come at any time. Every other record of the user means that what came before it is over; the
        // opponent's last record beyond that is played again for the user to see.
        var lastMove = saved.FindLastIndex(log => IsOfUser(log) && log["act"].Value != BattleAct.Stamp);
        var settled = saved.Take(lastMove + 1).Count(log => !IsOfUser(log));
        _silentCount = Math.Max(settled, _savedCount[Opponent] - 1);
    }

    private void RecoverEnemyTurn()
    {
        while (inRecovery && IsEnemyTurn && !isEnd)
        {
            if (_madeCount[Opponent] >= _silentCount)
            {
                inRecovery = false;
                return;
            }

            enemy!.Action();
        }
    }
}
