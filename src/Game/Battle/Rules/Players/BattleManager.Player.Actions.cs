/*
 * Handles what a player does with cards in a turn: putting them on the field, casting spells, and
 * starting an attack, a summon or a poker buff. Puts and spells take effect at once, while Attack,
 * Summon and PokerBuff only switch the select mode with a mask of the cards to choose from. New
 * actions are refused while such a choice is open. The put count, the field limit and the pre-turn
 * flag decide what is allowed.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        public void Put(int gid)
        {
            if (selectMode != SELECT_NONE || FindHand(gid) is not { } card)
            {
                return;
            }

            if (card.IsCreature())
            {
                PutCard(card, false, true);
            }
            else if (card.IsSpell() && !isPreTurn)
            {
                SpellEffect(card, 0, null);
            }
        }

        /// <summary>Lays a card on the field; a forced one uses up no put.</summary>
        public void PutCard(Card card, bool forcePut, bool enablePutSkill)
        {
            if (field.Count >= FIELD_CARD_MAX || (!forcePut && putNum < 1))
            {
                return;
            }

            // Detaching comes first, so that the card does not lie in its old pile and on the
            // field at once.
            manager.DetachCard(card);
            field.Add(card);
            card.Init();
            // Set after Init, so that the 0 is what lasts: a card put before the turn cannot
            // attack yet.
            if (isPreTurn)
            {
                card.canAttackCnt = 0;
            }

            if (!forcePut)
            {
                putNum--;
            }

            manager.DispatchPutField(this, card);
            if (isPreTurn)
            {
                return;
            }

            // Skills can break cards and so change the field, which would end a walk over the list
            // itself with an exception; hence the copy.
            foreach (var other in field.ToArray())
            {
                if (other != card)
                {
                    SkillEffect(SkillData.TRIGGER_SELF_PUT_OTHER, other, card);
                }
            }

            foreach (var other in enemy.field.ToArray())
            {
                enemy.SkillEffect(SkillData.TRIGGER_ENEMY_PUT_OTHER, other, card);
            }

            if (enablePutSkill)
            {
                SkillEffect(SkillData.TRIGGER_PUT, card, null);
            }
        }

        /// <summary>Lays several cards on the field; those without room leave the given list.</summary>
        public void PutCard(List<Card> cards, bool forcePut)
        {
            // With 2 free places, 1 put left and 3 cards, an unforced call keeps 1 card and a
            // forced one 2.
            var room = FIELD_CARD_MAX - field.Count;
            if (!forcePut)
            {
                room = Math.Min(room, putNum);
            }

            if (cards.Count > room)
            {
                cards.RemoveRange(room, cards.Count - room);
            }

            foreach (var card in cards)
            {
                // The cards' own put skills are held back here and run below, once the whole group
                // is on the field.
                PutCard(card, forcePut, false);
            }

            if (isPreTurn)
            {
                return;
            }

            foreach (var card in cards)
            {
                // A skill that reports false ends the round, and the cards after it do not use
                // theirs.
                if (!SkillEffect(SkillData.TRIGGER_PUT, card, null))
                {
                    return;
                }
            }
        }

        public bool Attack(int gid)
        {
            if (selectMode != SELECT_NONE || isPreTurn || FindField(gid) is not { canAttackCnt: >= 1 } card)
            {
                return false;
            }

            ChangeModeSelect(SELECT_ATTACK, card, GetAttackTarget(gid));
            return true;
        }

        public void Summon()
        {
            if (selectMode == SELECT_NONE && CanSummon())
            {
                ChangeModeSelect(SELECT_SUMMON, null, GetPokerMask(hand));
            }
        }

        public void PokerBuff(int gid)
        {
            // CanPokerBuff also answers for a gid that is not on the field, by the hand alone, so
            // the card itself must be looked up too.
            if (selectMode == SELECT_NONE && CanPokerBuff(gid) != 0 && FindField(gid) is { } card)
            {
                ChangeModeSelect(SELECT_BUFF, card, GetPokerMask([.. hand, card]));
            }
        }

        /// <summary>Whether a card of the own field or hand can be used in the running turn.</summary>
        public bool IsPlayable(int gid)
        {
            if (FindField(gid) is { } onField)
            {
                return onField.canAttackCnt > 0;
            }

            return FindHand(gid) is { } card && (card.IsCreature() ? CanPut() : card.IsSpell() && IsEffectiveSpell(card));
        }

        internal bool CanPut() => putNum > 0 && field.Count < FIELD_CARD_MAX;

        private static TargetMask GetPokerMask(List<Card> cards)
        {
            var mask = new TargetMask(TargetMask.INFINITE, TargetMask.SELF_HAND, 0, 0, 0, 0, null);
            mask.EnablePokerMask(cards);
            return mask;
        }
    }
}
