/*
 * Wraps a toggle control and an optional label; the checked state lives in the control alone, and
 * visibility and enabling come from ControlView.
 */
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A box that is checked or not, with a label.</summary>
public class CheckBox : ControlView<ToggleControl>
{
    /// <summary>
    /// Null when the object has no such child; the box still works, but SetText then throws.
    /// </summary>
    private readonly TextView? txtLabel;

    public CheckBox(SceneObject obj) : base(obj) => txtLabel = FindView<TextView>("Label");

    public CheckBox(string path) : this(Inflate(path))
    {
    }

    public delegate void OnCheckedChange(CheckBox checkBox, bool isChecked);

    public void SetChecked(bool isChecked) => control.IsOn = isChecked;

    public bool IsChecked() => control.IsOn;

    [Vocabulary]
    public void SetText(string text) =>
        (txtLabel ?? throw new InvalidOperationException($"The check box {this} has no Label.")).SetText(text);

    /// <summary>
    /// Assigning replaces the former listener, so one at most is active, and null removes it.
    /// </summary>
    public void SetOnCheckedChangeListener(OnCheckedChange? listener) =>
        control.Changed = listener is null ? null : isChecked => listener(this, isChecked);
}
