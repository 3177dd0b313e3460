namespace Quorvel.Engine.Ui;

/// <summary>Shows and sets a place in scrolled content.</summary>
public sealed class ScrollbarControl : Control
{
    /// <summary>The part that is dragged.</summary>
    public RectTransform? HandleRect { get; set; }

    /// <summary>Runs from bottom to top in place of left to right.</summary>
    public bool Vertical { get; set; } = true;

    /// <summary>The place, 0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>The handle's length, 0 to 1.</summary>
    public float HandleSize { get; set; } = 0.2f;

    /// <summary>Called when the player moves the handle.</summary>
    public Action<float>? Changed { get; set; }
}
