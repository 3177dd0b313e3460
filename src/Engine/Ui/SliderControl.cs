namespace Quorvel.Engine.Ui;

/// <summary>A value chosen by dragging a handle from left to right.</summary>
public sealed class SliderControl : Control
{
    /// <summary>The smallest value.</summary>
    public float Min { get; set; }

    /// <summary>The largest value.</summary>
    public float Max { get; set; } = 1;

    /// <summary>Only whole numbers.</summary>
    public bool WholeNumbers { get; set; }

    /// <summary>The value; setting it reports a change.</summary>
    public float Value { get; set; }

    /// <summary>The part that grows with the value.</summary>
    public RectTransform? FillRect { get; set; }

    /// <summary>The part that moves with the value.</summary>
    public RectTransform? HandleRect { get; set; }

    /// <summary>Called with the new value.</summary>
    public Action<float>? Changed { get; set; }
}
