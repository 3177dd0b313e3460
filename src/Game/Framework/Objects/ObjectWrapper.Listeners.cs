namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    private TouchListenerComponent? touchListener;
    private DragListenerComponent? dragListener;

    public delegate void OnClick(ObjectWrapper obj);

    public delegate void OnTouch(ObjectWrapper obj, TouchEvent ev);

    public delegate void OnDrag(ObjectWrapper obj, DragEvent ev);

    private TouchListenerComponent TouchListener
    {
        get
        {
            if (touchListener is null)
            {
                touchListener = obj.GetOrAdd<TouchListenerComponent>();
                touchListener.SetObject(this);
            }

            return touchListener;
        }
    }

    public virtual void SetOnClickListener(OnClick? listener) => TouchListener.SetOnClickListener(listener);

    public virtual void SetOnLongClickListener(OnClick? listener) => TouchListener.SetOnLongClickListener(listener);

    /// <summary>How many milliseconds a press must last to count as a long click.</summary>
    [Vocabulary]
    public virtual void SetLongClickDuration(int duration) => TouchListener.SetLongClickDuration(duration);

    public virtual void SetOnTouchListener(OnTouch? listener) => TouchListener.SetOnTouchListener(listener);

    /// <summary>Makes the object draggable and a target for drops, or neither with null.</summary>
    public virtual void SetOnDragListener(OnDrag? listener)
    {
        if (listener is null)
        {
            dragListener?.Destroy();
            dragListener = null;
            return;
        }

        if (dragListener is null)
        {
            dragListener = obj.Add<DragListenerComponent>();
            dragListener.SetObject(this);
        }

        dragListener.SetOnDragListener(new(listener));
    }

    /// <summary>Begins a drag with a copy of a view that follows the pointer.</summary>
    [Vocabulary]
    public virtual void StartDrag(View? shadow, View? parent) => dragListener?.StartDrag(shadow, parent);

    [Vocabulary]
    public virtual void SetDragShadow(View? shadow, View? parent) => dragListener?.SetDragShadow(shadow, parent);
}
