/*
 * Keeps the enchants that lie on a player and on the cards of its field, from adding them to their
 * end. AddEnchant gives a target its own copy, and UpdateEnchant counts enchants down or just
 * sweeps out those that have run out. Both report the change through the manager first and then
 * check whether the loss of life or defence defeats the player or breaks the card. A break on the
 * field calls for another sweep, so these methods can run within each other.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        public virtual void Enchant(Enchant enchant)
        {
            if (enchant is BuffEnchant buff)
            {
                // The opposite amount is stored for the removal: a buff of 20 adds 20 life now and
                // notes -20, which RemoveEnchant adds later. Neither method checks for defeat;
                // AddEnchant and EndEnchant do so after the dispatch.
                life += buff.GetDef();
                buff.SetRecoveryStatus(0, -buff.GetDef());
            }

            this.enchant.Add(enchant);
        }

        public virtual void RemoveEnchant(Enchant enchant)
        {
            if (enchant is BuffEnchant buff)
            {
                life += buff.GetRecoveryDef();
            }

            this.enchant.Remove(enchant);
        }

        public void RemoveAllEnchant()
        {
            // Goes backwards, because EndEnchant takes the entry out and so shifts only those
            // already passed.
            for (var i = enchant.Count - 1; i >= 0; i--)
            {
                EndEnchant(enchant[i]);
            }
        }

        /// <summary>The card that lent the player a skill.</summary>
        [Vocabulary]
        public Card? GetEnchanter(SkillData skill) => SkillEnchant.Find(enchant, skill)?.GetEnchanter();

        /// <summary>
        /// Finds the lender by a single step of the skill, where the overload above needs the skill
        /// itself.
        /// </summary>
        public Card? GetEnchanter(SkillData.SkillEffect skillEffect) => enchant
            .OfType<SkillEnchant>()
            .FirstOrDefault(lent => lent.GetSkill().HasSkillEffect(skillEffect))?.GetEnchanter();

        /// <summary>The first step with this function among the skills lent to the player.</summary>
        public SkillData.SkillEffect? GetSkillEffect(int skillFunc) => enchant
            .OfType<SkillEnchant>()
            .Select(lent => lent.GetSkillEffect(skillFunc))
            .FirstOrDefault(effect => effect is not null);

        [Vocabulary]
        public bool HasSkill(int skillFunc) => GetSkillEffect(skillFunc) is not null;

        // A break set off here runs this again from within, so each walk goes over a snapshot and skips what has left.
        internal void UpdateEnchant(bool decrement)
        {
            for (var i = enchant.Count - 1; i >= 0; i--)
            {
                if (HasRunOut(enchant[i], decrement))
                {
                    EndEnchant(enchant[i]);
                }
            }

            foreach (var card in field.ToArray().Reverse())
            {
                foreach (var e in card.enchant.ToArray().Reverse())
                {
                    // HasRunOut stands last because it also counts down: an enchant that has left,
                    // or one on a broken card, must not lose a turn of its life.
                    if (card.GetDef() > 0 && card.enchant.Contains(e) && HasRunOut(e, decrement))
                    {
                        EndEnchant(card, e);
                    }
                }
            }
        }

        /// <summary>Enchants this player or one of its cards; false when the id is of neither.</summary>
        internal bool AddEnchant(int gid, Enchant enchant, Player? actor)
        {
            if (gid == this.gid)
            {
                if (life >= 1)
                {
                    // The caller may give one enchant to several targets, and each copy counts
                    // down by itself.
                    var copy = enchant.Clone();
                    Enchant(copy);
                    manager.DispatchEnchant(this, null, copy, false);
                    if (life < 1)
                    {
                        manager.Defeat(this, actor);
                    }
                }

                return true;
            }

            if (GetCard(gid, false) is not { } card)
            {
                return false;
            }

            if (card.GetDef() >= 1)
            {
                var copy = enchant.Clone();
                card.Enchant(copy);
                manager.DispatchEnchant(this, card, copy, false);
                if (card.GetDef() < 1)
                {
                    Break(card, actor);
                }
            }

            // True even when the card had no defence left and got nothing, since the id was found
            // and no other player needs to be asked.
            return true;
        }

        private static bool HasRunOut(Enchant enchant, bool decrement)
        {
            // Counting down happens before the test, so an enchant ends in the same update that
            // uses up its life. Without the flag the test changes nothing.
            if (decrement)
            {
                enchant.DecLife();
            }

            return enchant.IsBreak();
        }

        private void EndEnchant(Enchant ended)
        {
            RemoveEnchant(ended);
            manager.DispatchEnchant(this, null, ended, true);
            if (life < 1)
            {
                manager.Defeat(this, null);
            }
        }

        private void EndEnchant(Card card, Enchant ended)
        {
            card.RemoveEnchant(ended);
            manager.DispatchEnchant(this, card, ended, true);
            // Losing a defence buff can leave the card below 1, and it then breaks as if by its
            // own player.
            if (card.GetDef() < 1)
            {
                Break(card);
            }
        }
    }
}
