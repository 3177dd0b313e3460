using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    // Spells and skills are lists of steps. A step that needs the player's choice stops its program, which goes on
    // from there with the answer; what other cards want to do meanwhile waits in a queue.
    public partial class Player
    {
        /// <summary>A program that has to wait; it answers false when it stopped for a choice.</summary>
        public delegate bool RunSkillEffect();

        protected Queue<RunSkillEffect> delaySkillEffects = new();
        protected bool inSpellEffect;

        private int suspendSkillIdx;
        private int suspendSkillTrigger;
        private (SkillData Skill, bool IsOwn)? _suspendedSkill;
        private bool _isSuspendedAnnounced;
        private Card? lastAtkTarget;
        private Card? lastPut;
        private Card? nowPut;
        private List<int>? lastTarget;
        private int targetCounter;

        private bool MustWait => inSpellEffect || selectMode == SELECT_JOKER_TIME;

        /// <summary>Runs a spell from the given step; false when it stopped for a choice.</summary>
        public bool SpellEffect(Card card, int idx, int[]? target)
        {
            if (MustWait)
            {
                delaySkillEffects.Enqueue(() => SpellEffect(card, idx, target));
                return true;
            }

            selSeqCount = idx == 0 && target is null ? 0 : selSeqCount + 1;
            return RunSpell(card, idx, target) && RunDelayedEffects();
        }

        private bool RunSpell(Card card, int idx, int[]? target)
        {
            var effects = card.GetSpell()?.effects ?? [];
            var isContinued = false;
            while (idx < effects.Count)
            {
                var step = effects[idx];
                suspendSkillIdx = idx;
                var isDone = SpellEffect(card, step, target, SELECT_SPELL, () =>
                {
                    if (!isContinued)
                    {
                        manager.DispatchSpell(this, card, false);
                    }
                });
                if (isDone && step.count != TargetMask.INFINITE)
                {
                    target = null;
                }

                if (!isDone && selectMode != SELECT_NONE)
                {
                    return false;
                }

                isContinued = GoesOn(step, isDone, out var jump);
                idx += jump + 1;
                if (!isContinued || idx >= effects.Count)
                {
                    manager.DispatchSpell(this, card, true);
                    break;
                }
            }

            return true;
        }

        /// <summary>
        /// The entry of every game event: runs the steps of a card's skills that answer to the trigger.
        /// <paramref name="other"/> is the other card of the event.
        /// </summary>
        public bool SkillEffect(int trigger, Card card, Card? other)
        {
            if (MustWait)
            {
                delaySkillEffects.Enqueue(() => SkillEffect(trigger, card, other));
                return true;
            }

            var isCombat = trigger is SkillData.TRIGGER_ATK or SkillData.TRIGGER_ATK_END or SkillData.TRIGGER_DEF or SkillData.TRIGGER_DEF_END;
            if (!isCombat && card.GetDef() < 1)
            {
                return true;
            }

            if (isCombat)
            {
                lastAtkTarget = other;
            }
            else if (trigger is SkillData.TRIGGER_SELF_PUT_OTHER or SkillData.TRIGGER_ENEMY_PUT_OTHER)
            {
                lastPut = other;
            }

            return SkillEffect(trigger, card, 0, null) && RunDelayedEffects();
        }

        /// <summary>Runs a card's skills from the given step; false when they stopped for a choice.</summary>
        public bool SkillEffect(int trigger, Card card, int skillIdx, int[]? target)
        {
            var effects = card.GetSkillEffects();
            // An answer goes to the skill that has asked.
            var (running, isAnnounced) = target is null ? (null, false) : (_suspendedSkill, _isSuspendedAnnounced);
            for (var idx = skillIdx; idx < effects.Count; idx++)
            {
                var step = effects[idx];
                // A card that breaks loses what was lent to it, but finishes the skill that it is carrying out.
                if (running is null && (step.trigger & trigger) != 0 && card.GetSkill(step) is { } next)
                {
                    (running, isAnnounced) = ((next, card.GetEnchanter(next) == card), false);
                }

                if (running is not var (skill, isOwnSkill))
                {
                    continue;
                }

                suspendSkillIdx = idx;
                suspendSkillTrigger = trigger;
                if ((trigger & SkillData.TRIGGER_PUT) != 0)
                {
                    nowPut = card;
                }

                var isDone = SpellEffect(card, step, target, SELECT_SKILL, () =>
                {
                    if (!isAnnounced && isOwnSkill)
                    {
                        manager.DispatchSkill(this, card, skill, false);
                    }
                });
                nowPut = null;
                if (isDone)
                {
                    target = null;
                }
                else if (selectMode == SELECT_SKILL || _nextQuestion is not null)
                {
                    (_suspendedSkill, _isSuspendedAnnounced) = (running, isAnnounced);
                    return false;
                }

                isAnnounced = true;
                var goesOn = GoesOn(step, isDone, out var jump);
                idx += jump;
                if (!goesOn || idx + 1 >= effects.Count || !skill.HasSkillEffect(effects[idx + 1]))
                {
                    running = null;
                    if (isOwnSkill)
                    {
                        manager.DispatchSkill(this, card, skill, true);
                    }
                }
            }

            return true;
        }

        /// <summary>
        /// Works off what had to wait, oldest first, up to the first program that stops for a choice. Joker Time
        /// stops it too: a program that had to wait again would come back for ever.
        /// </summary>
        protected bool RunDelayedEffects()
        {
            while (selectMode != SELECT_JOKER_TIME && delaySkillEffects.TryDequeue(out var run))
            {
                if (!run())
                {
                    return false;
                }
            }

            return true;
        }

        /// <summary>Drops the open question and all that waits behind it. Only a draw that Joker Time has stopped is made up for.</summary>
        internal virtual void GiveUpPrograms()
        {
            var stopped = selectMode;
            (selectMode, _nextQuestion) = (SELECT_NONE, null);
            delaySkillEffects.Clear();
            if (stopped == SELECT_JOKER_TIME)
            {
                EndJokerTime(putCard!, 0);
            }
        }

        /// <summary>Whether a program goes on after a step, and how many steps it leaves out.</summary>
        protected bool GoesOn(SpellData.SpellEffect step, bool isDone, out int jump)
        {
            jump = step.continueFlag switch
            {
                SpellData.CONTINUE or SpellData.CONTINUE_SUCCESS => step.elseJump,
                SpellData.CONTINUE_IF => isDone ? 0 : step.elseJump,
                SpellData.CONTINUE_RANDOM => manager.Rand(step.elseJump),
                _ => 0,
            };
            return step.continueFlag switch
            {
                SpellData.CONTINUE or SpellData.CONTINUE_IF or SpellData.CONTINUE_RANDOM => true,
                SpellData.CONTINUE_SUCCESS => isDone,
                _ => false,
            };
        }
    }
}
