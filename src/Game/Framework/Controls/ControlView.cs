using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A view over something that can be pressed.</summary>
public abstract class ControlView<T> : View where T : Control, new()
{
    protected ControlView(SceneObject obj) : base(obj) => control = obj.GetOrAdd<T>();

    protected T control { get; }

    public override void SetVisible(bool visibled)
    {
        base.SetVisible(visibled);
        control.Enabled = visibled;
    }

    /// <summary>What is disabled looks disabled; see also <see cref="SetClickable"/>.</summary>
    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        control.Interactable = enabled;
    }

    /// <summary>Takes or refuses clicks and keeps the look.</summary>
    public void SetClickable(bool clickable) => base.SetEnabled(clickable);

    /// <summary>How it shows that it is pressed.</summary>
    public void SetTransition(ControlLook transition) => control.Look = transition;
}
