using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>Is on or off and changes with each click.</summary>
public sealed class ToggleControl : Control, IPointerClickHandler
{
    private bool _isOn;

    /// <summary>The state; setting it reports a change.</summary>
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn != value)
            {
                _isOn = value;
                ShowMark();
                Changed?.Invoke(value);
            }
        }
    }

    /// <summary>Shown while the toggle is on.</summary>
    public Graphic? Mark { get; set; }

    /// <summary>Called with the new state.</summary>
    public Action<bool>? Changed { get; set; }

    /// <inheritdoc/>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable)
        {
            IsOn = !IsOn;
        }
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowMark();
    }

    private void ShowMark() => Mark?.Object.SetActive(_isOn);
}
