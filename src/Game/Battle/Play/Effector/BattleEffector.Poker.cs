/*
 * Shows a large preview card while a poker hand is chosen, and a cut-in when the summon or buff
 * takes place. SummonPreview creates or turns the card through ShowPreview, or turns it away
 * through AskForHand; UnselectSummon removes it at once. summonCard and prevHandLv carry the state
 * from one preview to the next. Summon and PokerBuff are queued steps that gather the views of the
 * used cards and pass them to PlayCutin, whose end finishes the step.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // Summons and poker buffs: a large card shows what the chosen hand would bring, and a cut-in celebrates it.
    public partial class BattleEffector
    {
        private const float SpinSeconds = 0.2f;

        /// <summary>Even the largest card leaves the buttons below it free.</summary>
        private const float PreviewHeight = 140;

        /// <summary>
        /// Summon picks from index 0 to 3, so there must be at least four.
        /// </summary>
        private readonly CutinEffect[] effCutin;
        private readonly CutinEffect _raiseCutin;
        private readonly CardAuraEffect effCardAura = new();
        private readonly View effSummonThunder;
        /// <summary>
        /// Handed to the preview card when it is created, so a listener set later only reaches the
        /// next card.
        /// </summary>
        private View.OnClick? onSummonClick;
        /// <summary>
        /// Null while no preview is shown; ShowPreview then creates one.
        /// </summary>
        private CardView? summonCard;
        /// <summary>
        /// The level of the last preview, by which the next one can tell whether the hand has grown
        /// stronger.
        /// </summary>
        private int prevHandLv;

        /// <summary>Hears of taps on the large card.</summary>
        public void SetOnSummonClickListener(View.OnClick listener) => onSummonClick = listener;

        public void SelectSummon()
        {
            if (IsEnabled())
            {
                Dim(0.75f);
            }
        }

        public void UnselectSummon()
        {
            RemovePreview();
            infoViewRight.Close(null);
            Dim(0);
        }

        public void PokerBuffPreview(BattleManager.Card? target, int handLv) => SummonPreview(handLv, target);

        /// <summary>Turns the large card to what a poker hand would bring, or away when there is none.</summary>
        public void SummonPreview(int handLv, BattleManager.Card? summon)
        {
            // Returns before prevHandLv is touched, so a skipped call does not count as the last
            // preview.
            if (!IsEnabled())
            {
                return;
            }

            if (summonCard is not null)
            {
                // The old turn and the endless hovering must end before new tweens start on the
                // same card, or they would both move it.
                Tweens.Cancel(summonCard, complete: true);
            }

            if (handLv >= 1 && summon is not null)
            {
                ShowPreview(summon, handLv > prevHandLv);
            }
            else
            {
                AskForHand();
            }

            prevHandLv = handLv;
        }

        public void Summon(HandView handView, BattleManager.Card card, int handLv, List<BattleManager.Card> hands, Action? callback) =>
            QueueShow(TYPE_SUMMON, callback, done =>
            {
                // Stronger hands get a later cut-in: level 3 takes index 0, level 4 takes 1, level
                // 7 takes 2 and level 9 takes 3.
                var cutin = effCutin[handLv switch { <= 3 => 0, <= 6 => 1, <= 8 => 2, _ => 3 }];
                cutin.SetSummonCard(card);
                PlayCutin(cutin, handLv, hands.Select(used => handView.FindCard(used.gid)), done);
                // The second voice is found by adding the level to the first ID, so the voices of
                // the hands must follow BATTLE_SUMMON in the order of their levels.
                Announce(SystemVoiceData.ID.BATTLE_SUMMON, () => Announce(SystemVoiceData.ID.BATTLE_SUMMON + handLv));
            });

        public void PokerBuff(HandView handView, BattleManager.Card card, int handLv, List<BattleManager.Card> hands, Action? callback) =>
            QueueShow(TYPE_POKER_BUFF, callback, done =>
            {
                // The unit has no card on the screen, but may be part of the poker hand.
                var standIn = hands.Exists(used => used.gid == card.gid) && GetUnit(card)?.GetCard() is { } own ? CreateCard(own, false) : null;
                PlayCutin(_raiseCutin, handLv, hands.Select(used => used.gid == card.gid ? standIn : handView.FindCard(used.gid)), () =>
                {
                    DestroyCard(standIn);
                    done();
                });
            });

        /// <summary>
        /// Rank 1 gives 2.4 and rank 3 gives 2.8.
        /// </summary>
        private static float PreviewScale(BattleManager.Card card) => 2.2f + (0.2f * card.GetSummonRank());

        /// <summary>The cards stay in the cut-in until the engine reports their breaking.</summary>
        private void PlayCutin(CutinEffect cutin, int handLv, IEnumerable<CardView?> hand, Action done)
        {
            // The list must be complete before the loop: the query looks the cards up in the hand
            // only as it is read, and Detach takes them out of there. OfType also drops the cards
            // that were not found.
            List<CardView> cards = [.. hand.OfType<CardView>()];
            foreach (var card in cards)
            {
                Detach(card);
                card.ShowNavigation(false);
            }

            cutin.SetPokerHandLv(handLv);
            cutin.AddHandCard(cards);
            cutin.Play("On", _ => done());
        }

        private void ShowPreview(BattleManager.Card summon, bool isStronger)
        {
            // Must be asked before the next line fills summonCard.
            var isNew = summonCard is null;
            var view = summonCard ??= CreatePreview(summon);
            var scale = PreviewScale(summon);
            // A new card starts edge-on at 90 degrees and turns 270, one already there turns a
            // full 360, so both end facing the player.
            view.SetRotation(0, isNew ? 90 : 0, 0);
            // Cancelled hovering may have left the card anywhere up to 15 above this height.
            view.SetPosY(PreviewHeight);
            Tweens.MoveAnchored(view, new(0, PreviewHeight + 15), 1).Ease(Easing.InOutSine).Loop(-1, pingPong: true);
            Tweens.Spin(view, Vector3.UnitY, isNew ? 270 : 360, SpinSeconds).Ease(isNew || isStronger ? Easing.InCubic : Easing.OutCubic)
                .EachStep(part =>
                {
                    // The face changes in the second half of the turn, and the comparison keeps
                    // this from happening again at each later step. Scaling takes half of
                    // SpinSeconds, 0.1 seconds, to end about when the turn does. A new card
                    // already shows the summon at its final size and skips this.
                    if (part > 0.5f && view.GetCard() != summon)
                    {
                        view.SetCard(summon, false);
                        Tweens.Scale(view, new(scale, scale, 1), SpinSeconds / 2).Ease(Easing.InCubic);
                    }
                })
                .Then(() =>
                {
                    // The aura waits for the end of the turn. It appears from rank 2 on, its halo
                    // from rank 3.
                    effCardAura.SetScale(scale / 2);
                    effCardAura.SetActive(summon.GetSummonRank() > 1);
                    effCardAura.ShowHalo(summon.GetSummonRank() > 2);
                    effSummonThunder.PlayOnce();
                    view.Flash();
                });
            Explain(summon);
        }

        private void AskForHand()
        {
            Explain("札を選ぼう", "光っている手札から、役を作りましょう。");
            effCardAura.SetActive(false);
            if (summonCard is not null)
            {
                // After 270 degrees the card is edge-on, so its removal is not seen as a jump.
                Tweens.Spin(summonCard, Vector3.UnitY, 270, SpinSeconds).Ease(Easing.OutCubic).Then(RemovePreview);
            }
        }

        private CardView CreatePreview(BattleManager.Card summon)
        {
            var view = new CardView(summon);
            view.SetName("SummonPreview");
            view.SetScale(PreviewScale(summon));
            view.SetOnClickListener(onSummonClick);
            effLayer.AddView(view);
            return view;
        }

        private void RemovePreview()
        {
            effCardAura.SetActive(false);
            if (summonCard is not null)
            {
                // Cancelled before the card is destroyed, so that no hovering or turning goes on
                // with a dead view. Setting the field to null lets the next preview start afresh.
                Tweens.Cancel(summonCard);
                summonCard.Destroy();
                summonCard = null;
            }
        }
    }
}
