using Quorvel.Game.Battle.Rules;

namespace Quorvel.Tools.Battles;

/// <summary>A battle whose records can be read while it runs.</summary>
public class RecordedBattle(BattleManager.EventListener listener) : BattleManager(listener)
{
    public List<JSONObject> Records { get; } = [];

    public override void AddLog(JSONObject log)
    {
        Records.Add(log);
        base.AddLog(log);
    }
}
