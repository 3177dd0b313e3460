/*
 * Wraps a slider control as a view with whole-number progress; the control itself holds the value
 * and the maximum, so nothing here can fall out of step with it.
 */
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A whole number that the player chooses by sliding.</summary>
public class SeekBar : View
{
    private readonly SliderControl slider;

    public SeekBar(SceneObject obj) : base(obj) => slider = obj.GetOrAdd<SliderControl>();

    public SeekBar(string path) : this(Inflate(path))
    {
    }

    public delegate void OnProgressChangedListener(SeekBar seekBar, int progress);

    public void SetMax(int max) => slider.Max = max;

    public int GetMax() => (int)slider.Max;

    public void SetProgress(int progress) => slider.Value = progress;

    /// <summary>
    /// The cast drops any fraction: 2.9 reads as 2.
    /// </summary>
    public int GetProgress() => (int)slider.Value;

    /// <summary>
    /// Assigning replaces the former listener, and null removes it.
    /// </summary>
    public void SetOnProgressChangedListener(OnProgressChangedListener? listener) =>
        slider.Changed = listener is null ? null : value => listener(this, (int)value);

    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        slider.Interactable = enabled;
    }
}
