using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // The ways in which a card gets from one place of the screen to another.
    public partial class BattleEffector
    {
        private const float FlightSeconds = 0.3f;
        private const float PlayedScale = 3;
        private const int BREAK_DELAY = 500;

        private static readonly Vector3 FaceDown = new(0, 180, 0);

        /// <summary>Lets a card glide from where it is seen now to the place that <paramref name="rehome"/> gives it.</summary>
        public static Tween Carry(CardView card, Action rehome)
        {
            Tweens.Cancel(card);
            var place = card.GetTransform();
            var (position, rotation, size) = (place.Position, place.Rotation, place.WorldScale.X);
            place.LocalRotation = Quaternion.Identity;
            place.LocalScale = Vector3.One;
            rehome();
            var (isFaceUp, scale) = (card.IsShow(), card.GetScale().X);
            (place.Position, place.Rotation) = (position, rotation);
            card.SetScale(scale * size / place.WorldScale.X);
            return Settle(card, isFaceUp, scale);
        }

        /// <summary>Lets a card glide to the middle of what holds it.</summary>
        public static Tween Settle(CardView card, bool isFaceUp, float scale = 1)
        {
            Tweens.Scale(card, new(scale, scale, 1), FlightSeconds).Ease(Easing.OutQuart);
            Tweens.Rotate(card, isFaceUp ? Vector3.Zero : FaceDown, FlightSeconds).Ease(Easing.OutQuart);
            return Tweens.Move(card, Vector3.Zero, FlightSeconds).Ease(Easing.OutQuart);
        }

        private Tween MoveHand(HandView hand, CardView card)
        {
            PlaySe(SeData.ID.CARD_DRAW);
            return Carry(card, () =>
            {
                Detach(card);
                hand.AddView(card);
            });
        }

        /// <summary>Takes a card onto the layer over the table without moving it.</summary>
        private void Lift(CardView card)
        {
            Tweens.Cancel(card);
            var place = card.GetTransform();
            var (position, rotation, size) = (place.Position, place.Rotation, place.WorldScale.X);
            Detach(card);
            effLayer.AddView(card);
            (place.Position, place.Rotation) = (position, rotation);
            card.SetScale(size / effLayer.GetTransform().WorldScale.X);
            card.ShowNavigation(false);
            card.SetEnabled(false);
        }

        private HandView? HandOf(CardView? card) =>
            card is null ? null : scene.handView.Append(centerHandView).FirstOrDefault(hand => hand.Cards.Contains(card));

        private void Detach(CardView card)
        {
            HandOf(card)?.RemoveView(card);
            card.SetParent((Transform?)null, false);
        }

        private void Recycle(CardView card)
        {
            Tweens.Cancel(card);
            card.ShowThunder(false);
            Detach(card);
            cardRecycler.Recycle(card);
        }

        /// <summary>Shows a card that is played from a hand large in the middle, where it shatters.</summary>
        private void AnimationPlay(BattleManager.Card card, Action done)
        {
            var view = GetCard(card);
            if (view is null || (view != splCard && HandOf(view) is null))
            {
                DestroyCard(view);
                done();
                return;
            }

            var hand = HandOf(view) ?? scene.GetHandView();
            var isFaceUp = hand.IsShow();
            // The player knows the own card, but needs a moment to read any other.
            var readingTime = hand == scene.GetHandView() && scene.IsLive ? 0 : BREAK_DELAY;
            splCard = null;
            Lift(view);
            view.SetRotation(isFaceUp ? Vector3.Zero : FaceDown);
            PlaySe(SeData.ID.CARD_PLAY);
            Tweens.Scale(view, new(PlayedScale, PlayedScale, 1), FlightSeconds).Ease(Easing.OutQuint);
            Tweens.Spin(view, Vector3.UnitY, isFaceUp ? 360 : 180, FlightSeconds).Ease(Easing.OutQuint);
            Tweens.MoveAnchored(view, Vector2.Zero, FlightSeconds).Ease(Easing.OutQuint)
                .Then(() => scene.Later(readingTime, () => BreakCard(view, done)));
        }

        /// <summary>Shatters a card. From now on it stands for no card of the battle, which may come back meanwhile.</summary>
        private void BreakCard(CardView view, Action? onComplete)
        {
            cardViews.Remove(view);
            Lift(view);
            view.Break(() =>
            {
                var place = view.GetScreenPosition();
                Recycle(view);
                PlayEffect(place, EFF_UNIT_BREAK, onComplete);
            });
        }
    }
}
