/*
 * Turns the drawer's play and speed buttons into calls to one listener, and keeps the chosen speed
 * as an index from 0 to 2. Each press also restarts the closing delay of ViewerDrawer.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Online;

/// <summary>A replay's drawer: pause, speed, and the way to the menu.</summary>
public sealed class ReplayControllMenu : ViewerDrawer
{
    public const int SPEED_BUTTON_NUM = 3;

    private readonly ButtonView[] btnSpeed;
    private EventListener? listener;
    private int _speedIdx;

    public ReplayControllMenu() : base("Replay/ui/UI_RP_20001000_ControlPanel")
    {
        var btnPlay = Need<ToggleButton>("Btn_Play");
        btnPlay.SetChecked(true);
        btnPlay.SetOnCheckedChangeListener((_, isPlaying) => SetPlaying(isPlaying));
        // The shift yields the names' endings x1, x2 and x4, so the index doubles as the exponent
        // of the speed.
        btnSpeed = [.. Enumerable.Range(0, SPEED_BUTTON_NUM).Select(idx => Need<ButtonView>($"Btn_Speedx{1 << idx}"))];
        Array.ForEach(btnSpeed, button => button.SetOnClickListener(_ =>
        {
            ChangeSpeed((_speedIdx + 1) % SPEED_BUTTON_NUM);
            // Must follow ChangeSpeed, because the delay is computed from the new speed: 3000 at
            // x1, 12000 at x4.
            SetAutoClose();
        }));
        // No listener can be set yet, so this only leaves the x1 button visible and reports
        // nothing.
        ChangeSpeed(0);
    }

    public interface EventListener
    {
        void onPlay();

        void onPause();

        void onSpeedChanged(float speed);

        void onMenu();
    }

    /// <summary>The same real time at every speed, and never during a pause.</summary>
    protected override int AutoCloseDelay => GetSpeed() * AUTO_CLOSE_DELAY;

    public void SetEventListener(EventListener? listener) => this.listener = listener;

    public int GetSpeed() => 1 << _speedIdx;

    public void ChangeSpeed(int idx)
    {
        _speedIdx = idx;
        Array.ForEach(btnSpeed, button => button.SetVisible(button == btnSpeed[idx]));
        listener?.onSpeedChanged(GetSpeed());
    }

    protected override void AskForMenu() => listener?.onMenu();

    private void SetPlaying(bool isPlaying)
    {
        SetAutoClose();
        if (isPlaying)
        {
            listener?.onPlay();
        }
        else
        {
            listener?.onPause();
        }
    }
}
