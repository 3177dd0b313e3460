using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>Tells touches, clicks and long clicks on an object apart. A long click swallows the click that follows it.</summary>
public abstract class PressListener : Behaviour, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    private int longClickDuration = 500;
    private Routine? callLongClick;
    [NotCopied] private bool _hasLongClicked;

    protected abstract bool WantsLongClick { get; }

    public void SetLongClickDuration(int duration) => longClickDuration = duration;

    public void OnPointerDown(PointerEvent pointer)
    {
        Press(pointer);
        _hasLongClicked = false;
        // Only a click ends the timer; one left over from an earlier press must not cut this one short.
        callLongClick?.Stop();
        if (WantsLongClick)
        {
            callLongClick = Runnable.Delay(FireLongClick, longClickDuration, Object);
        }
    }

    public void OnPointerUp(PointerEvent pointer) => Release(pointer);

    public void OnPointerClick(PointerEvent pointer)
    {
        Move(pointer);
        callLongClick?.Stop();
        if (!_hasLongClicked)
        {
            Click();
        }
    }

    protected abstract void Press(PointerEvent pointer);

    protected abstract void Release(PointerEvent pointer);

    protected virtual void Move(PointerEvent pointer)
    {
    }

    protected abstract void Click();

    protected abstract void LongClick();

    private void FireLongClick()
    {
        _hasLongClicked = true;
        LongClick();
    }
}
