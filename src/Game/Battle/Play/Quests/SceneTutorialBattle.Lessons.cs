/*
 * Decides which lesson comes up during the opening and the player's turns, and moves it along as
 * the player acts. StateTurnPlay calls StartLessons each time it begins, and the scene's battle
 * events lead to CheckSpellTrigger, AfterPut and AfterAttack. Teach opens a lecture that has not
 * been given yet and sets naviState with naviSeq at 0; Advance then counts a step only if exactly
 * that lesson and step are due. Pointers are hidden when a state ends, so a lesson that goes on
 * has to show them again.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Master.SystemVoiceData.ID;
using static Quorvel.Game.Master.TutorialData;

namespace Quorvel.Game.Battle.Play;

// What is taught when, in the opening and in the player's turns.
public sealed partial class SceneTutorialBattle
{
    /// <summary>
    /// Two turns before the first of the summons that SummonStage counts.
    /// </summary>
    private const int DirectAttackTurn = 5;

    /// <summary>The starter decks' cards that the lesson of the direct attack is made for.</summary>
    private static readonly int[] DirectAttackers = [200051, 200074];

    /// <summary>
    /// Runs again whenever the play state is entered anew, also within the same turn. That does no
    /// harm, since Teach passes over lectures already given.
    /// </summary>
    private void StartLessons()
    {
        // An attack that was begun and let go leaves the lesson where it was.
        if (naviState == ID_BATTLE_ATTACK && naviSeq == 0)
        {
            ShowAttackNavigation();
        }

        Teach(ID_BATTLE_ATTACK, ShowAttackNavigation, TUTORIAL_LETS_TRY);
        CheckSpellTrigger();

        // One lesson at a time: this one can wait until a spell's is over.
        if (!DialogController.IsShow() && PlayableCards.Any(static card => card.GetCard().IsMonster()))
        {
            // A direct attack needs an empty enemy side. If units stand there on that turn, the
            // lesson of putting a card is tried instead.
            if (fieldView[1].GetChildCount() == 0 && battleManager.GetTurnCount() == DirectAttackTurn)
            {
                Teach(ID_BATTLE_DIRECT_ATTACK, () => PointAtCard(static card => DirectAttackers.Contains(card.GetCardId())), TUTORIAL_PUT_2);
            }
            else
            {
                Teach(ID_BATTLE_PUT, () => PointAtCard(static card => card.GetCard().IsMonster()), TUTORIAL_FROM_HAND);
            }
        }
    }

    private void CheckSpellTrigger()
    {
        var hand = GetHandView().Cards;
        // Killing a summon goes before summoning, so only one of these two is taught per call. The
        // lesson needs both a summon on the enemy side and the card in hand.
        if (EnemySummon is not null && hand.LastOrDefault(static card => card.GetCard().IsSevenKill()) is { } sevenKill)
        {
            Teach(ID_BATTLE_SUMMON_KILL, () => _pointers.ShowDrag(sevenKill), TUTORIAL_PUT_MAGIC_1);
        }
        else if (battleManager.CanSummon())
        {
            TeachSummon();
        }

        if (hand.LastOrDefault(static card => card.GetCard().IsRedraw()) is { } redraw)
        {
            Teach(ID_BATTLE_REDRAW, () => _pointers.ShowDrag(redraw), TUTORIAL_PUT_MAGIC_2);
        }
    }

    private void TeachSummon()
    {
        ((TutorialBattleManager)battleManager).EnablePoker(true);
        Teach(ID_BATTLE_SUMMON, () => _pointers.ShowTap(btnSummon, 200), TUTORIAL_HERE);
        // Stages 0 and 1 are left to Teach alone.
        if (SummonStage < 2)
        {
            return;
        }

        // The lecture is given only once, so on turns 9 and 11 the lesson is reopened by hand.
        // naviSeq can stay as it is, because no step of this lesson is counted.
        naviState = ID_BATTLE_SUMMON;
        _pointers.ShowTap(btnSummon, SummonStage == 2 ? 1200 : 700);
        if (SummonStage == 2)
        {
            Say(TUTORIAL_LETS_SUMMON_1);
        }
    }

    /// <summary>
    /// The lesson of putting a card runs through three methods: the drag takes naviSeq from 0 to 1,
    /// the put here from 1 to 2, and the attack in AfterAttack from 2 to 3.
    /// </summary>
    private void AfterPut()
    {
        var attacker = fieldView[0].Units.FirstOrDefault(static unit => unit.IsPlayable());
        if (naviState == ID_BATTLE_DIRECT_ATTACK)
        {
            PointAtEnemy();
        }
        else if (Advance(ID_BATTLE_PUT, 1))
        {
            SayLater(TUTORIAL_ATTACK_1);
        }
        else if (attacker is not null && fieldView[1].GetChildCount() == 0)
        {
            // Reached with no put or direct attack step due: an open enemy side and a unit ready
            // to strike are enough to bring up the lecture. It passes no lines, as PointAtEnemy
            // speaks for itself.
            Teach(ID_BATTLE_DIRECT_ATTACK, PointAtEnemy);
        }

        void PointAtEnemy()
        {
            // Behind units the opponent cannot be hit.
            if (attacker is not null && fieldView[1].GetChildCount() == 0)
            {
                _pointers.ShowAttack(attacker, playerView[1]);
                SayLater(TUTORIAL_ATTACK_2);
            }
        }
    }

    /// <summary>
    /// At most one branch runs, so one attack takes one step. In the attack lesson the first attack
    /// moves naviSeq from 0 to 1 and the second from 1 to 2; without the else, the first would take
    /// both steps at once.
    /// </summary>
    private void AfterAttack(BattleManager.Card attacker)
    {
        if (Advance(ID_BATTLE_DIRECT_ATTACK, 0))
        {
            Say(TUTORIAL_SUCCESS_2);
        }
        else if (Advance(ID_BATTLE_PUT, 2))
        {
            Say(TUTORIAL_SUCCESS_8);
        }
        else if (Advance(ID_BATTLE_ATTACK, 0))
        {
            Say(TUTORIAL_SUCCESS_1, TUTORIAL_GO_NEXT_2);
            ShowAttackNavigation();
        }
        else if (Advance(ID_BATTLE_ATTACK, 1))
        {
            Say(TUTORIAL_SUCCESS_7, TUTORIAL_SUCCESS_3);
        }

        if (attacker.IsSummon() && SummonStage is 1 or 2)
        {
            // Say replaces what is being said, so this praise for the summoned card wins over a
            // line from above.
            Say(SummonStage == 1 ? TUTORIAL_SUCCESS_5 : TUTORIAL_SUCCESS_6);
        }
    }

    /// <summary>Points from the next attacker to the first enemy; without either the lesson is over.</summary>
    private void ShowAttackNavigation()
    {
        // Hidden first, or the old arrow would stay when no further attack can be shown.
        _pointers.HideDrag();
        if (fieldView[0].Units.FirstOrDefault(unit => battleManager.IsPlayable(unit.GetGid())) is { } attacker
            && fieldView[1].Units.FirstOrDefault() is { } target)
        {
            _pointers.ShowAttack(attacker, target);
        }
        else
        {
            naviState = NoLesson;
        }
    }

    /// <summary>Points at a playable card that suits the lesson, or else at any playable one.</summary>
    private void PointAtCard(Func<CardView, bool> suits, Func<Vector3>? goal = null)
    {
        // With no playable card at all, the pointers are left as they are.
        if ((PlayableCards.FirstOrDefault(suits) ?? PlayableCards.FirstOrDefault()) is { } card)
        {
            _pointers.ShowDrag(card, goal);
        }
    }

    private new sealed class StatePreTurn(SceneTutorialBattle lesson) : BattleScene.StatePreTurn(lesson)
    {
        private const int Queen = 12;

        public override void onStart()
        {
            base.onStart();
            lesson.Teach(ID_BATTLE_PRE_TURN, Begin, TUTORIAL_FROM_HAND);

            void Begin()
            {
                lesson.preTurnNavi.SetVisible(true);
                ShowDragNavigation();
            }
        }

        public override void onEnd()
        {
            base.onEnd();
            lesson.preTurnNavi.SetVisible(false);
            lesson.HidePointers();
        }

        public override void onHandItemDrag(HandView handView, CardView view, int fieldType)
        {
            base.onHandItemDrag(handView, view, fieldType);
            // The visible caption also serves as the mark that no card has been dragged yet, so
            // the line is spoken on the first drag only.
            if (lesson.preTurnNavi.IsVisible())
            {
                Say(TUTORIAL_SET);
                lesson.preTurnNavi.SetVisible(false);
            }
        }

        public override void onDropField(HandView handView, CardView view, int fieldType)
        {
            // The card has to be in the panel before it is counted. The one that fills the panel
            // gets no praise here; RefreshPlayable speaks when OK can be pressed.
            base.onDropField(handView, view, fieldType);
            if (game.preTurnView.GetCardCount() < PreTurnView.MAX_CARD_COUNT)
            {
                Say(TUTORIAL_SUCCESS_1);
            }
        }

        public override void RefreshPlayable()
        {
            base.RefreshPlayable();
            lesson.HidePointers();
            // The state can end during the delay, which is why ShowDragNavigation checks it again.
            game.Later(400, ShowDragNavigation);
            if (game.btnOk.IsPlayable())
            {
                lesson._pointers.ShowTap(game.btnOk, 0);
                Say(TUTORIAL_SUCCESS_3, TUTORIAL_GO_NEXT_1);
            }
        }

        /// <summary>The lessons to come count on a queen as the second card.</summary>
        private void ShowDragNavigation()
        {
            var panel = game.preTurnView;
            if (game.IsState(this) && panel.GetCardCount() < PreTurnView.MAX_CARD_COUNT)
            {
                // With an empty panel no card suits, so PointAtCard falls back to the first
                // playable one. After that a card numbered 12 is preferred. The goal is passed as
                // a function, so the arrow keeps to the empty place as it moves.
                lesson.PointAtCard(card => panel.GetCardCount() > 0 && card.GetCard().GetNumber() == Queen, panel.GetEmptyPosition);
            }
        }
    }

    private new sealed class StateTurnPlay(SceneTutorialBattle lesson) : BattleScene.StateTurnPlay(lesson)
    {
        public override void onStart()
        {
            base.onStart();
            // Guide waits for the effects to finish and drops the step if the play state has been
            // left by then.
            lesson.Guide(lesson.StartLessons);
        }

        public override void onEnd()
        {
            base.onEnd();
            lesson.HidePointers();
        }

        public override void onHandItemDrag(HandView handView, CardView view, int fieldType)
        {
            base.onHandItemDrag(handView, view, fieldType);
            lesson._pointers.HideTap();
            if (lesson.Advance(ID_BATTLE_PUT, 0))
            {
                Say(TUTORIAL_PUT_1);
            }
        }

        public override void onDropField(HandView handView, CardView view, int fieldType)
        {
            // Before the drop: a spell goes straight on to the choice of its targets, which points anew.
            lesson.HidePointers();
            base.onDropField(handView, view, fieldType);
            // Only naviSeq moves on. naviState has to stay, because the choice of targets
            // recognises its lesson by it.
            if (lesson.Advance(ID_BATTLE_REDRAW, 0))
            {
                Say(TUTORIAL_SUCCESS_1);
            }
            else if (lesson.Advance(ID_BATTLE_SUMMON_KILL, 0))
            {
                Say(TUTORIAL_ATTACK_4);
            }
        }
    }
}
