using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>A modifier on a card or a player that lasts for a number of turn ends.</summary>
    public abstract class Enchant(int life, Card? enchanter)
    {
        /// <summary>The life of an enchant that never runs out.</summary>
        public const int INFINITE = -1;

        private const int WhileEnchanterStands = -2;

        private int life = life;
        private Card? enchanter = enchanter;

        public int GetLife() => life;

        /// <summary>The card that gave the enchant.</summary>
        public Card? GetEnchanter() => enchanter;

        public void DecLife()
        {
            if (life > 0)
            {
                life--;
            }
        }

        public bool IsBreak() => life == WhileEnchanterStands ? enchanter is null || enchanter.GetDef() < 1 : life == 0;

        public virtual Enchant Clone() => (Enchant)MemberwiseClone();

        /// <summary>The name of the effect that shows on the field while the enchant lasts.</summary>
        public virtual string? GetEffectPath() => null;

        /// <summary>Points a copied enchant at the copy of its enchanter.</summary>
        internal void RefreshReference(BattleManager manager)
        {
            if (enchanter is not null)
            {
                enchanter = manager.GetCard(enchanter.gid, false);
            }
        }
    }

    /// <summary>Changes attack and defence; on a player the defence is life.</summary>
    public class BuffEnchant(int atk, int def, int life, Card? enchanter) : Enchant(life, enchanter)
    {
        private int recAtk;
        private int recDef;

        public int GetAtk() => atk;

        public int GetDef() => def;

        public int GetRecoveryAtk() => recAtk;

        public int GetRecoveryDef() => recDef;

        /// <summary>Sets what is added back when the enchant ends.</summary>
        public void SetRecoveryStatus(int atk, int def) => (recAtk, recDef) = (atk, def);

        public bool IsPlus() => atk + def > 0;
    }

    /// <summary>A buff that hand cards paid for.</summary>
    public sealed class PokerBuffEnchant(int atk, int def, int life, Card? enchanter) : BuffEnchant(atk, def, life, enchanter);

    /// <summary>More attacks in each turn.</summary>
    public sealed class AtkIncEnchant(int inc, int life, Card? enchanter) : Enchant(life, enchanter)
    {
        public int GetInc() => inc;
    }

    /// <summary>Lends a skill.</summary>
    public sealed class SkillEnchant(SkillData skill, int life, Card? enchanter) : Enchant(life, enchanter)
    {
        public SkillData GetSkill() => skill;

        public bool HasSkill(int skillFunc) => GetSkillEffect(skillFunc) is not null;

        public SkillData.SkillEffect? GetSkillEffect(int skillFunc) => skill.GetSkillEffect(skillFunc);

        public override string? GetEffectPath() => skill.GetEffectPath();

        public static SkillEnchant? Find(IEnumerable<Enchant> enchants, SkillData skill) =>
            enchants.OfType<SkillEnchant>().FirstOrDefault(lent => lent.GetSkill() == skill);
    }

    /// <summary>Gives each card and player named a copy of the enchant of its own.</summary>
    public void AddEnchant(IReadOnlyList<int> gids, Enchant enchant, Player? actor)
    {
        foreach (var gid in gids)
        {
            foreach (var p in player)
            {
                if (p.AddEnchant(gid, enchant, actor))
                {
                    break;
                }
            }
        }
    }
}
