/*
 * Guides the player while targets or cards are being chosen, on top of the normal selection state.
 * Guided decides at each step whether the current choice belongs to the running lesson; if not,
 * the base behaviour is all that happens. A click first goes through the base class, then the
 * pointer moves on and a voice comments on the new selection. SetTarget confirms the choice, with
 * a detour through CallSummon for summons, and onEnd closes the lesson if the choice was
 * submitted. The lesson itself lives in naviState of the scene, which the turn states share.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Master.SystemVoiceData.ID;
using static Quorvel.Game.Master.TutorialData;

namespace Quorvel.Game.Battle.Play;

public sealed partial class SceneTutorialBattle
{
    /// <summary>Leads through the choices of the three lessons that have one: seven-kill, redraw and summon.</summary>
    private new sealed class StateSelectTarget(SceneTutorialBattle lesson) : BattleScene.StateSelectTarget(lesson)
    {
        private const int LongestCall = 4000;

        /// <summary>
        /// The summon level after the last click, kept so that a hand is named only when the level
        /// changes.
        /// </summary>
        private int prevSummonLv;

        /// <summary>The running lesson, if this choice is the one that it teaches.</summary>
        private int Guided => (lesson.naviState, mode) switch
        {
            (ID_BATTLE_SUMMON_KILL, BattleManager.SELECT_SPELL) when card?.IsSevenKill() == true => ID_BATTLE_SUMMON_KILL,
            (ID_BATTLE_REDRAW, BattleManager.SELECT_SPELL) when card?.IsRedraw() == true => ID_BATTLE_REDRAW,
            (ID_BATTLE_SUMMON, BattleManager.SELECT_SUMMON) => ID_BATTLE_SUMMON,
            _ => NoLesson,
        };

        private IReadOnlyList<CardView> Hand => game.GetHandView().Cards;

        public override void onStart()
        {
            base.onStart();
            // One instance serves every choice of the battle, so what the last one left has to be
            // cleared.
            prevSummonLv = 0;
            switch (Guided)
            {
                case ID_BATTLE_SUMMON_KILL when lesson.EnemySummon is { } summon:
                    lesson._pointers.ShowTap(summon);
                    break;
                case ID_BATTLE_REDRAW:
                    PointAtRedraw(400);
                    break;
                case ID_BATTLE_SUMMON:
                    SummonNavi();
                    break;
            }
        }

        public override void onEnd()
        {
            // A choice that is called off keeps naviState, so the same guidance starts again when
            // the choice is reopened.
            if (isSubmit && lesson.naviState is ID_BATTLE_SUMMON_KILL or ID_BATTLE_SUMMON or ID_BATTLE_REDRAW)
            {
                lesson.naviState = NoLesson;
            }

            lesson._pointers.HideTap();
            Array.ForEach(lesson.redrawNavi, static caption => caption.SetVisible(false));
            base.onEnd();
        }

        public override void onHandItemClick(HandView handView, CardView view, int fieldType)
        {
            // The base class updates the selection first; the pointers and the counts below are
            // read from the result.
            base.onHandItemClick(handView, view, fieldType);
            if (!view.IsSelectable())
            {
                return;
            }

            if (Guided == ID_BATTLE_REDRAW)
            {
                CheerRedraw();
            }
            else if (Guided == ID_BATTLE_SUMMON)
            {
                CheerSummon();
            }
        }

        public override void SetTarget()
        {
            switch (Guided)
            {
                case ID_BATTLE_SUMMON:
                    // CallSummon calls the base method itself, so returning here keeps the summon
                    // from being submitted twice.
                    CallSummon();
                    return;
                case ID_BATTLE_SUMMON_KILL:
                    Say(TUTORIAL_SUCCESS_4);
                    break;
                case ID_BATTLE_REDRAW:
                    Say(TUTORIAL_SUCCESS_2, TUTORIAL_LETS_SUMMON_2);
                    break;
            }

            base.SetTarget();
        }

        /// <summary>
        /// The level is added to the id as a number, so the ids that follow this one must stay in
        /// the order of the levels.
        /// </summary>
        private static SystemVoiceData.ID NameOfHand(int level) => TUTORIAL_ONE_PAIR_SUMMON + level;

        /// <summary>Points at the next card to throw away, or at OK when all are chosen, and tells which it was.</summary>
        private bool PointAtRedraw(int delay)
        {
            var next = Hand.FirstOrDefault(static view => view.IsSelectable() && !view.IsSelect());
            lesson.redrawNavi[0].SetVisible(next is not null);
            lesson.redrawNavi[1].SetVisible(next is null);
            if (next is null)
            {
                lesson._pointers.ShowTap(game.btnOk, delay);
            }
            else
            {
                lesson._pointers.ShowTap(next, delay);
            }

            return next is not null;
        }

        private void CheerRedraw()
        {
            var hasMore = PointAtRedraw(0);
            // An empty list says nothing and lets the current voice finish. From the fifth card on
            // there is a line only when no selectable card is left.
            Say(target.Count switch
            {
                1 => [TUTORIAL_THATS_IT],
                2 => [TUTORIAL_SUCCESS_1],
                3 => [TUTORIAL_NOT_YET],
                4 => [TUTORIAL_SUCCESS_9, TUTORIAL_SUCCESS_3],
                _ => hasMore ? [] : [TUTORIAL_SUCCESS_3],
            });
        }

        /// <summary>Points at the next card of the best poker hand; false when all of them are chosen.</summary>
        private bool SummonNavi()
        {
            // GetPokerHand gives a set of bits, of which the highest is kept: from binary 0110,
            // Log2 gives 2 and best becomes 0100.
            var best = 1 << int.Log2(manager.GetPokerHand());
            var needed = Hand.ToList();
            foreach (var view in Hand)
            {
                // A card is dropped if the rest still make the best hand. With 5, 9, 5, K and a
                // pair as the best, 9 and K go, while either 5 stays because the pair would be
                // lost without it. Where two cards would do equally well, the earlier one is
                // dropped.
                if ((Poker.GetPokerHandAll([.. needed.Except([view]).Select(static other => other.GetCard())]) & best) != 0)
                {
                    needed.Remove(view);
                }
            }

            // A card that spoils the hand is pointed at too, to be put back.
            var next = needed.Find(view => !IsSelected(view.GetGid()))
                ?? (manager.GetSummonLv(target) > 0 ? null : Hand.Except(needed).FirstOrDefault(view => IsSelected(view.GetGid())));
            if (next is not null)
            {
                lesson._pointers.ShowTap(next, 0);
            }

            return next is not null;
        }

        private void CheerSummon()
        {
            var (level, stage) = (manager.GetSummonLv(target), lesson.SummonStage);
            if (!SummonNavi())
            {
                lesson._pointers.ShowTap(game.btnSummon, 200);
                Say(stage == 1 ? [TUTORIAL_ONE_PAIR_SUMMON] : [NameOfHand(level), TUTORIAL_SUMMON]);
            }
            else if (target.Count == 1)
            {
                Say(stage switch { 1 => [TUTORIAL_SUCCESS_6], 2 => [TUTORIAL_THATS_IT], 3 => [TUTORIAL_SUCCESS_1], _ => [] });
            }
            else if (level > 0 && level != prevSummonLv)
            {
                // Going from level 0 to 1 names the hand, and another click that leaves it at 1 is
                // silent.
                Say(NameOfHand(level));
            }

            prevSummonLv = level;
        }

        /// <summary>The summon's cut-in waits until the voice has called for it.</summary>
        private void CallSummon()
        {
            // Taken once for the callbacks below, which run later. Stage 0 has no call to wait for
            // and summons at once.
            var stage = lesson.SummonStage;
            if (stage == 0)
            {
                base.SetTarget();
                return;
            }

            Routine? patience = null;
            game.effector.Pause(() =>
            {
                base.SetTarget();

                // A voice that another one cuts off never reports its end.
                patience = game.Later(LongestCall, GoOn);
                // Started after the timer is set, so that GoOn has it to cancel however soon the
                // voice ends.
                Sound.PlaySysVoice(SystemVoiceData.Get(stage switch { 1 => TUTORIAL_THATS_IT, 2 => TUTORIAL_COME, _ => TUTORIAL_COME_ON }), GoOn);
            });

            void GoOn()
            {
                Runnable.Cancel(patience);
                game.effector.Resume();
                if (stage == 3)
                {
                    game.Later(3000, static () => Say(TUTORIAL_SUMMON_SUMMON));
                }
            }
        }
    }
}
