/*
 * Moves and fades the title band with two tweens side by side. In and Out first cancel the waiting
 * start and both tweens, so a quick reversal leaves no two animations pulling at the band.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    private static int twidMove;
    private static int twidFade;
    private static Routine? _bandWait;

    /// <summary>Slides the title band in from the left.</summary>
    public static void In(float duration)
    {
        CancelBand();
        // The width is read when the delayed call runs, not when In is called.
        _bandWait = Runnable.Delay(() => MoveBand(titleView.GetWidth() / 2, 0, 1, Easing.InQuart, duration), 0);
    }

    /// <summary>Slides the title band out to the left.</summary>
    public static void Out(float duration)
    {
        CancelBand();
        MoveBand(-titleView.GetWidth() / 2, 1, 0, Easing.OutQuart, duration);
    }

    private static void MoveBand(float x, float fromAlpha, float toAlpha, Easing easing, float duration)
    {
        // Position continues from where an interrupted slide stopped; opacity starts at the given
        // value.
        var start = titleView.GetPosX();
        twidMove = Tweens.Value(titleView, start, x, duration, titleView.SetPosX).Ease(easing).Id;
        twidFade = Tweens.Value(titleView, fromAlpha, toAlpha, duration, titleView.SetAlpha).Ease(easing).Id;
    }

    private static void CancelBand()
    {
        Runnable.Cancel(_bandWait);
        Tweens.Cancel(twidMove);
        Tweens.Cancel(twidFade);
    }
}
