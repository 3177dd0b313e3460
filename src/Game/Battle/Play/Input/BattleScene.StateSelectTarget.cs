/*
 * Puts a question of the engine to the player and sends the answer back through SelectTargets.
 * SetMode must have run before the state is entered, since onStart already reads the mode and the
 * mask. Taps on hand cards, units and players pass through Choose, which collects gids in target,
 * while the deck list keeps one index there and the Joker Time view answers by itself. SetTarget
 * sends the list and onEnd cleans up, cancelling the question if isSubmit is still false.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Battle.Rules.BattleManager;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>Collects the answer to a question of the engine. Leaving it without one takes the question back.</summary>
    public class StateSelectTarget(BattleScene game) : StateController(game)
    {
        /// <summary>
        /// Given to the deck view's Mark when no place is chosen; onDeckItemClick keeps it out of
        /// target.
        /// </summary>
        private const int NoCard = -1;

        /// <summary>The ids of what has been chosen, or one place of the deck.</summary>
        protected readonly List<int> target = [];

        /// <summary>
        /// Mode, mask and card describe the question. onEnd leaves them as they are, and the next
        /// SetMode overwrites them.
        /// </summary>
        protected int mode;
        protected TargetMask targetMask = null!;
        /// <summary>
        /// May be null, except in SELECT_BUFF mode, where RefreshOkButton reads its gid.
        /// </summary>
        protected BattleManager.Card? card;
        /// <summary>
        /// Tells onEnd that an answer was given. onStart resets it, as the same state object can be
        /// entered again.
        /// </summary>
        protected bool isSubmit;

        private int Wanted => targetMask.GetCount();

        /// <summary>
        /// With INFINITE any number will do, even none. Otherwise the count must match exactly:
        /// with 2 wanted and 1 chosen this is false.
        /// </summary>
        private bool IsComplete => Wanted == TargetMask.INFINITE || Wanted == target.Count;

        /// <summary>
        /// Only describes the question; choices left from the last one are cleared in onStart.
        /// </summary>
        public void SetMode(int mode, TargetMask mask, BattleManager.Card? card)
        {
            this.mode = mode;
            targetMask = mask;
            this.card = card;
        }

        public int GetMode() => mode;

        public BattleManager.Card? GetCard() => card;

        /// <summary>
        /// Judges by the place alone. The taps on cards and units use IsSelectableCard, which looks
        /// at the card too.
        /// </summary>
        public bool Accepts(int fieldType) => targetMask.IsSelectable(fieldType);

        /// <summary>
        /// An attack on the opposing player has its own message, that characters or summoned beasts
        /// stand on the opponent's field. Other refusals say that this is no valid target.
        /// </summary>
        public void ShowAlert(int fieldType, bool autoClose) => game.alertView.Show(
            fieldType == TargetMask.ENEMY_PLAYER && mode == SELECT_ATTACK ? "相手の場にキャラ札または、召喚獣がいます" : "選択対象ではありません",
            autoClose);

        public override void onStart()
        {
            // Has to come before RefreshOkButton, which works out levels and button states from
            // this list.
            target.Clear();
            isSubmit = false;
            game.SelectCard(null, true);
            game.SelectUnit(null, true);
            ShowButtons();
            // The summon and buff buttons submit the answer in this state, so they get another
            // sound until onEnd restores the default.
            SetClickSound(SeData.ID.BATTLE_SUMMON_DECIDE);
            RefreshMarks();
            // Joker Time replaces the table, a question about the own deck opens the list with
            // nothing marked, and other questions are answered on the table.
            if (mode == SELECT_JOKER_TIME)
            {
                OpenJokerTime();
            }
            else if (Accepts(TargetMask.SELF_DECK))
            {
                game.deckView.Mark(NoCard);
                game.ShowDeckView();
            }
            else
            {
                RefreshOkButton();
            }
        }

        public override void onUpdate() => game.CheckTimeLimit();

        public override void onEnd()
        {
            // Changing the state is thus enough to take a question back, whoever does it. After
            // the end of the battle nothing is cancelled.
            if (!isSubmit && !manager.IsEnd())
            {
                manager.CancelSelect();
            }

            // Undoes OpenJokerTime however the state is left, whether the view has closed by
            // itself or is still running.
            if (mode == SELECT_JOKER_TIME)
            {
                CloseJokerTime();
            }

            game.deckView.SetVisible(false);
            game.btnOk.SlideOut();
            game.btnSummon.SlideOut();
            game.btnCancel.SlideOut();
            // ShowButtons moves this button to the left for SELECT_SUMMON; it goes back whatever
            // the mode was.
            game.btnCancel.SetLayoutType(TableButton.LAYOUT_RIGHT);
            game.btnMenu.SetEnabled(true);
            game.alertView.Close();
            game.UnselectAllItem();
            game.CancelCurrentCard();
            game.ClearSelectableMark();
            game.SelectCard(null, true);
            game.SelectUnit(null, true);
            SetClickSound(SeData.ID.BUTTON_DEFAULT);
        }

        public override void RefreshMarks() => game.SetSelectableMark(targetMask);

        public override void onOkClick(View? view)
        {
            if (IsComplete)
            {
                SetTarget();
            }
            else
            {
                game.alertView.Show("選択してください", true);
            }
        }

        /// <summary>
        /// The buff button leads here and this leads to onOkClick, so all three buttons submit
        /// under the same check.
        /// </summary>
        public override void onSummonClick(View? view) => onOkClick(view);

        public override void onBuffClick(View? view) => onSummonClick(view);

        public override void onCancelClick(View? view)
        {
            // The engine decides whether the question may be dropped. CancelSelect is not called
            // here, because onEnd does it once the state changes.
            if (manager.CanCancelSelect())
            {
                game.ChangeState(game.stateTurnPlay);
            }
            else
            {
                game.alertView.Show("キャンセル出来ません", true);
            }
        }

        public override void onHandItemClick(HandView handView, CardView view, int fieldType)
        {
            // False means a refused tap, a full choice, or a single target that was sent at once.
            // In the last case the state has already been left, so the card must not be raised or
            // lit.
            if (!Choose(view.GetGid(), targetMask.IsSelectableCard(fieldType, view.GetCard()), fieldType, view.ToggleSelect))
            {
                return;
            }

            // Choose has toggled the mark by now, so IsSelect gives the new state: false when the
            // card was just taken back.
            var isPartOfSummon = mode == SELECT_SUMMON && view.IsSelect();
            view.ShowThunder(isPartOfSummon);
            Raise(view);
            Sound.PlaySe(SeData.Get(isPartOfSummon ? SeData.ID.CARD_POKER_TOUCH : SeData.ID.CARD_TOUCH));
        }

        /// <summary>
        /// Units are neither raised nor given a sound here, so the result of Choose is not needed.
        /// </summary>
        public override void onFieldItemClick(UnitField fieldView, Unit unit, int fieldType) =>
            Choose(unit.GetGid(), targetMask.IsSelectableCard(fieldType, unit.GetCard()!), fieldType, unit.ToggleSelect);

        /// <summary>
        /// A player has no card to test, so the place alone decides.
        /// </summary>
        public override void onPlayerClick(PlayerView view, int fieldType) =>
            Choose(view.GetGid(), Accepts(fieldType), fieldType, view.ToggleSelect);

        public override void onDeckItemClick(CardView cardView, int deckIdx)
        {
            // A second tap takes the choice back. The list marks the place, as its tiles change cards when it scrolls.
            var isChosen = !target.Remove(deckIdx);
            // Drops a different place chosen before, so that one at most remains: with 3 chosen, a
            // tap on 7 gives [7], and another tap on 7 gives an empty list.
            target.Clear();
            if (isChosen)
            {
                target.Add(deckIdx);
            }

            game.deckView.Mark(isChosen ? deckIdx : NoCard);
            game.effector.DisplayCardInfo(isChosen ? cardView.GetCard() : null, true);
        }

        /// <summary>Hands the choice to the engine, after the change of state: the answer may bring the next question.</summary>
        public virtual void SetTarget()
        {
            // Must be set before the change of state, or onEnd would cancel the question that is
            // about to be answered.
            isSubmit = true;
            game.ChangeState(game.stateTurnPlay);
            // Sends a copy, because a following question can enter this state again and clear
            // target.
            manager.SelectTargets([.. target]);
            game.RestMarksDuringEffects();
        }

        protected bool IsSelected(int gid) => target.Contains(gid);

        /// <summary>True when the tap has put a mark on something or taken it off.</summary>
        private bool Choose(int gid, bool isAllowed, int fieldType, Func<bool> toggleMark)
        {
            if (!isAllowed)
            {
                ShowAlert(fieldType, true);
                return false;
            }

            // A single target needs no confirmation, the tap is the answer. No mark is toggled,
            // hence false.
            if (Wanted == 1)
            {
                target.Add(gid);
                SetTarget();
                return false;
            }

            // Taking back works even when the choice is full. With 2 wanted and [5, 8] chosen, a
            // tap on 8 leaves [5], while a tap on 9 changes nothing.
            if (!target.Remove(gid))
            {
                if (Wanted == target.Count)
                {
                    return false;
                }

                target.Add(gid);
            }

            // Reached only when the list has changed, which keeps the marks in step with it.
            toggleMark();
            RefreshOkButton();
            return true;
        }

        private void ShowButtons()
        {
            game.btnMenu.SetEnabled(false);
            game.btnTurnEnd.SlideOut();
            game.btnBuff.SlideOut();
            // The summon button stays for SELECT_SUMMON, since it submits that choice.
            if (mode == SELECT_SUMMON)
            {
                game.btnCancel.SetLayoutType(TableButton.LAYOUT_LEFT);
            }
            else
            {
                game.btnSummon.SlideOut();
            }

            // The count applies to all three modes, not just to the last: with one target wanted
            // the tap answers, and no ok button is needed.
            if (mode is SELECT_SPELL or SELECT_BUFF or SELECT_SKILL && Wanted != 1)
            {
                game.btnOk.SlideIn();
            }

            // An attack shows no cancel button, whatever the engine would allow.
            if (mode != SELECT_ATTACK && manager.CanCancelSelect())
            {
                game.btnCancel.SlideIn();
            }
        }

        /// <summary>
        /// Runs on entry and after each change of the choice. Buff and summon go by the level the
        /// engine finds in the chosen cards, other modes by the count.
        /// </summary>
        private void RefreshOkButton()
        {
            if (mode == SELECT_BUFF)
            {
                var level = manager.GetPokerBuffLv(card!.gid, target);
                game.effector.PokerBuffPreview(manager.GetPokerBuffPreview(card.gid, target), level);
                game.btnOk.SetPlayable(level > 0);
            }
            else if (mode == SELECT_SUMMON)
            {
                var level = manager.GetSummonLv(target);
                game.effector.SummonPreview(level, manager.GetSummonCard(target));
                game.btnSummon.SetPlayable(level > 0);
                game.btnSummon.ShowThunder(level > 0);
                game.btnSummon.SetEnabled(level > 0);
            }
            else
            {
                game.btnOk.SetPlayable(IsComplete);
            }
        }

        private void SetClickSound(SeData.ID id)
        {
            game.btnSummon.SetClickSe(SeData.Get(id)?.GetTop());
            game.btnBuff.SetClickSe(SeData.Get(id)?.GetTop());
        }

        /// <summary>The game of chance answers as soon as its outcome is certain; the table hears of it when it has closed.</summary>
        private void OpenJokerTime()
        {
            var jokerTime = game.jokerTimeView;
            jokerTime.SetOnFinishListener((successCnt, jokerCnt) =>
            {
                // Set before the view closes, because the close listener changes the state and
                // onEnd would otherwise cancel. The engine gets the number of jokers as the only
                // element, not a gid.
                isSubmit = true;
                manager.SelectTargets([jokerCnt]);
                game.ForwardMission(MissionEvent.FUNC_BATTLE_JOKER_TIME, null);
                game.ForwardMission(MissionEvent.FUNC_BATTLE_JOKER_TIME_SUCCESS, null, successCnt);
            });
            jokerTime.SetOnCloseListener(() => game.ChangeState(game.stateTurnPlay));
            game.stampMenu.Close();
            jokerTime.Start(game.GetSelfPlayer().luck, () => ShowTable(false));
            // Paired with Resume in CloseJokerTime, without which the effects would stay halted.
            game.effector.Pause(null);
        }

        private void CloseJokerTime()
        {
            game.jokerTimeView.BreakOff();
            ShowTable(true);
            game.PlayBgm();
            game.effector.Resume();
        }

        private void ShowTable(bool show)
        {
            game.canvas.SetVisible(show);
            game.effector.SetStageActive(show);
        }
    }
}
