/*
 * Runs the rounds of the joker game as a chain of timed callbacks. Redraw deals one joker among
 * misses, and a click leads through OpenCard to onCardOpen, which goes on to GetJoker or Failure.
 * A win moves to NextGame, which deals again or calls Complete; a failure moves to End, which
 * waits for a closing tap or passes to Resurrection, and that rejoins the chain at GetJoker. The
 * fields gameCount, jokerCount and isResurrection carry the state from step to step.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

public sealed partial class JokerTimeView
{
    private const float MoveSeconds = 0.3f;
    private const float FadeSeconds = 0.4f;

    /// <summary>How many cards each game deals.</summary>
    private static readonly int[] CardsByGame = [2, 3, 4, 8];

    private Sound.AudioObject? seWait;
    private bool isResurrection;

    private static Card Joker => new(CardCodes.JOKER, 0);

    private void Redraw()
    {
        // Games count from 1: game 1 deals the joker and one miss, game 4 the joker and seven
        // misses.
        List<Card> cards = [Joker, .. Enumerable.Repeat(new Card(CardData.MISS, 0), CardsByGame[gameCount - 1] - 1)];
        Util.Shuffle(cards);
        seWait = Sound.PlaySe(SeData.Get(SeData.ID.JT_INPUT_WAIT)?.GetTop(), loop: true);
        handView.Deal(cards);
        After(HandView.DealMilliseconds, () => handView.SetSelectable(true));
    }

    private void StopWaitingSound()
    {
        seWait?.Stop();
        seWait = null;
    }

    private void onHandItemClick(CardView card)
    {
        // Cards become selectable when the deal is over and stop being so with the first pick, so
        // a second tap does nothing.
        if (!card.IsSelectable())
        {
            return;
        }

        StopWaitingSound();
        OpenCard(card);
        // Drawn at the click, ahead of the check below, and kept for End and onTap, so that they
        // all act on the same result. A joker goes to GetJoker whatever was drawn.
        isResurrection = Util.Rand(JokerTimeData.MAX_RATIO) < JokerTimeData.GetResurrectionRate(chance, gameCount);

        // A loss is booked before it is shown, so that closing the game cannot undo it.
        if (card.GetCardId() != CardCodes.JOKER && !isResurrection)
        {
            ReportOutcome();
        }
    }

    private void OpenCard(CardView card)
    {
        handView.SetSelectable(false);
        // The dealt card is hidden but stays in the hand, since Failure reads its position to
        // bring openCard back there.
        card.SetVisible(false);
        openCard.SetVisible(true);
        openCard.SetCard(card.GetCard(), false);
        openCard.SetRotation(0, 180, 0);
        jokerGetAnimator.SetGlobalPosition(card.GetGlobalPosition());
        jokerGetAnimator.PlayOpen(openCard, Next(() => onCardOpen(card)));
        Tweens.Move(jokerGetAnimator, Vector3.Zero, MoveSeconds).Ease(Easing.OutQuart);
        After(466, () => effImpact.PlayOnce());
        Sound.PlaySe(SeData.Get(SeData.ID.CARD_OPEN));
    }

    private void onCardOpen(CardView card)
    {
        handView.TurnOver();
        if (card.GetCardId() == CardCodes.JOKER)
        {
            GetJoker();
        }
        else
        {
            Failure(card);
        }
    }

    private void GetJoker()
    {
        // Both counts rise before NextGame runs: after a win in game 1 gameCount is 2, so the next
        // deal has three cards.
        jokerCount++;
        gameCount++;
        captions[CAP_GET].PlayOnce();
        Announce(SystemVoiceData.ID.JOKER_TIME_SUCCESS, SeData.ID.JT_SUCCESS);
        jokerGetAnimator.PlayGet(openCard, Next(NextGame));
        After(66, () =>
        {
            SetBackgroundLv(jokerCount);
            effFlash.PlayOnce();
            Sound.PlaySe(SeData.Get(SeData.ID.JT_NEXT_GAME));
        });
    }

    private void NextGame()
    {
        openCard.SetVisible(false);
        handView.Sweep();
        After(HandView.DealMilliseconds + 200, () =>
        {
            handView.Clear();
            ShowCounts(animate: true);
            if (gameCount < MAX_GAME_COUNT)
            {
                Redraw();
            }
            else
            {
                Complete();
            }
        });
    }

    private void Complete()
    {
        handView.show = true;
        handView.SetScale(2);
        handView.Deal([.. Enumerable.Repeat(Joker, COMPLETE_BONUS)]);
        Sound.PlaySe(SeData.Get(SeData.ID.JT_COMPLETE));
        captions[CAP_COMPLETE].PlayOnce(Next(() =>
        {
            // The bonus is counted before the outcome is reported, and the report comes before
            // Close.
            jokerCount += COMPLETE_BONUS;
            jokerCountView.SetCount(jokerCount, animate: true);
            After(1500, () =>
            {
                ReportOutcome();
                Close();
            });
        }));
    }

    private void Failure(CardView card)
    {
        Tweens.Scale(openCard, Vector3.One, MoveSeconds).Ease(Easing.OutQuart);
        Tweens.MoveWorld(openCard, card.GetGlobalPosition(), MoveSeconds).Ease(Easing.OutQuart);
        Announce(SystemVoiceData.ID.JOKER_TIME_FAILED, SeData.ID.JT_FAILED);
        After(1000, End);
    }

    private void End()
    {
        // One revive in five hides behind the end screen.
        if (isResurrection && Util.Rand(5) > 0)
        {
            Resurrection();
            return;
        }

        fade.SetVisible(true);
        fade.Play("On");
        captions[CAP_END].SetVisible(true);
        // Taps count only once the caption has played, for onTap returns unless the state is
        // STATE_END.
        var awaitTap = Next(() =>
        {
            state = STATE_END;
            tapArea.SetEnabled(true);
        });
        captions[CAP_END].Play("On", _ => awaitTap());
    }

    private void onTap()
    {
        if (state != STATE_END)
        {
            return;
        }

        state = STATE_START;
        tapArea.SetEnabled(false);
        if (isResurrection)
        {
            Resurrection();
            return;
        }

        // A loss without a revive was already reported at the click, so only closing is left.
        Close();
    }

    private void Resurrection()
    {
        fade.SetVisible(false);
        captions[CAP_END].SetVisible(false);
        captions[CAP_CHANCE_JOKER].PlayOnce();
        cutin.PlayOnce(Next(() => Tweens.Value(openCard, 0, 360, 0.5f, Spin).Ease(Easing.OutQuart).Then(Next(GetJoker))));

        // While degrees runs from 0 to 360, the card turns from 180 to 540. The joker replaces the
        // miss at the half-way point; the comparison also catches a step that jumps past 180, and
        // the id check lets the swap happen only once.
        void Spin(float degrees)
        {
            openCard.SetRotation(0, 180 + degrees, 0);
            if (degrees >= 180 && openCard.GetCardId() != CardCodes.JOKER)
            {
                openCard.SetCard(Joker);
            }
        }
    }
}
