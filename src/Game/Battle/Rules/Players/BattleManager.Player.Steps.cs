/*
 * Carries out single steps of spells and skills. The program loops call SpellEffect once per step;
 * it settles the targets, takes out the protected ones, reports the step and hands it to Apply,
 * which picks the effect by the step's func. The targets that Apply returns become lastTarget, on
 * which later steps can build, as can targetCounter. While a step runs, inSpellEffect is set, so
 * programs started by its consequences queue up until the loop has ended.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        /// <summary>
        /// Endings that DrawEffect and PutEffect add to the step's field name in their warnings.
        /// </summary>
        private const string NoCardFound = "に対象の札が見つかりません";
        private const string NoCreatureFound = "に対象のキャラ札が見つかりません";

        /// <summary>
        /// Runs one step of a program. False means that it did not act: it asks the player for its targets now, or
        /// there are none. <paramref name="onActivate"/> is told right before it acts.
        /// </summary>
        public bool SpellEffect(Card? card, SpellData.SpellEffect spell, int[]? target, int selMode, Action? onActivate)
        {
            var mask = spell.GetTargetMask();
            // SkillEffect sets nowPut around a step that answers to a put trigger, so that the
            // card just put is not among its own targets.
            if (nowPut is not null)
            {
                mask.Exclusion(nowPut);
            }

            // From here on MustWait holds and new programs are queued instead of cutting into this
            // step. Each return below has to clear the flag, or later programs would only pile up
            // in the queue.
            inSpellEffect = true;
            spell = SetVariable(spell);
            // Under force this also replaces targets that were passed in, such as the [0] from
            // CancelSelect.
            if (mask.CanAutoSelect() || spell.select == SpellData.SELECT_RANDOM || forceSelectTargets)
            {
                target = ChooseTargets(card, spell, mask);
            }

            if (target is null && spell.IsRequireTargets())
            {
                // Both outcomes return false. The caller tells them apart by the open choice or
                // the stored question: with one it stops, without one GoesOn decides whether the
                // program continues.
                if (IsEffectiveSpell(card, spell, mask, null))
                {
                    AskForTargets(selMode, card, mask);
                }

                inSpellEffect = false;
                if (!mask.IsSelectable(TargetMask.LAST_TARGET))
                {
                    lastTarget = null;
                }

                return false;
            }

            onActivate?.Invoke();
            // By the exact class: the step of a skill or of a monster is no spell step.
            if (card is not null && spell.GetType() == typeof(SpellData.SpellEffect))
            {
                // Comes after the return above, so a step that still waits for its targets has not
                // broken the card.
                Break(card);
            }

            if (target is not null)
            {
                // May leave an empty array, which is not null: the step still counts as done even
                // if all its targets were protected.
                target = ExclusionSpellTarget(target, card, spell, mask);
            }

            ReportStep(target, spell);
            // A pure test that changes nothing and leaves lastTarget as it was. With args[1] = 2
            // and one broken target it returns false, and under CONTINUE_IF the program then
            // leaves out elseJump steps.
            if (spell.func == SpellData.FUNC_IF && spell.args[0] == SpellData.IF_BREAK)
            {
                inSpellEffect = false;
                return CountBroken(target) >= spell.args[1];
            }

            target = Apply(card, spell, mask, target);
            manager.DispatchSpellEffect(null, null, spell, true);
            lastTarget = target?.ToList();
            inSpellEffect = false;
            return true;
        }

        /// <summary>The step with its variables filled in; a step without any comes back itself.</summary>
        public virtual SpellData.SpellEffect SetVariable(SpellData.SpellEffect spell)
        {
            if (!spell.InVariable())
            {
                return spell;
            }

            var filled = spell.Clone();
            for (var i = 0; i < filled.args.Count; i++)
            {
                // After a counter step with 3 targets, the arguments VAR_TCNT and 100 of a damage
                // step become 3 and 100, which makes 300 damage.
                if (filled.args[i] == SpellData.VAR_TCNT)
                {
                    filled.args[i] = targetCounter;
                }
            }

            return filled;
        }

        /// <summary>
        /// Answers null, not an empty array, when there are no candidates, so that a step which
        /// requires targets does not act.
        /// </summary>
        private int[]? ChooseTargets(Card? card, SpellData.SpellEffect spell, TargetMask mask)
        {
            var candidates = GetAllTargetGids(card, mask, null);
            if (candidates.Count == 0)
            {
                return null;
            }

            var count = mask.GetCount();
            // Shuffling matters only when some candidates are left out: 2 out of 5 are the first
            // two after the shuffle. A count below 1 takes all.
            if ((spell.select == SpellData.SELECT_RANDOM || forceSelectTargets) && count < candidates.Count)
            {
                manager.Shuffle(candidates);
            }

            return [.. count >= 1 ? candidates.Take(count) : candidates];
        }

        private void ReportStep(int[]? target, SpellData.SpellEffect spell)
        {
            manager.DispatchSpellEffect(null, null, spell, false);
            foreach (var gid in target ?? [])
            {
                ReportTarget(gid, spell);
            }
        }

        // Every player is asked: a slot of a deck may have the number of a card.
        private void ReportTarget(int gid, SpellData.SpellEffect spell)
        {
            foreach (var p in manager.player)
            {
                if (p.gid == gid)
                {
                    manager.DispatchSpellEffect(p, null, spell, false);
                }
                else if (p.GetCard(gid, false) is { } card)
                {
                    manager.DispatchSpellEffect(p, card, spell, false);
                }
            }
        }

        /// <summary>
        /// Numbers that belong to no card, such as a player's, do not count.
        /// </summary>
        private int CountBroken(int[]? target) =>
            (target ?? []).Count(gid => manager.GetCard(gid, false) is { } card && card.GetDef() < 1);

        /// <summary>Does what the step says and returns its targets, which may be the cards that it moved.</summary>
        private int[]? Apply(Card? card, SpellData.SpellEffect spell, TargetMask mask, int[]? target)
        {
            var args = spell.args;
            var targets = target ?? [];
            // A case whose condition fails does nothing, and the targets come back unchanged.
            switch (spell.func)
            {
                case SpellData.FUNC_DRAW:
                    return DrawEffect(spell, mask, targets);
                case SpellData.FUNC_PUT:
                    return PutEffect(spell, targets);
                case SpellData.FUNC_BREAK or SpellData.FUNC_DEADLY or SpellData.FUNC_SACRIFICE:
                    manager.Break(targets, this);
                    break;
                case SpellData.FUNC_COPY:
                    CopyEffect(spell, targets);
                    break;
                case SpellData.FUNC_DAMAGE:
                    manager.Damage(targets, args[0] * args[1], this);
                    break;
                case SpellData.FUNC_BUFF:
                    // args[3] multiplies the first two values: 100 and 50 with a factor of 3 give
                    // 300 and 150.
                    manager.AddEnchant(targets, new BuffEnchant(args[0] * args[3], args[1] * args[3], args[2], card), this);
                    break;
                case SpellData.FUNC_TRAMPLE:
                    Trample(card, targets);
                    break;
                case SpellData.FUNC_RESET_DECK:
                    ResetDeck();
                    break;
                case SpellData.FUNC_RESET_ATTACK when card is not null && lastAtkTarget is { } last && targets.Contains(last.gid):
                    card.canAttackCnt++;
                    break;
                case SpellData.FUNC_EXTEND_SUMMON:
                    extendSummon |= args[0];
                    break;
                // Remove is both test and action: the card reaches ash only if it was in the
                // grave.
                case SpellData.FUNC_RESURRECTION when card is not null && grave.Remove(card):
                    ash.Add(card);
                    break;
                case SpellData.FUNC_SKILL_ENCHANT when SkillData.Get(args[0]) is { } skill:
                    manager.AddEnchant(targets, new SkillEnchant(skill, args[1], card), this);
                    break;
                case SpellData.FUNC_DRAIN when card is not null:
                    // Negative damage heals, here by the card's attack.
                    manager.Damage([card.gid], -card.GetAtk(), this);
                    break;
                case SpellData.FUNC_ATTACK_INC:
                    manager.AddEnchant(targets, new AtkIncEnchant(args[0], args[1], card), this);
                    break;
                case SpellData.FUNC_LIMIT_HEAL:
                    HealToLimit(targets);
                    break;
                case SpellData.FUNC_TARGET_COUNTER:
                    // Counts what the protections have left over, and 0 for a step without
                    // targets.
                    targetCounter = targets.Length;
                    break;
            }

            return target;
        }

        private int[] DrawEffect(SpellData.SpellEffect spell, TargetMask mask, int[] targets)
        {
            // An unlimited draw follows the step before it: 2 last targets give 3 cards, none
            // gives 1.
            var count = spell.count == TargetMask.INFINITE ? (lastTarget?.Count ?? 0) + 1 : spell.count;
            List<Card> drawn = [];
            if (spell.field == 0)
            {
                while (drawn.Count < count && !IsHandFull())
                {
                    drawn.Add(manager.CreateCard(spell.args[0], spell.args[1], sleeve));
                    PullCard(drawn[^1], true);
                }
            }
            else if ((spell.field & TargetMask.SELF_STACK) != 0)
            {
                drawn = Draw(count, mask, spell.args[2] == 1);
            }
            else
            {
                // The hand is checked lazily, before each card and after the previous one was
                // pulled. Turning the sequence into a list first would check only the hand as it
                // was at the start.
                foreach (var card in FindCards(targets).Take(count).TakeWhile(_ => !IsHandFull()))
                {
                    PullCard(card, true);
                    drawn.Add(card);
                }
            }

            // No warning when Joker Time has interrupted the draw, since EndJokerTime draws the
            // rest, nor when a full hand was the limit.
            if (selectMode != SELECT_JOKER_TIME && !IsHandFull() && drawn.Count < count)
            {
                manager.DispatchWarning(this, spell.GetFieldName() + NoCardFound);
            }

            return [.. drawn.Select(card => card.gid)];
        }

        private int[] PutEffect(SpellData.SpellEffect spell, int[] targets)
        {
            List<Card> cards = [];
            // On a full field no card is created or looked up, and no warning is sent.
            if (field.Count < FIELD_CARD_MAX)
            {
                if (spell.field == 0)
                {
                    for (var i = 0; i < spell.count; i++)
                    {
                        cards.Add(manager.CreateCard(spell.args[0], spell.args[1], sleeve));
                    }
                }
                else
                {
                    cards.AddRange(FindCards(targets));
                }

                if (selectMode != SELECT_JOKER_TIME && cards.Count < spell.count)
                {
                    manager.DispatchWarning(this, spell.GetFieldName() + NoCreatureFound);
                }
            }

            PutCard(cards, true);
            return [.. cards.Select(card => card.gid)];
        }

        private void CopyEffect(SpellData.SpellEffect spell, int[] targets)
        {
            if (targets.Length == 0)
            {
                return;
            }

            // For the own deck the target is a position, not a card number: 3 means the fourth
            // card. A position outside the deck gives null and nothing is copied.
            var source = spell.field == TargetMask.SELF_DECK ? deck.ElementAtOrDefault(targets[0]) : manager.GetCard(targets[0], false);
            if (source is null)
            {
                return;
            }

            var copy = manager.CreateCard(source, sleeve);
            hand.Add(copy);
            manager.DispatchDraw(this, copy, true);
        }

        private void Trample(Card? card, int[] targets)
        {
            if (card is null || targets.Length == 0 || manager.GetCard(targets[0], false) is not { } trampled)
            {
                return;
            }

            // An attack of 500 against a defence of 300 passes 200 on to the enemy player; equal
            // values pass on nothing.
            var excess = card.GetAtk() - trampled.GetDef();
            if (excess >= 1)
            {
                manager.Damage([enemy.gid], excess, this);
            }
        }

        private void HealToLimit(int[] targets)
        {
            foreach (var gid in targets)
            {
                var missing = manager.GetPlayer(gid) is { } hurt
                    ? INITIAL_PLAYER_LIFE - hurt.life
                    : manager.GetCard(gid, false) is { } card ? card.GetDefaultDef() - card.GetDef() : 0;
                // The lower bound of 0 protects targets above their limit: a defence of 700 with a
                // default of 500 gives -200, which would otherwise become 200 damage.
                manager.Damage([gid], -Math.Max(missing, 0), this);
            }
        }

        /// <summary>
        /// Numbers without a card drop out, so the result can be shorter than the input; the order
        /// stays.
        /// </summary>
        private IEnumerable<Card> FindCards(int[] gids) => gids.Select(gid => manager.GetCard(gid, false)).OfType<Card>();
    }
}
