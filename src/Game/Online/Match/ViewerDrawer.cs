using Quorvel.Game.Framework;

namespace Quorvel.Game.Online;

/// <summary>The controls of somebody who only watches a battle. They slide in from the right, and out again by themselves.</summary>
public abstract class ViewerDrawer : SlideMenu
{
    public const int AUTO_CLOSE_DELAY = 3000;

    private Routine? autoClose;

    protected ViewerDrawer(string path) : base(path)
    {
        SetGravity(GRAVITY_RIGHT);
        SetEnableGesture(GESTURE_OPEN);
        ShowBlind(false);
        Need<ButtonView>("Btn_Close").SetOnClickListener(_ => Close());
        Need<ButtonView>("Btn_Menu").SetOnClickListener(_ =>
        {
            AskForMenu();
            Close();
        });
    }

    /// <summary>In milliseconds of game time.</summary>
    protected virtual int AutoCloseDelay => AUTO_CLOSE_DELAY;

    public override void Open()
    {
        base.Open();
        SetAutoClose();
    }

    /// <summary>Does nothing while the drawer slides.</summary>
    public void Toggle()
    {
        if (IsOpen())
        {
            Close();
        }
        else if (IsClose())
        {
            Open();
        }
    }

    public void SetAutoClose()
    {
        Runnable.Cancel(autoClose);
        autoClose = Runnable.Delay(Close, AutoCloseDelay, this);
    }

    protected abstract void AskForMenu();
}
