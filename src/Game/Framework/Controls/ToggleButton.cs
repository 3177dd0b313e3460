namespace Quorvel.Game.Framework;

/// <summary>Two buttons, "On" and "Off", of which one shows; a click on it changes over to the other.</summary>
public class ToggleButton : View
{
    private readonly ButtonView btnOn;
    private readonly ButtonView btnOff;

    public ToggleButton(SceneObject obj) : base(obj)
    {
        btnOn = Need<ButtonView>("On");
        btnOff = Need<ButtonView>("Off");
        SetChecked(false);
    }

    public ToggleButton(string path) : this(Inflate(path))
    {
    }

    public delegate void OnCheckedChange(ToggleButton button, bool isChecked);

    /// <summary>Changes over without telling the listener.</summary>
    public void SetChecked(bool check)
    {
        btnOn.SetVisible(check);
        btnOff.SetVisible(!check);
    }

    public bool IsChecked() => btnOn.IsVisible();

    /// <summary>Lets clicks change the button and hears of them.</summary>
    public void SetOnCheckedChangeListener(OnCheckedChange? listener)
    {
        btnOn.SetOnClickListener(_ => Change(false));
        btnOff.SetOnClickListener(_ => Change(true));

        void Change(bool isChecked)
        {
            SetChecked(isChecked);
            listener?.Invoke(this, isChecked);
        }
    }

    public void SetClickSe(string? se)
    {
        btnOn.SetClickSe(se);
        btnOff.SetClickSe(se);
    }

    [Vocabulary]
    public void SetClickable(bool clickable) => SetEnabled(clickable);
}
