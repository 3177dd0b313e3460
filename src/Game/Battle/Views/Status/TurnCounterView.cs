/*
 * Shows the turn number, the icon of the side to move and an optional clock on a flag that slides
 * in and out. The position at construction is the place it returns to. The isIn flag tells where
 * it is or is heading, so asking for the same direction twice starts no second slide. Slides and
 * PutAway cancel the movement under way before they set a new one.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The flag at the left edge: which turn it is, whose, and in online battles how long it lasts yet.</summary>
public sealed class TurnCounterView : View
{
    public const int MAX_TURN_COUNT = 999;

    private const float SlideSeconds = 0.2f;

    private readonly TextView txtTurn;
    private readonly ImageView[] playerIcon;
    private readonly View timeCounter;
    private readonly TextView txtTime;
    private readonly Vector2 initPos;
    private bool isIn = true;
    private int turn;
    /// <summary>
    /// No computed value equals this, so the constructor's SetTime(-1) passes the comparison and
    /// hides the clock.
    /// </summary>
    private int _seconds = int.MinValue;

    public TurnCounterView(SceneObject obj) : base(obj)
    {
        txtTurn = Need<TextView>("TxtTurn");
        playerIcon = [Need<ImageView>("Img_Player"), Need<ImageView>("Img_Enemy")];
        timeCounter = Need<View>("TimeCounter");
        txtTime = timeCounter.Need<TextView>("TxtTime");
        initPos = GetPosition();
        SetTime(-1);
    }

    /// <summary>
    /// Worked out at each use from the current width: 200 gives -100.
    /// </summary>
    private float OutX => -GetWidth() / 2;

    public void SetTurn(int turn, bool isSelf)
    {
        this.turn = turn;
        // 999 is shown as it is and 1000 as "999+", while GetTurn still returns 1000.
        txtTurn.SetText(turn > MAX_TURN_COUNT ? $"{MAX_TURN_COUNT}+" : $"{turn}");
        playerIcon[0].SetVisible(isSelf);
        playerIcon[1].SetVisible(!isSelf);
    }

    public int GetTurn() => turn;

    /// <summary>Shows whole seconds, rounded down; no clock for a negative time.</summary>
    public void SetTime(int msec)
    {
        // Integer division rounds towards zero, so without the check -500 would become 0 and show
        // a clock; 1999 gives 1.
        var seconds = msec < 0 ? -1 : msec / 1000;
        if (seconds != _seconds)
        {
            _seconds = seconds;
            timeCounter.SetVisible(seconds >= 0);
            txtTime.SetText($"{seconds}");
        }
    }

    public void SlideIn()
    {
        if (!isIn)
        {
            isIn = true;
            Slide(initPos.X).Ease(Easing.OutCubic);
        }
    }

    public void SlideOut(Action? onComplete = null)
    {
        if (!isIn)
        {
            // With the flag out or on its way out, the callback runs at once and does not wait for
            // a running slide.
            onComplete?.Invoke();
            return;
        }

        isIn = false;
        Slide(OutX).Ease(Easing.InCubic).Then(onComplete);
    }

    /// <summary>Takes the flag off the screen at once.</summary>
    public void PutAway()
    {
        // A slide still running would go on moving the flag after it has been placed.
        Tweens.Cancel(this);
        isIn = false;
        SetPosition(OutX, initPos.Y);
    }

    private Tween Slide(float x)
    {
        Tweens.Cancel(this);
        return Tweens.MoveAnchored(this, initPos with { X = x }, SlideSeconds);
    }
}
