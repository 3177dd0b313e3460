/*
 * Ties each control to one field of an options object in both directions: a listener writes the
 * player's change into it, and a filler sets the control from it. The constructor makes these ties
 * once. Show then loads the stored options, replaces the object and runs the fillers before the
 * dialog appears. The positive button hands the object back to UserOptionData and saves it.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Views;

/// <summary>Edits a copy of the player's options. Volumes are heard at once; only the positive button keeps them.</summary>
public class BattleOptionDialog : CommonDialog
{
    private const int MaxResolution = 2;

    /// <summary>One step for each control that sets it from the copy.</summary>
    private readonly List<Action> _fillers = [];
    /// <summary>
    /// Show replaces this object, so the bindings must read the field at each call; one that held
    /// on to the first instance would miss the loaded options.
    /// </summary>
    private UserOptionData.Options options = new();

    public BattleOptionDialog() : base("battle/ui/OptionDialog")
    {
        BindCheck("CbTurnEndConfirm", () => options.confirmTurnEnd, on => options.confirmTurnEnd = on);
        BindCheck("CbPerformance", () => options.performance, on => options.performance = on);
        BindCheck("CbStamVisible", () => options.visibleStamp, on => options.visibleStamp = on);
        BindVolume("SbBgm", () => options.volumeBgm, value => options.volumeBgm = value, Sound.SetBgmVolume);
        BindVolume("SbSe", () => options.volumeSe, value => options.volumeSe = value, Sound.SetSeVolume);
        BindVolume("SbVoice", () => options.volumeVoice, value => options.volumeVoice = value, Sound.SetVoiceVolume);
        BindVolume("SbSystemVoice", () => options.volumeSysVoice, value => options.volumeSysVoice = value, Sound.SetSysVoiceVolume);
        BindSlider("SbResolution", MaxResolution, () => options.resolution, value => options.resolution = value);
        // Volumes tried out on the sliders are already audible, so closing applies those that
        // UserOptionData holds.
        SetOnCloseListener(UserOptionData.ApplyVolumes);
    }

    public override void Show()
    {
        // The blind stands while the options load; the dialog itself comes once it can show them.
        base.Show();
        SetVisible(false);
        UserOptionData.Load(() =>
        {
            options = UserOptionData.GetOptions();
            _fillers.ForEach(static fill => fill());
            Runnable.Delay(base.Show, 0);
        });
    }

    /// <summary>
    /// Saving is part of this wrapper, so a null onClick still saves and closes. The options are
    /// set before Close, whose listener applies the volumes.
    /// </summary>
    public override void SetOnPositiveClickListener(Action? onClick) => base.SetOnPositiveClickListener(() =>
    {
        UserOptionData.SetResolution(options.resolution);
        UserOptionData.SetOptions(options);
        UserOptionData.Save(static () => { });
        Close();
        onClick?.Invoke();
    });

    private void BindCheck(string name, Func<bool> read, Action<bool> write)
    {
        var box = Need<CheckBox>(name);
        box.SetOnCheckedChangeListener((_, isChecked) => write(isChecked));
        _fillers.Add(() => box.SetChecked(read()));
    }

    private void BindVolume(string name, Func<int> read, Action<int> write, Action<float> setVolume) =>
        BindSlider(name, UserOptionData.MAX_VOLUME, read, value =>
        {
            write(value);
            // Without the cast the integer division would give 0 for each value below the maximum;
            // half the maximum has to give 0.5.
            setVolume((float)value / UserOptionData.MAX_VOLUME);
        });

    private void BindSlider(string name, int max, Func<int> read, Action<int> write)
    {
        var slider = Need<SeekBar>(name);
        slider.SetMax(max);
        slider.SetOnProgressChangedListener((_, value) => write(value));
        _fillers.Add(() => slider.SetProgress(read()));
    }
}
