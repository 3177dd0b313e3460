/*
 * Adds buttons that appear on demand to the common dialog. The constructor notes where the layout
 * puts the buttons and hides the negative one; setting a button then stores its action through the
 * base class, shows it and lays both out anew. The positive button is required, the negative one
 * optional.
 */
namespace Quorvel.Game.Framework;

/// <summary>The stock dialog with a title, a message and one or two buttons.</summary>
public class AlertDialog : CommonDialog
{
    internal const string LAYOUT = "default/default_home_common/Dialog";

    /// <summary>
    /// The places from the layout, read before LayOutButtons first runs, since a lone button is
    /// moved to 0 and its own place would be lost.
    /// </summary>
    private readonly float positivePos;
    private readonly float negativePos;

    public AlertDialog() : this(LAYOUT)
    {
    }

    public AlertDialog(string path) : this(Inflate(path))
    {
    }

    public AlertDialog(SceneObject obj) : base(obj)
    {
        Positive.SetVisible(true);
        positivePos = Positive.GetPosX();
        // The base class sets click sounds only when both buttons exist; this also covers a layout
        // with the positive one alone.
        Positive.SetClickSe(DialogController.Sounds.Ok);
        if (btnNegative is not null)
        {
            negativePos = btnNegative.GetPosX();
            btnNegative.SetVisible(false);
            btnNegative.SetClickSe(DialogController.Sounds.Cancel);
        }

        LayOutButtons();
    }

    /// <summary>
    /// The constructor goes through here, so a layout without this button fails at creation and not
    /// at the first click.
    /// </summary>
    private ButtonView Positive =>
        btnPositive ?? throw new InvalidOperationException($"{this} has no BtnPositive for {GetType().Name}.");

    public void SetPositiveButton(string? label, Action? onClick)
    {
        SetOnPositiveClickListener(onClick);
        ShowButton(btnPositive, label);
    }

    public void SetNegativeButton(string? label, Action? onClick)
    {
        SetOnNegativeClickListener(onClick);
        ShowButton(btnNegative, label);
    }

    private void ShowButton(ButtonView? button, string? label)
    {
        if (button is null)
        {
            return;
        }

        button.SetVisible(true);
        // Null keeps the label that the layout gives the button.
        if (label is not null)
        {
            button.SetText(label);
        }

        LayOutButtons();
    }

    /// <summary>A lone button sits in the middle.</summary>
    private void LayOutButtons()
    {
        var hasBoth = Positive.IsVisible() && btnNegative is not null && btnNegative.IsVisible();
        Positive.SetPosX(hasBoth ? positivePos : 0);
        btnNegative?.SetPosX(hasBoth ? negativePos : 0);
    }
}
