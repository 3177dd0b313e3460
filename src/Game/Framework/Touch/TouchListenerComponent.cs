/*
 * Passes the presses that its base class tells apart on to a view's listeners: down and up with a
 * touch event, clicks and long clicks with the view alone. SetView has to come first, as the view
 * is handed out unchecked.
 */
using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>Reports the presses on a view's object to the view's listeners.</summary>
public sealed class TouchListenerComponent : PressListener
{
    /// <summary>
    /// Reused for every press, so a listener that keeps it sees later values.
    /// </summary>
    private readonly View.TouchEvent touchEvent = new();
    private View? view;
    private View.OnClick? onClick;
    private View.OnClick? onLongClick;
    private View.OnTouch? onTouch;

    protected override bool WantsLongClick => onLongClick is not null;

    public void SetView(View view) => this.view = view;

    public View? GetView() => view;

    public void SetOnClickListener(View.OnClick? listener) => onClick = listener;

    public void SetOnLongClickListener(View.OnClick? listener) => onLongClick = listener;

    public void SetOnTouchListener(View.OnTouch? listener) => onTouch = listener;

    protected override void Press(PointerEvent pointer)
    {
        touchEvent.downTime = UnixTime.MSec();
        // Has to precede the copy to downPoint, which would otherwise take the point of an earlier
        // press.
        Move(pointer);
        touchEvent.downPoint = touchEvent.point;
        Report(View.TouchEvent.ACTION_DOWN);
    }

    protected override void Release(PointerEvent pointer)
    {
        Move(pointer);
        Report(View.TouchEvent.ACTION_UP);
    }

    /// <summary>
    /// A pointer that misses the object's plane leaves the point as it was.
    /// </summary>
    protected override void Move(PointerEvent pointer) =>
        touchEvent.point = ScreenPlane.ToLocal(Transform, pointer.Position, pointer.PressCamera) ?? touchEvent.point;

    protected override void Click() => onClick?.Invoke(view!);

    protected override void LongClick() => onLongClick?.Invoke(view!);

    private void Report(int action)
    {
        touchEvent.action = action;
        onTouch?.Invoke(view!, touchEvent);
    }
}
