using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A box that is checked or not, with a label.</summary>
public class CheckBox : View
{
    private readonly ToggleControl toggle;
    private readonly TextView? txtLabel;

    public CheckBox(SceneObject obj) : base(obj)
    {
        toggle = obj.GetOrAdd<ToggleControl>();
        txtLabel = FindView<TextView>("Label");
    }

    public CheckBox(string path) : this(Inflate(path))
    {
    }

    public delegate void OnCheckedChange(CheckBox checkBox, bool isChecked);

    public void SetChecked(bool isChecked) => toggle.IsOn = isChecked;

    public bool IsChecked() => toggle.IsOn;

    public void SetText(string text) =>
        (txtLabel ?? throw new InvalidOperationException($"The check box {this} has no Label.")).SetText(text);

    public void SetOnCheckedChangeListener(OnCheckedChange? listener) =>
        toggle.Changed = listener is null ? null : isChecked => listener(this, isChecked);

    public override void SetVisible(bool visibled)
    {
        base.SetVisible(visibled);
        toggle.Enabled = visibled;
    }

    /// <summary>A disabled box looks disabled; see also <see cref="SetClickable"/>.</summary>
    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        toggle.Interactable = enabled;
    }

    /// <summary>Takes or refuses clicks and keeps the box's look.</summary>
    public void SetClickable(bool clickable) => base.SetEnabled(clickable);

    /// <summary>How the box shows that it is pressed.</summary>
    public void SetTransition(ControlLook transition) => toggle.Look = transition;
}
