namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    public sealed partial class Simulator
    {
        /// <summary>One side of the table after a simulated turn. The first number that differs decides.</summary>
        public sealed record Score(int playerLife, int fieldCount, int fieldSkillCount, int fieldAtk, int fieldDef, int stackCount)
        {
            public static Score Of(Player player) => new(
                player.GetLife(),
                player.field.Count,
                player.field.Count(card => card.HasEffectiveSkill()),
                player.field.Sum(card => card.GetAtk()),
                player.field.Sum(card => card.GetDef()),
                player.stack.Count);

            /// <summary>Of two equal sides the one that has drawn more is better off.</summary>
            public static int Compare(Score a, Score b) => Math.Sign(
                (a.playerLife, a.fieldCount, a.fieldSkillCount, a.fieldAtk, a.fieldDef, -a.stackCount)
                    .CompareTo((b.playerLife, b.fieldCount, b.fieldSkillCount, b.fieldAtk, b.fieldDef, -b.stackCount)));
        }

        /// <summary>Both sides after a simulated turn.</summary>
        public record Result(Score own, Score other)
        {
            /// <summary>What leaves the opponent worse is better; then what leaves the owner better.</summary>
            public static int Compare(Result a, Result b)
            {
                var other = Score.Compare(b.other, a.other);
                return other != 0 ? other : Score.Compare(a.own, b.own);
            }
        }

        /// <summary>A simulated turn with the targets that were tried; null for a play without any.</summary>
        public sealed record TargetResult(List<int>? target, Result result) : Result(result);
    }
}
