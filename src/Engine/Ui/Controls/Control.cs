using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>How a control shows that it is pressed or off.</summary>
public enum ControlLook
{
    /// <summary>Not at all.</summary>
    None,

    /// <summary>Its target graphic changes colour.</summary>
    Tint,

    /// <summary>Its target image changes its sprite; what lies on it turns grey while the control is off.</summary>
    Sprites,

    /// <summary>Its object's animation player plays "Normal", "Pressed" and "Disabled"; while off it looks as with sprites.</summary>
    Animation,
}

/// <summary>Base of everything that can be pressed.</summary>
public abstract class Control : Behaviour, IPointerDownHandler, IPointerUpHandler
{
    private const float PressSeconds = 0.066f;
    private const float ReleaseSeconds = 0.16f;

    private static readonly ControlTint PressedTint = new(new(0.78f, 0.78f, 0.78f), 0);
    private static readonly ControlTint DisabledTint = new(new(0.8f, 0.8f, 0.8f), 0.85f);

    private bool _interactable = true;
    private ControlLook _look = ControlLook.Tint;
    [NotCopied] private readonly List<Transform> _lowered = [];
    [NotCopied] private bool _isPressed;
    [NotCopied] private State _shown;
    [NotCopied] private Routine? _fade;

    private enum State
    {
        Normal,
        Pressed,
        Disabled,
    }

    /// <summary>False shows the disabled look and refuses input.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            RefreshLook();
        }
    }

    /// <summary>How the control shows its state.</summary>
    public ControlLook Look
    {
        get => _look;
        set
        {
            Show(State.Normal);
            _look = value;
            RefreshLook();
        }
    }

    /// <summary>The graphic that shows the state; the one on the same object without it.</summary>
    public Graphic? Target { get; set; }

    /// <summary>Sprite while pressed.</summary>
    public Sprite? PressedSprite { get; set; }

    /// <summary>How far what lies on the control sinks with it while it is pressed, in canvas units.</summary>
    public float PressedShift { get; set; }

    /// <summary>Sprite while off.</summary>
    public Sprite? DisabledSprite { get; set; }

    /// <summary>True when neither the control itself nor a group around it is switched off.</summary>
    public bool IsUsable
    {
        get
        {
            for (var group = _interactable && IsRunning ? FindInParents<CanvasGroup>() : null; group is not null;
                 group = group.Transform.Parent?.Object.FindInParents<CanvasGroup>())
            {
                if (!group.Interactable && group.IsRunning)
                {
                    return false;
                }
            }

            return _interactable && IsRunning;
        }
    }

    private Graphic? ShownTarget => Target ?? Get<Graphic>();

    /// <inheritdoc/>
    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsUsable)
        {
            _isPressed = true;
            RefreshLook();
            OnPressed(pointer);
        }
    }

    /// <inheritdoc/>
    public void OnPointerUp(PointerEvent pointer)
    {
        _isPressed = false;
        RefreshLook();
    }

    /// <summary>Shows the state that the control is in now.</summary>
    internal void RefreshLook()
    {
        if (IsRunning)
        {
            Show(!IsUsable ? State.Disabled : _isPressed ? State.Pressed : State.Normal);
        }
    }

    /// <summary>Runs when a usable control is pressed.</summary>
    private protected virtual void OnPressed(PointerEvent pointer)
    {
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => RefreshLook();

    /// <inheritdoc/>
    protected override void OnDisabled() => _isPressed = false;

    private void Show(State state)
    {
        if (state == _shown)
        {
            return;
        }

        var before = _shown;
        _shown = state;
        Lower(state == State.Pressed);
        switch (_look)
        {
            case ControlLook.Tint when ShownTarget is { } target:
                _fade?.Stop();
                _fade = Routines.Start(Object, Fade(target, state, state == State.Normal && before == State.Pressed));
                break;
            case ControlLook.Sprites when ShownTarget is ImageGraphic image:
                ShowSprites(image, state);
                break;
            case ControlLook.Animation:
                Get<AnimationPlayer>()?.Play(state.ToString());
                if (ShownTarget is ImageGraphic face && (state == State.Disabled || before == State.Disabled))
                {
                    ShowSprites(face, state == State.Disabled ? state : State.Normal);
                }

                break;
        }
    }

    private void ShowSprites(ImageGraphic image, State state)
    {
        image.Replacement = state switch
        {
            State.Pressed => PressedSprite,
            State.Disabled => DisabledSprite,
            _ => null,
        };
        foreach (var graphic in Object.FindAllBelow<Graphic>().Where(graphic => graphic != image))
        {
            graphic.Tint = state == State.Disabled ? DisabledTint : ControlTint.None;
        }
    }

    private void Lower(bool down)
    {
        foreach (var child in _lowered)
        {
            child.LocalPosition += new Vector3(0, PressedShift, 0);
        }

        _lowered.Clear();
        if (down && PressedShift != 0)
        {
            _lowered.AddRange(Transform.Children);
            foreach (var child in _lowered)
            {
                child.LocalPosition -= new Vector3(0, PressedShift, 0);
            }
        }
    }

    private static IEnumerator<object?> Fade(Graphic target, State state, bool isRelease)
    {
        var (from, to) = (target.Tint, state switch
        {
            State.Pressed => PressedTint,
            State.Disabled => DisabledTint,
            _ => ControlTint.None,
        });
        // Being switched on or off is no movement of the player's: it shows at once.
        var seconds = isRelease ? ReleaseSeconds : state == State.Pressed ? PressSeconds : 0;
        for (var passed = 0f; passed < seconds; passed += Clock.RealDelta)
        {
            target.Tint = ControlTint.Mix(from, to, passed / seconds);
            yield return null;
        }

        target.Tint = to;
    }
}
