namespace Quorvel.Game.Framework;

public partial class View
{
    private TouchListenerComponent? touchListener;
    private DragListenerComponent? dragListener;

    public delegate void OnClick(View view);

    public delegate void OnTouch(View view, TouchEvent ev);

    public delegate void OnDrag(View view, DragEvent ev);

    public delegate void OnAnimationComplete(View view);

    private TouchListenerComponent TouchListener => touchListener ??= FindTouchListener();

    public virtual void SetOnClickListener(OnClick? listener) => TouchListener.SetOnClickListener(listener);

    public virtual void SetOnLongClickListener(OnClick? listener) => TouchListener.SetOnLongClickListener(listener);

    /// <summary>How many milliseconds a press must last to count as a long click.</summary>
    public virtual void SetLongClickDuration(int duration) => TouchListener.SetLongClickDuration(duration);

    public virtual void SetOnTouchListener(OnTouch? listener) => TouchListener.SetOnTouchListener(listener);

    /// <summary>Makes the view draggable and a target for drops, or neither with null.</summary>
    public virtual void SetOnDragListener(OnDrag? listener)
    {
        if (listener is null)
        {
            dragListener?.Destroy();
            dragListener = null;
            return;
        }

        dragListener ??= content.Add<DragListenerComponent>();
        dragListener.SetView(this);
        dragListener.SetOnDragListener(new(listener));
    }

    /// <summary>Begins a drag with a copy of a view that follows the pointer.</summary>
    [Vocabulary]
    public void StartDrag(View? shadow, View? parent) => dragListener?.StartDrag(shadow, parent);

    public void SetDragShadow(View? shadow, View? parent) => dragListener?.SetDragShadow(shadow, parent);

    /// <summary>With false a drag begins at the first movement.</summary>
    [Vocabulary]
    public void SetUseDragThreshold(bool used) => dragListener?.SetUseDragThreshold(used);

    private TouchListenerComponent FindTouchListener()
    {
        var listener = content.GetOrAdd<TouchListenerComponent>();
        if (listener.GetView() is null)
        {
            listener.SetView(this);
        }

        return listener;
    }
}
