namespace Quorvel.Engine.Ui;

/// <summary>Is on or off and changes with each click.</summary>
public sealed class ToggleControl : Control
{
    /// <summary>The state; setting it reports a change.</summary>
    public bool IsOn { get; set; }

    /// <summary>Shown while the toggle is on.</summary>
    public Graphic? Mark { get; set; }

    /// <summary>Called with the new state.</summary>
    public Action<bool>? Changed { get; set; }
}
