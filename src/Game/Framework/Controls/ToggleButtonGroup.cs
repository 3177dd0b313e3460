namespace Quorvel.Game.Framework;

/// <summary>Toggle buttons of which one is checked, such as a tab bar. They are the direct children.</summary>
public class ToggleButtonGroup : View
{
    private readonly List<ToggleButton> _toggles;
    private OnCheckedChange? onCheckedChange;
    private bool enableCurrentClick;
    private bool enableAllOff;

    public ToggleButtonGroup(SceneObject obj) : base(obj)
    {
        _toggles = [.. rect.Children.Select(static child => new ToggleButton(child.Object))];
        foreach (var toggle in _toggles)
        {
            toggle.SetOnCheckedChangeListener(onButtonCheckedChange);
        }

        Check(0);
    }

    public ToggleButtonGroup(string path) : this(Inflate(path))
    {
    }

    /// <summary>The position is -1 when no button is checked any more.</summary>
    public delegate void OnCheckedChange(ToggleButtonGroup group, int position);

    /// <summary>Checks one button without telling the listener; none for a position outside.</summary>
    public void Check(int position)
    {
        for (var i = 0; i < _toggles.Count; i++)
        {
            _toggles[i].SetChecked(i == position);
        }

        EnableToggles();
    }

    /// <summary>Lets the checked button be clicked again; it reports its position once more.</summary>
    public void SetEnableCurrentClick(bool enabled)
    {
        enableCurrentClick = enabled;
        EnableToggles();
    }

    /// <summary>Lets a click on the checked button leave none checked.</summary>
    public void SetEnableAllOff(bool enabled)
    {
        enableAllOff = enabled;
        SetEnableCurrentClick(enabled || enableCurrentClick);
    }

    /// <summary>The position of the checked button; -1 when there is none.</summary>
    public int GetCheckButtonIdx() => _toggles.FindIndex(static toggle => toggle.IsChecked());

    public void SetOnCheckedChangeListener(OnCheckedChange? listener) => onCheckedChange = listener;

    public void SetClickSe(string? se) => _toggles.ForEach(toggle => toggle.SetClickSe(se));

    private void onButtonCheckedChange(ToggleButton button, bool isChecked)
    {
        var position = _toggles.IndexOf(button);
        Check(isChecked || !enableAllOff ? position : -1);
        onCheckedChange?.Invoke(this, GetCheckButtonIdx());
    }

    private void EnableToggles()
    {
        foreach (var toggle in _toggles)
        {
            toggle.SetEnabled(enableCurrentClick || !toggle.IsChecked());
        }
    }
}
