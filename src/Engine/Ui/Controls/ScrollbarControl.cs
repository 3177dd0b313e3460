/*
 * Turns presses and drags along a track into a value from 0 to 1, and shows it through the
 * handle's anchors. A press stores the grip that later drags subtract, so it has to come first;
 * both go through PlaceOf and MoveTo, which reports a changed value to Owner and Changed. The
 * scroll rectangle writes Value and HandleSize back through the setters, which report nothing, so
 * the two don't call each other in a circle.
 */
using System.Numerics;
using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>Shows and sets a place in scrolled content.</summary>
public sealed class ScrollbarControl : Control, IPotentialDragHandler, IDragHandler
{
    /// <summary>
    /// Keeps the handle big enough to grab: a shown share of 0.01 still gives 0.05.
    /// </summary>
    private const float SmallestHandle = 0.05f;

    private bool _vertical = true;
    private float _value;
    private float _handleSize = 0.2f;
    /// <summary>
    /// Distance from the handle's start to the pointer, as a part of the track and not of the
    /// handle.
    /// </summary>
    [NotCopied] private float _grip;

    /// <summary>The part that is dragged.</summary>
    public RectTransform? HandleRect { get; set; }

    /// <summary>Runs from bottom to top in place of left to right.</summary>
    public bool Vertical
    {
        get => _vertical;
        set
        {
            _vertical = value;
            ShowValue();
        }
    }

    /// <summary>The place, 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    }

    /// <summary>The handle's length, 0 to 1.</summary>
    public float HandleSize
    {
        get => _handleSize;
        set
        {
            _handleSize = Math.Clamp(value, SmallestHandle, 1);
            ShowValue();
        }
    }

    /// <summary>Called when the player moves the handle.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>The scroll rectangle that the bar belongs to.</summary>
    [field: NotCopied]
    internal ScrollRect? Owner { get; set; }

    /// <summary>
    /// The handle travels only the track it doesn't cover: value 0.5 and size 0.2 give 0.4, and
    /// value 1 gives 0.8, so its end stays at 1.
    /// </summary>
    private float HandleStart => _value * (1 - _handleSize);

    /// <inheritdoc/>
    public void OnPotentialDrag(PointerEvent pointer) => pointer.UseDragThreshold = false;

    /// <inheritdoc/>
    public void OnDrag(PointerEvent pointer)
    {
        if (IsUsable && PlaceOf(pointer) is { } place)
        {
            MoveTo(place);
        }
    }

    private protected override void OnPressed(PointerEvent pointer)
    {
        if (PlaceOf(pointer) is not { } place)
        {
            return;
        }

        // Pressed beside the handle, the bar brings its middle there.
        _grip = place >= HandleStart && place <= HandleStart + _handleSize ? place - HandleStart : _handleSize / 2;
        // On the handle this leaves the value as it was, but for rounding; beside it, place 0.7
        // with size 0.2 gives (0.7 - 0.1) / 0.8 = 0.75.
        MoveTo(place);
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue();
    }

    private float? PlaceOf(PointerEvent pointer)
    {
        // Anchors are parts of the parent, so the pointer is measured against the same rectangle.
        var way = HandleRect?.Parent as RectTransform ?? Object.UseRect();
        if (ScreenRay.ToLocal(way, pointer.Position, pointer.PressCamera) is not { } point)
        {
            return null;
        }

        // The lower limit avoids division by zero on a track without size. The result can leave 0
        // to 1 when the pointer does; Value clamps it later.
        var place = (point - way.Rect.Min) / Vector2.Max(way.Size, new(1e-3f));
        return _vertical ? place.Y : place.X;
    }

    private void MoveTo(float place)
    {
        var before = _value;
        // Reverses HandleStart; a handle that fills the track has no way to travel, and dividing
        // by it would fail.
        Value = _handleSize < 1 ? (place - _grip) / (1 - _handleSize) : 0;
        // Compared after clamping, so pulling on past an end reports nothing.
        if (_value != before)
        {
            Owner?.ScrollTo(_vertical, _value);
            Changed?.Invoke(_value);
        }
    }

    private void ShowValue()
    {
        if (HandleRect is not { } handle)
        {
            return;
        }

        // Only the anchors along the bar change; those across it keep their values.
        var (start, end) = (HandleStart, HandleStart + _handleSize);
        (handle.AnchorMin, handle.AnchorMax) = _vertical
            ? (new Vector2(handle.AnchorMin.X, start), new Vector2(handle.AnchorMax.X, end))
            : (new Vector2(start, handle.AnchorMin.Y), new Vector2(end, handle.AnchorMax.Y));
    }
}
