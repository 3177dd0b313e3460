using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        /// <summary>Whether playing a spell now would do anything.</summary>
        public bool IsEffectiveSpell(Card card)
        {
            var effects = card.GetSpell()?.effects ?? [];
            List<int> lastTarget = [];
            for (var idx = 0; idx < effects.Count; idx++)
            {
                var step = effects[idx];
                var isEffective = IsEffectiveSpell(card, step, null, lastTarget);
                if (!isEffective && step.func != SpellData.FUNC_IF)
                {
                    return false;
                }

                if (!LooksAhead(step, isEffective, out var jump))
                {
                    return true;
                }

                idx += jump;
                lastTarget = NextTargets(step, lastTarget);
            }

            return true;
        }

        /// <summary>Whether a step would find enough targets.</summary>
        public bool IsEffectiveSpell(Card? card, SpellData.SpellEffect spell, TargetMask? targetMask, List<int>? lastTarget)
        {
            if (!spell.IsRequireTargets() || spell.func == SpellData.FUNC_COPY || spell.count == TargetMask.INFINITE)
            {
                return true;
            }

            return GetAllTargetGids(card, targetMask ?? spell.GetTargetMask(), lastTarget).Count >= Math.Max(1, spell.count);
        }

        /// <summary>
        /// All ids that a mask reaches from this player's side, in the order of the zones; one reached twice is
        /// listed twice. <paramref name="card"/> is the card that runs the effect.
        /// </summary>
        public List<int> GetAllTargetGids(Card? card, TargetMask mask, List<int>? lastTarget)
        {
            if (mask.IsSelectable(TargetMask.SELF_DECK) || mask.IsSelectable(TargetMask.ENEMY_DECK))
            {
                return [.. Enumerable.Range(0, DeckSlot.FirstSummon)];
            }

            List<int> gids = [];
            AddZones(gids, this, mask, card, 0);
            AddZones(gids, enemy, mask, null, TargetMask.EnemyShift);
            if (card is not null && mask.IsSelectable(TargetMask.SELF))
            {
                gids.Add(card.gid);
            }

            AddIfSelectable(gids, mask, TargetMask.ATTACK, lastAtkTarget);
            AddIfSelectable(gids, mask, TargetMask.PUT, lastPut);
            if (mask.IsSelectable(TargetMask.LAST_TARGET))
            {
                foreach (var gid in lastTarget ?? this.lastTarget ?? [])
                {
                    // A player, or a card that has left the piles, passes only a mask for any type.
                    if (manager.GetCard(gid, false) is { } found
                        ? mask.IsSelectableCard(TargetMask.LAST_TARGET, found)
                        : mask.GetType() == 0)
                    {
                        gids.Add(gid);
                    }
                }
            }

            return gids;
        }

        /// <summary>What a card of this player may attack: the other player only while its field is empty.</summary>
        public TargetMask GetAttackTarget(int gid)
        {
            var zones = enemy.field.Count == 0 ? TargetMask.ENEMY_PLAYER | TargetMask.ENEMY_FIELD : TargetMask.ENEMY_FIELD;
            var mask = new TargetMask(1, zones, 0, 0, 0, 0, null);
            foreach (var card in enemy.field)
            {
                if (card.GetSkillEffect(SpellData.FUNC_PROTECTION) is { } protection)
                {
                    var isProtected = protection.GetTargetMask();
                    isProtected.FlipField();
                    mask.Exclusion(isProtected);
                }
            }

            return mask;
        }

        private static void AddZones(List<int> gids, Player owner, TargetMask mask, Card? actingCard, int shift)
        {
            if (mask.IsSelectable(TargetMask.SELF_PLAYER << shift))
            {
                gids.Add(owner.gid);
            }

            AddPile(gids, owner.stack, mask, TargetMask.SELF_STACK << shift, null);
            AddPile(gids, owner.hand, mask, TargetMask.SELF_HAND << shift, actingCard);
            AddPile(gids, owner.field, mask, TargetMask.SELF_FIELD << shift, null);
            AddPile(gids, owner.grave, mask, TargetMask.SELF_GRAVE << shift, null);
        }

        private static void AddPile(List<int> gids, List<Card> pile, TargetMask mask, int zone, Card? actingCard)
        {
            foreach (var card in pile)
            {
                if (card != actingCard && mask.IsSelectableCard(zone, card))
                {
                    gids.Add(card.gid);
                }
            }
        }

        private static void AddIfSelectable(List<int> gids, TargetMask mask, int zone, Card? card)
        {
            if (card is not null && mask.IsSelectableCard(zone, card))
            {
                gids.Add(card.gid);
            }
        }

        /// <summary>What the step after this one could take as the last targets.</summary>
        protected List<int> NextTargets(SpellData.SpellEffect step, List<int> lastTarget)
        {
            var mask = step.GetTargetMask();
            return mask.IsSelectable(TargetMask.LAST_TARGET) ? lastTarget : GetAllTargetGids(null, mask, null);
        }

        /// <summary>
        /// Whether a program may go on after a step. Looking ahead takes the first of several random ways and stops where
        /// success would decide.
        /// </summary>
        protected static bool LooksAhead(SpellData.SpellEffect step, bool isEffective, out int jump)
        {
            jump = step.continueFlag switch
            {
                SpellData.CONTINUE => step.elseJump,
                SpellData.CONTINUE_IF when !isEffective => step.elseJump,
                _ => 0,
            };
            return step.continueFlag is SpellData.CONTINUE or SpellData.CONTINUE_IF or SpellData.CONTINUE_RANDOM;
        }
    }
}
