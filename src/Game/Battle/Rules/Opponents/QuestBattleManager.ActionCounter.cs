using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    /// <summary>The countdown to one of the opponent's actions. A pattern without steps left repeats its last one, or starts again.</summary>
    public sealed class ActionCounter(MonsterData.Action? action, int start, int interval, bool loopSeq)
    {
        public ActionCounter(MonsterData.CounterAction action) : this(action, action.start, action.interval, false) { }

        public MonsterData.Action? action { get; } = action;

        public int interval { get; } = interval;

        /// <summary>Ticks left; the action is due at 0.</summary>
        public int count { get; set; } = start;

        /// <summary>The step of the pattern that comes next, counted from 1.</summary>
        public int seq { get; private set; } = 1;

        public MonsterActionPatternData? GetCurrent() => action?.acts.FirstOrDefault(act => act.seq == seq);

        public string GetName() => GetCurrent()?.skill?.name ?? "";

        public string GetDesc() => GetCurrent()?.skill?.GetDesc() ?? "";

        public ActionCounter Clone() => (ActionCounter)MemberwiseClone();

        internal void NextSeq()
        {
            var last = action?.GetMaxSeq() ?? 0;
            seq = seq < last ? seq + 1 : loopSeq ? 1 : last;
        }
    }
}
