using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        // The sides whose spells or skills an immunity keeps off, seen from its holder.
        private const int OwnSide = 1;
        private const int OtherSide = 2;

        /// <summary>
        /// The targets that are left once the skills that protect them have had their say. Every protection looks at
        /// all of the given targets, also at those that another one has taken out already.
        /// </summary>
        public int[] ExclusionSpellTarget(int[] target, Card? card, SpellData.SpellEffect spell, TargetMask targetMask)
        {
            List<int> left = [.. target];
            var activated = new ActivateSkillTable();

            if (!targetMask.IsSelectable(TargetMask.LAST_TARGET) && spell.func != SpellData.FUNC_SACRIFICE)
            {
                // By the exact class: what a monster does is neither spell nor skill and passes.
                var isSpell = spell.GetType() == typeof(SpellData.SpellEffect);
                var isSkill = spell.GetType() == typeof(SkillData.SkillEffect);
                if (isSpell && !targetMask.IsSelectable(TargetMask.SELF_DECK) && !targetMask.IsSelectable(TargetMask.ENEMY_DECK))
                {
                    Reflect(target, left, activated);
                }

                if (isSpell)
                {
                    Protect(SpellData.FUNC_SPELL_INVALID, (gid, shield) => IsAgainst(shield, gid) && shield.args[1] != card?.GetNumber());
                }

                if (isSkill)
                {
                    Protect(SpellData.FUNC_SKILL_INVALID, (gid, shield) => gid != card?.gid && IsAgainst(shield, gid));
                }

                if (isSpell || isSkill)
                {
                    Protect(SpellData.FUNC_SS_INVALID, (gid, shield) => gid != card?.gid && IsAgainst(shield, gid));
                }
            }

            if (spell.func == SpellData.FUNC_BREAK)
            {
                Protect(SpellData.FUNC_BREAK_INVALID, (gid, _) => gid != card?.gid && manager.GetPlayer(gid) is null);
            }

            foreach (var row in activated.rows)
            {
                ReportProtection(row);
            }

            return [.. left];

            void Protect(int func, Func<int, SkillData.SkillEffect, bool> isProtected)
            {
                foreach (var gid in target)
                {
                    var holder = manager.GetPlayer(gid);
                    var onField = manager.GetCard(gid, true);
                    if ((holder?.GetSkillEffect(func) ?? onField?.GetSkillEffect(func)) is { } shield && isProtected(gid, shield))
                    {
                        left.Remove(gid);
                        activated.Add(holder?.GetEnchanter(shield) ?? onField?.GetEnchanter(shield), gid, shield);
                    }
                }
            }
        }

        /// <summary>Turns a spell against the other player back on the side that cast it.</summary>
        private void Reflect(int[] target, List<int> left, ActivateSkillTable activated)
        {
            if (enemy.GetSkillEffect(SpellData.FUNC_SPELL_REFLECTION) is not { } mirror)
            {
                return;
            }

            foreach (var gid in target.Where(gid => gid == enemy.gid))
            {
                var mask = mirror.GetTargetMask();
                var covered = enemy.GetAllTargetGids(null, mask, null);
                left.RemoveAll(covered.Contains);
                left.AddRange(GetAllTargetGids(null, mask, null));
                activated.Add(enemy.GetEnchanter(mirror), gid, mirror);
            }
        }

        private bool IsAgainst(SkillData.SkillEffect shield, int gid)
        {
            var isOwn = gid == this.gid || GetCard(gid, false) is not null;
            return (shield.args[0] & (isOwn ? OwnSide : OtherSide)) != 0;
        }

        private void ReportProtection(ActivateSkillTable.Row row)
        {
            var owner = GetCard(row.card.gid, false) is null ? enemy : this;
            var skill = row.card.GetSkill();
            manager.DispatchSkill(owner, row.card, skill, false);
            foreach (var (gid, shield) in row.targets)
            {
                ReportTarget(gid, shield);
            }

            manager.DispatchSkill(owner, row.card, skill, true);
        }

        /// <summary>The protecting cards in the order in which they first acted, each with what it protected.</summary>
        public sealed class ActivateSkillTable
        {
            private readonly Dictionary<int, SkillData.SkillEffect> _shields = [];

            public readonly List<Row> rows = [];

            public sealed record Row(Card card, List<(int Gid, SkillData.SkillEffect Shield)> targets);

            /// <summary>Notes a protected target; one that several skills protect shows the first of them.</summary>
            public void Add(Card? card, int target, SkillData.SkillEffect shield)
            {
                _shields.TryAdd(target, shield);
                if (card is null)
                {
                    return;
                }

                var row = rows.Find(row => row.card == card);
                if (row is null)
                {
                    rows.Add(row = new Row(card, []));
                }

                row.targets.Add((target, _shields[target]));
            }
        }
    }
}
