using System.Numerics;
using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>A value from 0 upward, chosen by dragging a handle from left to right.</summary>
public sealed class SliderControl : Control, IPotentialDragHandler, IDragHandler
{
    private float _max = 1;
    private bool _wholeNumbers;
    private float _value;

    /// <summary>The largest value.</summary>
    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Value = _value;
            ShowValue();
        }
    }

    /// <summary>Only whole numbers.</summary>
    public bool WholeNumbers
    {
        get => _wholeNumbers;
        set
        {
            _wholeNumbers = value;
            Value = _value;
        }
    }

    /// <summary>The value; setting it reports a change.</summary>
    public float Value
    {
        get => _value;
        set
        {
            var chosen = Math.Max(0, Math.Min(_wholeNumbers ? MathF.Round(value) : value, _max));
            if (_value != chosen)
            {
                _value = chosen;
                ShowValue();
                Changed?.Invoke(chosen);
            }
        }
    }

    /// <summary>The part that grows with the value.</summary>
    public RectTransform? FillRect { get; set; }

    /// <summary>The part that moves with the value.</summary>
    public RectTransform? HandleRect { get; set; }

    /// <summary>Called with the new value.</summary>
    public Action<float>? Changed { get; set; }

    /// <inheritdoc/>
    public void OnPotentialDrag(PointerEvent pointer) => pointer.UseDragThreshold = false;

    /// <inheritdoc/>
    public void OnDrag(PointerEvent pointer)
    {
        if (IsUsable)
        {
            Follow(pointer);
        }
    }

    private protected override void OnPressed(PointerEvent pointer) => Follow(pointer);

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue();
    }

    private void Follow(PointerEvent pointer)
    {
        // The handle's surroundings, not the whole control, are the way from 0 to the largest value.
        var way = (HandleRect ?? FillRect)?.Parent as RectTransform ?? Object.UseRect();
        if (ScreenRay.ToLocal(way, pointer.Position, pointer.PressCamera) is { } point && way.Size.X > 0)
        {
            Value = _max * Math.Clamp((point.X - way.Rect.X) / way.Size.X, 0, 1);
        }
    }

    private void ShowValue()
    {
        var part = _max > 0 ? Math.Clamp(_value / _max, 0, 1) : 0;
        if (FillRect is { } fill)
        {
            fill.AnchorMax = new(part, fill.AnchorMax.Y);
        }

        if (HandleRect is { } handle)
        {
            (handle.AnchorMin, handle.AnchorMax) = (new Vector2(part, handle.AnchorMin.Y), new Vector2(part, handle.AnchorMax.Y));
        }
    }
}
