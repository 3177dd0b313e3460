using System.Numerics;

namespace Quorvel.Engine.Input;

/// <summary>One pointer from its press to its release, and the objects that take part.</summary>
internal sealed class PointerPress(int pointer)
{
    private const float ThresholdInches = 0.06f;
    private const float SmallestThreshold = 5;

    private readonly PointerEvent _event = new();
    private SceneObject? _clickable;
    private Vector2 _start;
    private double? _startSecond;

    public int Pointer { get; } = pointer;

    /// <summary>True between press and release, as long as nobody made the game forget the press.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>How far a finger may tremble before its press becomes a drag.</summary>
    private static float Threshold => Math.Max(SmallestThreshold, Display.Dpi * ThresholdInches);

    public void Begin(Vector2 position, double? second)
    {
        var hit = PointerDispatcher.HitTop(position);
        IsHeld = true;
        _startSecond = second;
        _event.HeldSeconds = null;
        _event.Position = position;
        _start = position;
        _event.Delta = Vector2.Zero;
        _event.PressCamera = hit?.Camera;
        _event.IsDragging = false;
        _event.IsCanceled = false;
        _event.UseDragThreshold = true;
        _clickable = PointerTargets.Find<IPointerClickHandler>(hit?.Object);
        _event.Pressed = PointerTargets.Find<IPointerDownHandler>(hit?.Object) ?? _clickable;
        _event.Dragged = PointerTargets.Find<IDragHandler>(hit?.Object);
        TextInput.NotePress(hit?.Object);

        PointerTargets.Send<IPointerDownHandler>(_event.Pressed, _event, static (handler, e) => handler.OnPointerDown(e));
        if (IsHeld)
        {
            PointerTargets.Send<IPotentialDragHandler>(_event.Dragged, _event, static (handler, e) => handler.OnPotentialDrag(e));
        }
    }

    public void Move(Vector2 position)
    {
        if (!IsHeld || position == _event.Position)
        {
            return;
        }

        _event.Delta = position - (_event.IsDragging ? _event.Position : _start);
        _event.Position = position;
        if (_event.Dragged is not { IsDestroyed: false })
        {
            return;
        }

        if (!_event.IsDragging && !TryBeginDrag())
        {
            return;
        }

        _event.Position = position;
        PointerTargets.Send<IDragHandler>(_event.Dragged, _event, static (handler, e) => handler.OnDrag(e));
    }

    public void End(Vector2 position, double? second)
    {
        _event.HeldSeconds = second - _startSecond;
        Move(position);
        if (!IsHeld)
        {
            return;
        }

        // The press is over before anyone hears of it: what opens on a click must not be able to take it back.
        IsHeld = false;
        _event.Delta = Vector2.Zero;
        var (clickable, over) = (_clickable, _event.Over);
        Release();
        if (_event.IsDragging)
        {
            PointerTargets.Send<IDropHandler>(PointerTargets.Find<IDropHandler>(over), _event, static (handler, e) => handler.OnDrop(e));
            EndDrag();
        }
        else if (clickable is not null && PointerTargets.Find<IPointerClickHandler>(over) == clickable)
        {
            PointerTargets.Send<IPointerClickHandler>(clickable, _event, static (handler, e) => handler.OnPointerClick(e));
        }

        _event.Forget();
    }

    /// <summary>Ends the press without a click or a drop.</summary>
    public void Forget()
    {
        if (IsHeld)
        {
            (IsHeld, _event.IsCanceled) = (false, true);
            Release();
            if (_event.IsDragging)
            {
                EndDrag();
            }

            _event.Forget();
        }
    }

    private bool TryBeginDrag()
    {
        if (_event.UseDragThreshold && _event.Delta.Length() < Threshold)
        {
            return false;
        }

        _event.IsDragging = true;
        _clickable = null;
        // In a slow frame the pointer may be far away already, and none of its way may be lost.
        _event.Position = _start;
        PointerTargets.Send<IBeginDragHandler>(_event.Dragged, _event, static (handler, e) => handler.OnBeginDrag(e));
        if (IsHeld && _event.Pressed != _event.Dragged)
        {
            // A list that begins to scroll takes the press away from the button under the finger.
            Release();
        }

        return IsHeld;
    }

    private void Release()
    {
        var pressed = _event.Pressed;
        PointerTargets.Send<IPointerUpHandler>(pressed, _event, static (handler, e) => handler.OnPointerUp(e));
        (_event.Pressed, _clickable) = (null, null);
    }

    private void EndDrag()
    {
        PointerTargets.Send<IEndDragHandler>(_event.Dragged, _event, static (handler, e) => handler.OnEndDrag(e));
        _event.IsDragging = false;
    }
}
