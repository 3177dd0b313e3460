/*
 * Turns a time in milliseconds into whole seconds and replays its animation for each new figure
 * below the limit.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Counts the last seconds of a turn down in large figures.</summary>
public sealed class TimeLimitAlert : View
{
    public const int SHOW_TIME_LIMIT = 10;

    private readonly TextView txtTime;
    private int lastTime;

    public TimeLimitAlert(SceneObject obj) : base(obj)
    {
        txtTime = Need<TextView>("TxtTime");
        Hide();
    }

    public void SetTime(int msec)
    {
        // Further calls within the same second end here and do not restart the animation; a
        // negative time leaves the display as it is.
        if (msec < 0 || msec / 1000 == lastTime)
        {
            return;
        }

        lastTime = msec / 1000;
        // 10999 ms gives 10 and hides the figures, 9999 ms gives 9 and shows them.
        if (lastTime >= SHOW_TIME_LIMIT)
        {
            Hide();
            return;
        }

        SetVisible(true);
        txtTime.SetText($"{lastTime}");
        Play("On");
    }

    private void Hide()
    {
        SetVisible(false);
        Stop();
    }
}
