using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>Before the first turn up to two cards are laid down. The engine learns of them only at the end.</summary>
    public class StatePreTurn(BattleScene game) : StateOwnMove(game)
    {
        private PreTurnView Panel => game.preTurnView;

        private HandView Hand => game.GetHandView();

        private bool CanLay => !IsFull && Hand.Cards.Any(card => manager.IsPlayable(card.GetGid()));

        private bool IsFull => Panel.GetCardCount() >= BattleManager.PRETURN_CARD_MAX;

        public override void onStart()
        {
            game.btnOk.SlideIn();
            game.btnCancel.SlideIn();
            game.btnMenu.SetEnabled(false);
            Panel.SetOnItemClickListener((_, card, _) => TakeBack([(CardView)card]));
            Panel.SetFirstPlay(manager.IsSelfTurn());
            Panel.SetEnableJokerTime(manager.GetRule().enableJokerTime);
            Panel.Open();

            var mayRedraw = manager.CanMulligan(manager.GetSelfPid());
            Hand.ShowNavigation(!mayRedraw);
            if (mayRedraw)
            {
                Ask<MulliganConfirmDialog>(() => manager.Mulligan(manager.GetSelfPid()), () => Hand.ShowNavigation(true));
            }
        }

        public override void onUpdate()
        {
            // The panel rounds up and the alert of the last ten seconds down; whole seconds let both name the same one.
            var left = manager.GetTurnRemTime();
            Panel.SetTimeLimit(left < 0 ? left : left / 1000 * 1000);
            base.onUpdate();
        }

        public override void onEnd()
        {
            if (manager.IsDecided())
            {
                // What has been laid down is played no more.
                TakeBack(Panel.GetCards());
            }

            foreach (var card in Panel.GetCards())
            {
                Panel.RemoveCard(card);
                card.SetVisible(false);
                manager.Put(manager.GetSelfPid(), card.GetGid(), false);
            }

            ClosePanel();
            game.btnMenu.SetEnabled(!manager.IsEnd());
            base.onEnd();
        }

        /// <summary>Takes the panel and its buttons away; a battle may end before the state does.</summary>
        public void ClosePanel()
        {
            Panel.Close();
            game.btnOk.SlideOut();
            game.btnCancel.SlideOut();
        }

        public override void onDropField(HandView handView, CardView view, int fieldType)
        {
            if (fieldType != BattleManager.TargetMask.SELF_HAND || IsFull)
            {
                return;
            }

            BattleEffector.Carry(view, () =>
            {
                handView.RemoveView(view);
                Panel.AddCard(view);
            });
            view.PlayVoice(Unit.VOICE_APPEAR);
            RefreshPlayable();
        }

        public override void onOkClick(View? view)
        {
            game.btnOk.SetPlayable(!CanLay);
            EndMove<PreTurnEndConfirmDialog>(game.btnOk);
        }

        public override void onCancelClick(View? view) => TakeBack(Panel.GetCards());

        public override void RefreshMarks()
        {
            if (!IsFull)
            {
                base.RefreshMarks();
            }
        }

        /// <summary>Highlights the cards that can still be laid, or else the OK button.</summary>
        public virtual void RefreshPlayable()
        {
            var canLay = CanLay;
            game.btnOk.SetPlayable(!canLay);
            if (canLay)
            {
                game.RefreshPlayableMark();
                Hand.ShowNavigation(true);
            }
            else
            {
                game.ClearPlayableMark();
            }
        }

        private void TakeBack(List<CardView> cards)
        {
            foreach (var card in cards)
            {
                BattleEffector.Carry(card, () =>
                {
                    Panel.RemoveCard(card);
                    Hand.AddView(card);
                });
            }

            RefreshPlayable();
        }
    }
}
