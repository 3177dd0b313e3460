/*
 * Presents a slider control as whole numbers: range and value live in the control alone, and
 * fractions are cut off wherever a value is read or reported.
 */
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A whole number that the player chooses by sliding.</summary>
public class SeekBar : ControlView<SliderControl>
{
    public SeekBar(SceneObject obj) : base(obj)
    {
    }

    public SeekBar(string path) : this(Inflate(path))
    {
    }

    public delegate void OnProgressChangedListener(SeekBar seekBar, int progress);

    public void SetMax(int max) => control.Max = max;

    [Vocabulary]
    public int GetMax() => (int)control.Max;

    public void SetProgress(int progress) => control.Value = progress;

    public int GetProgress() => (int)control.Value;

    /// <summary>
    /// Holds one listener at a time, and null unhooks it. The cast drops fractions, so 7.9 arrives
    /// as 7.
    /// </summary>
    public void SetOnProgressChangedListener(OnProgressChangedListener? listener) =>
        control.Changed = listener is null ? null : value => listener(this, (int)value);
}
