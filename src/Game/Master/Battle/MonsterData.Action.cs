namespace Quorvel.Game.Master;

public partial class MonsterData
{
    /// <summary>A pattern of actions as one state uses it.</summary>
    public class Action
    {
        public readonly IReadOnlyList<MonsterActionPatternData> acts;

        public Action(string patternId) => acts = MonsterActionPatternData.Get(patternId) is { Count: > 0 } rows
            ? rows
            : throw new FormatException("MonsterActionPattern not found " + patternId);

        public string GetId() => acts[0].id;

        /// <summary>The last step of the pattern.</summary>
        public int GetMaxSeq() => acts.Max(row => row.seq);
    }

    /// <summary>A pattern that runs whenever its countdown ends.</summary>
    public sealed class CounterAction : Action
    {
        /// <summary>The first countdown.</summary>
        public readonly int start;

        /// <summary>The countdown after each run.</summary>
        public readonly int interval;

        /// <summary>The countdown is written as one number for both, or as two joined by a slash.</summary>
        public CounterAction(string patternId, string countdown) : base(patternId)
        {
            var numbers = Array.ConvertAll(countdown.Split('/'), int.Parse);
            start = numbers[0];
            interval = numbers.Length > 1 ? numbers[1] : start;
        }

        internal static IReadOnlyList<CounterAction> ReadAll(JSONObject row)
        {
            List<CounterAction> actions = [];
            for (var i = 1; i <= MAX_COUNTER_ACTION; i++)
            {
                if (row.Name($"c{i}a") is { } patternId)
                {
                    actions.Add(new(patternId, row.Text("c" + i)));
                }
            }

            return actions;
        }
    }
}
