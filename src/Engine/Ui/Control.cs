using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>How a control shows that it is pressed or off.</summary>
public enum ControlLook
{
    /// <summary>Not at all.</summary>
    None,

    /// <summary>Its target graphic changes colour.</summary>
    Tint,

    /// <summary>Its target image changes its sprite.</summary>
    Sprites,

    /// <summary>Its object's animation player plays "Normal", "Pressed" and "Disabled".</summary>
    Animation,
}

/// <summary>Base of everything that can be pressed.</summary>
public abstract class Control : Behaviour
{
    /// <summary>False shows the disabled look and refuses input.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>How the control shows its state.</summary>
    public ControlLook Look { get; set; } = ControlLook.Tint;

    /// <summary>The graphic that shows the state; the one on the same object without it.</summary>
    public Graphic? Target { get; set; }

    /// <summary>Sprite while pressed.</summary>
    public Sprite? PressedSprite { get; set; }

    /// <summary>Sprite while off.</summary>
    public Sprite? DisabledSprite { get; set; }
}
