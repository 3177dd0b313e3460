/*
 * Counts down the actions of an opponent's tables and runs their skills step by step. RunAction
 * decides whether an action is due, DrawPattern picks a row by weight, and ActionEffect works
 * through the effects of its skill. When an effect has to ask for targets, ActionEffect returns
 * with its place kept in suspendAction and suspendActionIdx, and SelectTargets calls it again from
 * there with the answer. selectMode tells such a pause from an effect that simply did nothing.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    public partial class Enemy
    {
        // The action that waits for its targets, and the step at which it goes on.
        private MonsterActionPatternData? suspendAction;
        private int suspendActionIdx;

        public override void SelectTargets(int[] gids)
        {
            if (selectMode != SELECT_ACTION)
            {
                base.SelectTargets(gids);
                return;
            }

            // Cleared before going on, because ActionEffect reads this mode after a step that is
            // not done as a sign that a new question is waiting.
            selectMode = SELECT_NONE;
            ActionEffect(suspendAction!, suspendActionIdx, gids);
        }

        /// <summary>
        /// Counts an action down and runs it when it is due. The position is that of the counter on screen, or -1.
        /// False means that the action was due but nothing ran.
        /// </summary>
        protected bool RunAction(ActionCounter counter, int idx, bool checkEffective)
        {
            // Matches neither a missing action nor one without rows.
            if (counter.action is not { acts.Count: > 0 } action)
            {
                Log("RunAction action is empty");
                return false;
            }

            counter.count--;
            Report();
            // An action that is not yet due counts as handled, so the caller does not look for a
            // substitute.
            if (counter.count > 0)
            {
                return true;
            }

            // The countdown restarts even if no row can run. The step is not advanced in that
            // case, so the same one is tried next time.
            counter.count = counter.interval;
            var chosen = DrawPattern(action, counter.seq, checkEffective);
            if (chosen < 0)
            {
                return false;
            }

            Run(chosen);
            // A row with the flag set pulls in the row after it, whatever the step or weight of
            // that one. If rows 0 and 1 have the flag and row 2 has not, drawing row 0 runs all
            // three.
            while (action.acts[chosen].continueFlag != 0 && chosen + 1 < action.acts.Count)
            {
                Run(++chosen);
            }

            counter.NextSeq();
            Report();
            return true;

            void Run(int row)
            {
                ActionEffect(action.acts[row], 0, null);
                // Answers at once what the row has asked, so that the next row does not start
                // while this one waits for targets.
                RunIntrAction();
            }

            void Report()
            {
                if (idx >= 0)
                {
                    ReportCounter(idx, counter);
                }
            }
        }

        /// <summary>Draws one of the rows of a step by weight; -1 when none can run.</summary>
        private int DrawPattern(MonsterData.Action action, int seq, bool checkEffective)
        {
            List<int> candidates = [];
            for (var row = 0; row < action.acts.Count; row++)
            {
                var act = action.acts[row];
                if (act.seq != seq || act.weight <= 0 || act.skill is null)
                {
                    continue;
                }

                // Rows without effect drop out before the draw, so their weight does not count.
                if (checkEffective && !IsEffectiveAction(act))
                {
                    Log($"RunAction: not found targets {act.skill.id} {act.skill.GetDesc()}");
                    continue;
                }

                candidates.Add(row);
            }

            // The draw is reduced by each weight until it falls below zero. With weights 2 and 3,
            // a draw of 2 leaves 0 after the first row and -3 after the second, which is taken.
            // Without candidates FindIndex finds nothing and the result is -1.
            var draw = Rand(candidates.Sum(row => action.acts[row].weight));
            return candidates.FindIndex(row => (draw -= action.acts[row].weight) < 0) is >= 0 and var found ? candidates[found] : -1;
        }

        /// <summary>Runs the program of an action from the given step.</summary>
        private void ActionEffect(MonsterActionPatternData pattern, int idx, int[]? target)
        {
            if (pattern.skill is not { } skill)
            {
                return;
            }

            // While another effect is running, the whole call is put off with its step and
            // targets.
            if (inSpellEffect)
            {
                delaySkillEffects.Enqueue(() =>
                {
                    ActionEffect(pattern, idx, target);
                    return true;
                });
                return;
            }

            suspendAction = pattern;
            // Null targets mark a fresh start. When the action resumes with an answer, its
            // beginning is not announced a second time.
            if (target is null)
            {
                manager.DispatchSkill(this, null, skill, false);
            }

            while (idx < skill.effects.Count)
            {
                var step = skill.effects[idx];
                suspendActionIdx = idx;
                Log($"ActionEffect gid={pattern.id}, id={skill.id}, desc=「{step.desc}」 field={step.field}, func={step.func}, args={string.Join(",", step.args)}");
                var isDone = SpellEffect(null, step, target, SELECT_ACTION, null);
                if (isDone)
                {
                    // The answer belongs to the step that asked for it; a later step has to find
                    // its own targets.
                    target = null;
                }
                else if (selectMode == SELECT_ACTION)
                {
                    // Leaves without announcing the end, since SelectTargets will take up this
                    // same step again.
                    return;
                }

                if (!GoesOn(step, isDone, out var jump))
                {
                    break;
                }

                // A jump of 0 leads to the next step, and a jump of 2 passes over two steps.
                idx += jump + 1;
            }

            manager.DispatchSkill(this, null, skill, true);
            RunDelayedEffects();
        }

        /// <summary>Whether an action would do anything now.</summary>
        private bool IsEffectiveAction(MonsterActionPatternData pattern)
        {
            var effects = pattern.skill?.effects ?? [];
            List<int> lastTarget = [];
            for (var idx = 0; idx < effects.Count; idx++)
            {
                var step = effects[idx];
                var isEffective = IsEffectiveSpell(null, step, null, lastTarget);
                // A condition that holds does nothing by itself, so the search goes on to what
                // follows it.
                if (isEffective && step.func != SpellData.FUNC_IF)
                {
                    return true;
                }

                if (!LooksAhead(step, isEffective, out var jump))
                {
                    return false;
                }

                idx += jump;
                // Later steps may refer to the targets of this one, so they are handed on although
                // nothing is really run.
                lastTarget = NextTargets(step, lastTarget);
            }

            return false;
        }
    }
}
