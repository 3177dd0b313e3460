/*
 * Plays the way of cards from deck to hand and from hand to table as queued steps, which report
 * their end through done. Draw sends a card through Deal, either straight to the hand or first to
 * the centre hand, where callbacks wait in centerHandMoveCallbacks until ReleaseCenterHand runs
 * them together. Put creates the unit and leaves its entrance to Deploy, which ends in Reveal.
 * Steps that are not animated skip the flights but leave cards and units in their final places.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // From the deck to the hand and on to the table.
    public partial class BattleEffector
    {
        private const int MulliganTime = 400;
        private const int CenterHandTime = 500;
        private const int SUMMON_DELAY = 1000;

        /// <summary>The deck lies just outside the screen.</summary>
        private static readonly Vector2 DeckPlace = new(765, 0);

        private readonly DeckResetEffect effDeckReset;

        /// <summary>Cards that a spell draws gather here, and go on together when the last one has come.</summary>
        private readonly HandView centerHandView;
        /// <summary>
        /// One entry for each card sent to the centre hand: what is to happen once the cards there
        /// are released.
        /// </summary>
        private readonly List<Action> centerHandMoveCallbacks = [];

        public void Mulligan(HandView handView, Action? callback) => Queue(TYPE_MULLIGAN, callback, (animate, done) =>
        {
            if (!animate)
            {
                // Works on a copy of the list, since destroying a card may take it out of the
                // hand.
                handView.Cards.ToList().ForEach(DestroyCard);
                done();
                return;
            }

            // Read before the cards are lifted out of the hand, then given to each card, so that a
            // hidden hand stays hidden in flight.
            var isSeen = handView.IsVisible();
            foreach (var card in handView.Cards.ToList())
            {
                Lift(card);
                card.SetVisible(isSeen);
                Tweens.Rotate(card, new(0, 0, -45), FlightSeconds).Ease(Easing.OutQuart);
                Tweens.MoveAnchored(card, DeckPlace, FlightSeconds).Ease(Easing.OutQuart).Then(() => DestroyCard(card));
            }

            // The step ends after this fixed time, not with the flights; each card destroys itself
            // when its own flight is over.
            scene.Later(MulliganTime, done);
        });

        public void DeckReset(BattleManager.Player player, Action? callback) => QueueShow(TYPE_DECK_RESET, callback, done =>
        {
            effDeckReset.SetScale(effDeckReset.GetScale() with { Y = scene.IsSelf(player) ? 1 : -1 });
            effDeckReset.SetSleeve(player.sleeve);
            effDeckReset.Play(_ => done());
            PlaySe(SeData.ID.CARD_SHUFFLE);
        });

        /// <summary>A card that is not added to the hand is only shown.</summary>
        public void Draw(HandView handView, BattleManager.Card card, bool addHand, Action? callback)
        {
            // Made at the call and not when the effect runs, so that the waiting step does not
            // hold the caller's object.
            var drawn = new BattleManager.Card(card);
            RunEffect(entry =>
            {
                // It may be taken from a hand or off the table.
                DestroyCard(GetCard(drawn));
                DestroyUnit(GetUnit(drawn));
                if (entry.enabled)
                {
                    Deal(CreateCard(drawn, false), handView, addHand, IsNextEffect(entry, TYPE_DRAW), () => EndEffect(entry));
                    return;
                }

                // Earlier animated draws may still wait in the centre for a last card; this one
                // will not start their timer, so they are let go here.
                ReleaseCenterHand();
                if (addHand)
                {
                    handView.AddView(CreateCard(drawn, true));
                }

                EndEffect(entry);
            }, TYPE_DRAW, callback);
        }

        public void Put(PlayerView playerView, UnitField fieldView, BattleManager.Card card, Action? callback)
        {
            // Visibility is taken at the time of the call, not when the step runs.
            var isSeen = fieldView.GetVisible();
            var put = new BattleManager.Card(card);
            Queue(TYPE_PUT, callback, (animate, done) =>
            {
                DestroyUnit(GetUnit(put));
                var unit = CreateUnit(put, !animate);
                fieldView.AddChild(unit, animate && !isFirstTurn);
                if (animate && isSeen)
                {
                    // The card is left in place here, because Deploy looks it up to tell how the
                    // unit came.
                    Deploy(unit, put, playerView, done);
                    return;
                }

                DestroyCard(GetCard(put));
                Reveal(unit);
                if (!animate)
                {
                    UpdateCameraAngle(0);
                }

                done();
            });
        }

        private void Deal(CardView card, HandView hand, bool addHand, bool hasMore, Action done)
        {
            effLayer.AddView(card);
            card.SetPosition(DeckPlace);
            card.SetRotation(0, 180, hand == scene.GetHandView() ? -90 : 90);
            card.SetScale(0.5f);
            // With more cards to come, done is called below without waiting for the flight, so
            // arrival must not call it again. Of three cards, the first two pass the turn on at
            // once and the third ends its step on arrival.
            Action arrived = hasMore ? static () => { } : done;
            if (!addHand)
            {
                MoveCenterHand(hasMore, true, card, arrived);
            }
            else if (inSpell)
            {
                // During a spell the card stops in the centre, face up only if its hand is shown,
                // and flies on to the hand when released.
                MoveCenterHand(hasMore, hand.IsShow(), card, () => MoveHand(hand, card).Then(arrived));
            }
            else
            {
                MoveHand(hand, card).Then(arrived);
            }

            if (hasMore)
            {
                scene.Later(0, done);
            }
        }

        private void MoveCenterHand(bool isStock, bool isFaceUp, CardView card, Action callback)
        {
            if (centerHandView.IsShow() != isFaceUp)
            {
                centerHandView.SetShow(isFaceUp);
            }

            var flight = MoveHand(centerHandView, card);
            if (inSkill && PlayEffect(card.GetScreenPosition(), EFF_SKILL_CHANT, null) is { } chant)
            {
                flight.EachStep(_ => chant.SetScreenPosition(card.GetScreenPosition()));
                // The chant is switched off 100 milliseconds after the flight should have ended.
                scene.Later((int)(FlightSeconds * 1000) + 100, () => chant.SetActive(false));
            }

            centerHandMoveCallbacks.Add(callback);
            // Only the last card starts the timer, which counts from the start of its flight. With
            // three cards the first two just add their callbacks, and all three are released
            // together.
            if (!isStock)
            {
                scene.Later(CenterHandTime, ReleaseCenterHand);
            }
        }

        private void ReleaseCenterHand()
        {
            var waiting = centerHandMoveCallbacks.ToArray();
            // Emptied before the callbacks run, since they may end the step and let a new draw add
            // to the list.
            centerHandMoveCallbacks.Clear();
            Array.ForEach(waiting, static callback => callback());
        }

        private void Deploy(Unit unit, BattleManager.Card card, PlayerView owner, Action done)
        {
            // A unit counts as called when no card of it is on show, it is no summon and no boss
            // action is running.
            var isCalled = GetCard(card) is null && !card.IsSummon() && !inBossAction;
            ArrangeTable();
            // Stays hidden until Land reveals it, while the effect plays in its place.
            unit.SetVisible(false);
            unit.SetActive(false);
            // The tutorial's opponent, of a class of its own, keeps quiet.
            if (card.IsSummon() && owner.GetPlayer().GetType() == typeof(QuestBattleManager.Npc))
            {
                owner.PlayVoice(BattleManager.Player.VOICE_SUMMON);
            }
            else if (!isFirstTurn)
            {
                unit.PlayVoice(Unit.VOICE_APPEAR);
            }

            var effect = DeployEffect(card, isCalled);
            // A negative duration counts as zero.
            var duration = Math.Max(EffectData.Get(effect).duration, 0);
            // A frame later the units that come together have all found their places.
            AnimationPlay(card, () => scene.Later(0, () =>
            {
                PlayEffect(unit, effect, null);
                scene.Later(duration, Land);
            }));

            void Land()
            {
                if (!isCalled)
                {
                    camera.Shake(BattleCamera.SHAKE_SMALL);
                }

                Reveal(unit);
                // Effect and rest together last at least SUMMON_DELAY: an effect of 600
                // milliseconds leaves 400 to wait, one of 1400 leaves none.
                scene.Later(Math.Max(SUMMON_DELAY - duration, 0), done);
            }
        }

        private void Reveal(Unit unit)
        {
            unit.SetActive(true);
            unit.SetVisible(true);
            unit.Play("Wait");
            unit.PlayMagicCircle();
            // The unit is active on the field by now, so the barrier can take it into account.
            UpdateBossShield();
        }

        /// <summary>
        /// Summons go by rank alone: 2 and 3 share an effect, 4 has its own, and any other rank
        /// falls back to the first.
        /// </summary>
        private static string DeployEffect(BattleManager.Card card, bool isCalled) => card.IsSummon()
            ? card.GetSummonRank() switch { 2 or 3 => EFF_APPEAR_SUMMON_2, 4 => EFF_APPEAR_SUMMON_3, _ => EFF_APPEAR_SUMMON_1 }
            : isCalled ? EFF_APPEAR_CALL_SPELL : EFF_APPEAR_NORMAL;
    }
}
