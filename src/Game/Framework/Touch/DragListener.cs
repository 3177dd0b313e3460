using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>
/// Turns the drags that begin or end on an object into one stream of reports, with a shadow that follows the pointer.
/// All listeners of a kind share one event, so one drag of a kind runs at a time.
/// </summary>
public abstract class DragListener<TTarget, TEvent> : Behaviour,
    IDragSource, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IDropHandler
    where TTarget : class
    where TEvent : _DragEvent
{
    private Action<TTarget, TEvent>? onDrag;
    private Action<TTarget, TEvent>? reservOnDrag;
    private View? dragShadow;
    private bool useDragThreshold = true;

    // From the start of a drag of this object until its end was reported.
    [NotCopied]
    private bool _owesEnd;

    object IDragSource.Wrapper => Target;

    protected abstract TTarget Target { get; }

    protected abstract TEvent Event { get; }

    /// <summary>The canvas on which the shadow moves.</summary>
    [field: NotCopied]
    protected Transform? DraggingPlane { get; private set; }

    private bool IsTargetDragged => Event.IsDragging() && ReferenceEquals(Event.dropObject, Target);

    /// <summary>Sets the listener; during a drag it waits for the end of the drag.</summary>
    public void SetOnDragListener(Action<TTarget, TEvent> listener)
    {
        reservOnDrag = listener;
        if (onDrag is null || !Event.IsDragging())
        {
            onDrag = listener;
        }
    }

    public void SetUseDragThreshold(bool used) => useDragThreshold = used;

    public virtual void StartDrag(View? shadow, View? parent)
    {
        if (onDrag is null)
        {
            return;
        }

        _owesEnd = true;
        DraggingPlane = FindPlane(parent);
        Event.dropObject = Target;
        SetDragShadow(shadow, parent);
    }

    /// <summary>Shows a copy of a view at the pointer.</summary>
    public virtual void SetDragShadow(View? shadow, View? parent)
    {
        if (shadow is null)
        {
            return;
        }

        RemoveShadow();
        dragShadow = shadow.Clone();
        dragShadow.SetName("DragShadow");
        dragShadow.SetEnabled(false);
        dragShadow.SetParent(parent?.GetTransform() ?? DraggingPlane ?? FindPlane(null), false);
    }

    public void OnPotentialDrag(PointerEvent pointer) => pointer.UseDragThreshold = useDragThreshold;

    public void OnBeginDrag(PointerEvent pointer)
    {
        Event.isCanceled = false;
        StartDrag(null, null);
        Follow(pointer);
        Report(_DragEvent.ACTION_DRAG_START);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (Event.IsDragging())
        {
            Follow(pointer);
            Report(_DragEvent.ACTION_DRAG);
        }
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (pointer.Dragged?.Get<IDragSource>() is { } source && Accepts(source.Wrapper))
        {
            Event.dropObject = source.Wrapper;
            Report(_DragEvent.ACTION_DROP);
            Event.dropObject = null;

            // The listener may have hidden the dragged thing or cleared its listener; the pointer would not reach it any more.
            source.EndDrag();
        }
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        Event.isCanceled = pointer.IsCanceled;
        EndDrag();
    }

    public void EndDrag()
    {
        if (_owesEnd)
        {
            _owesEnd = false;
            End();
        }
    }

    protected override void OnFrame()
    {
        if (IsTargetDragged && Controls.Touches.Count == 0 && !Controls.AnyButtonHeld)
        {
            Event.isCanceled = true;
            EndDrag();
            GameLog.Warning("DragListenerComponent: lost touch");
        }
    }

    protected override void OnDestroyed()
    {
        if (IsTargetDragged)
        {
            Event.isCanceled = true;
            EndDrag();
        }
    }

    /// <summary>Whether the listener hears of what is dropped on its object.</summary>
    protected virtual bool Accepts(object dragged) => true;

    protected abstract Transform? FindPlane(View? parent);

    /// <summary>Notes where the pointer is and what lies under it.</summary>
    protected abstract void Locate(PointerEvent pointer);

    protected virtual void End()
    {
        Report(_DragEvent.ACTION_DRAG_END);
        // The event outlives every screen, and through these two it would keep a whole one in memory.
        (Event.dropObject, Event.pointerObject) = (null, null);
        RemoveShadow();
        DraggingPlane = null;
        onDrag = reservOnDrag;
    }

    protected void RemoveShadow()
    {
        dragShadow?.Destroy();
        dragShadow = null;
    }

    private void Follow(PointerEvent pointer)
    {
        Event.rawPoint = pointer.Position;
        if (DraggingPlane is { } plane && ScreenPlane.ToWorld(plane, pointer.Position, pointer.PressCamera) is { } point)
        {
            Event.globalPoint = point;
            dragShadow?.SetGlobalPosition(point);
            dragShadow?.SetGlobalRotation(plane.Rotation);
        }

        Locate(pointer);
    }

    private void Report(int action)
    {
        Event.action = action;
        onDrag?.Invoke(Target, Event);
    }
}
