using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>One card in play, with its present attack and defence.</summary>
    public sealed class Card : Master.Card
    {
        public int gid;
        public int atk;
        public int def;
        public int canAttackCnt;
        public readonly int sleeve;

        /// <summary>A friend's card that was added to the deck.</summary>
        public readonly bool isExtra;

        // Most cards never carry an enchant, and the opponents copy whole battles.
        private List<Enchant>? _enchant;

        public Card(int gid, int cardId, int evoLv, int sleeve, bool isExtra)
            : this(gid, new Master.Card(cardId, 1, 1, evoLv), sleeve, isExtra) { }

        public Card(int gid, Master.Card card, int sleeve, bool isExtra) : base(card)
        {
            this.gid = gid;
            this.sleeve = sleeve;
            this.isExtra = isExtra;
            Init();
        }

        public Card(Card other) : base(other)
        {
            gid = other.gid;
            atk = other.atk;
            def = other.def;
            canAttackCnt = other.canAttackCnt;
            sleeve = other.sleeve;
            isExtra = other.isExtra;
            _enchant = other._enchant?.ConvertAll(enchant => enchant.Clone());
        }

        /// <summary>The enchants on the card, oldest first.</summary>
        public IReadOnlyList<Enchant> enchant => _enchant ?? (IReadOnlyList<Enchant>)[];

        public int GetGid() => gid;

        public override int GetAtk() => atk;

        public override int GetDef() => def;

        public int GetDefaultDef() => base.GetDef();

        /// <summary>Sets attack, defence and attacks back to what the card is printed with; enchants stay.</summary>
        public void Init()
        {
            atk = base.GetAtk();
            def = base.GetDef();
            canAttackCnt = GetMaxAttackCount();
        }

        public int GetMaxAttackCount() =>
            _enchant is null ? 1 : 1 + _enchant.OfType<AtkIncEnchant>().Sum(increase => increase.GetInc());

        public bool CanAttack() => canAttackCnt > 0;

        public void Damage(int attack) => def = Math.Max(def - attack, 0);

        public void Enchant(Enchant enchant)
        {
            switch (enchant)
            {
                case BuffEnchant buff:
                    var (oldAtk, oldDef) = (atk, def);
                    atk = Math.Max(atk + buff.GetAtk(), 0);
                    def = Math.Max(def + buff.GetDef(), 0);
                    // Only what really changed is taken back later.
                    buff.SetRecoveryStatus(oldAtk - atk, oldDef - def);
                    break;
                case AtkIncEnchant increase:
                    canAttackCnt = Math.Max(canAttackCnt + increase.GetInc(), 0);
                    break;
            }

            (_enchant ??= []).Add(enchant);
        }

        public void RemoveEnchant(Enchant enchant)
        {
            switch (enchant)
            {
                case BuffEnchant buff:
                    atk = Math.Max(atk + buff.GetRecoveryAtk(), 0);
                    def = Math.Max(def + buff.GetRecoveryDef(), 0);
                    break;
                case AtkIncEnchant increase:
                    canAttackCnt = Math.Max(canAttackCnt - increase.GetInc(), 0);
                    break;
            }

            _enchant?.Remove(enchant);
        }

        /// <summary>Drops all enchants without taking anything back.</summary>
        public void ClearEnchant() => _enchant = null;

        /// <summary>The steps of the card's own skill and then those of the lent ones.</summary>
        public IReadOnlyList<SkillData.SkillEffect> GetSkillEffects()
        {
            var own = GetSkill()?.effects ?? [];
            return _enchant is null ? own : [.. own, .. _enchant.OfType<SkillEnchant>().SelectMany(lent => lent.GetSkill().effects)];
        }

        /// <summary>The first step with this function, of the card's own skill or else of a lent one.</summary>
        public SkillData.SkillEffect? GetSkillEffect(int skillFunc) => GetSkills()
            .Select(skill => skill.GetSkillEffect(skillFunc))
            .FirstOrDefault(effect => effect is not null);

        [Vocabulary]
        public bool HasSkill(int skillFunc) => GetSkillEffect(skillFunc) is not null;

        /// <summary>The skill, own or lent, that a step belongs to.</summary>
        public SkillData? GetSkill(SkillData.SkillEffect skillEffect) =>
            GetSkills().FirstOrDefault(skill => skill.HasSkillEffect(skillEffect));

        /// <summary>The card itself for its own skill, else whoever lent it.</summary>
        public Card? GetEnchanter(SkillData skill) =>
            skill == GetSkill() ? this : SkillEnchant.Find(enchant, skill)?.GetEnchanter();

        public Card? GetEnchanter(SkillData.SkillEffect skillEffect) =>
            GetSkill(skillEffect) is { } skill ? GetEnchanter(skill) : null;

        /// <summary>Whether the card still has a skill that can act once the card lies on the field.</summary>
        public bool HasEffectiveSkill() => GetSkills().Any(IsEffectiveSkill);

        public bool IsEffectiveSkill(SkillData skill) => skill.effects.Any(effect =>
            effect.continueFlag == SpellData.NOT_CONTINUE
            && (effect.trigger == 0 || (effect.trigger & ~(SkillData.TRIGGER_PUT | SkillData.TRIGGER_BREAK)) != 0));

        internal void RefreshReference(BattleManager manager) => _enchant?.ForEach(e => e.RefreshReference(manager));

        private IEnumerable<SkillData> GetSkills()
        {
            if (GetSkill() is { } own)
            {
                yield return own;
            }

            foreach (var lent in enchant.OfType<SkillEnchant>())
            {
                yield return lent.GetSkill();
            }
        }
    }
}
