using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>Tells touches, clicks and long clicks on an object apart. A long click swallows the click that follows it.</summary>
public abstract class PressListener : Behaviour, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    /// <summary>How many milliseconds a press lasts that is no click any more, where nothing else is set.</summary>
    public const int LONG_CLICK_DURATION = 500;

    private int longClickDuration = LONG_CLICK_DURATION;
    [NotCopied] private Routine? _watch;
    [NotCopied] private double _pressedAt;
    [NotCopied] private bool _hasLongClicked;

    protected abstract bool WantsLongClick { get; }

    public void SetLongClickDuration(int duration) => longClickDuration = duration;

    public void OnPointerDown(PointerEvent pointer)
    {
        Press(pointer);
        (_pressedAt, _hasLongClicked) = (Clock.RealTime, false);
        _watch?.Stop();
        if (WantsLongClick)
        {
            _watch = Routines.Start(Object, Watch(pointer));
        }
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        // Frames may be so slow that none of them came between the time that a long click takes and the release.
        TryLongClick(pointer);
        Release(pointer);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        Move(pointer);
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

    private IEnumerator<object?> Watch(PointerEvent pointer)
    {
        while (pointer.Pressed == Object && !_hasLongClicked)
        {
            yield return null;
            TryLongClick(pointer);
        }
    }

    /// <summary>What has become a drag, was taken back or slid off the object is no long click.</summary>
    private void TryLongClick(PointerEvent pointer)
    {
        if (WantsLongClick && !_hasLongClicked && (pointer.HeldSeconds ?? (Clock.RealTime - _pressedAt)) >= longClickDuration / 1000d
            && pointer is { IsDragging: false, IsCanceled: false } && pointer.Pressed == Object
            && pointer.Over?.Transform.IsWithin(Transform) == true)
        {
            _hasLongClicked = true;
            LongClick();
        }
    }
}
