using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

/// <summary>
/// Base of the dialogs of the age question. Each ends in one of three ways: it completes the question, hands it on to the
/// next dialog, or, however else it is closed, cancels it.
/// </summary>
public abstract class AgeConfirmBase : CommonDialog
{
    private Action? callback;
    private Action? cancel;
    private bool cancelClose = true;

    protected AgeConfirmBase(string path) : base(path) => SetOnCloseListener(() =>
    {
        if (cancelClose)
        {
            cancel?.Invoke();
        }
    });

    /// <summary>True when the positive button has closed the dialog.</summary>
    public bool result { get; private set; }

    public override void SetOnPositiveClickListener(Action? onClick) => base.SetOnPositiveClickListener(() =>
    {
        result = true;
        onClick?.Invoke();
    });

    /// <summary>Hears that the age was accepted.</summary>
    public void SetOnCompleteListner(Action? onComplete) => callback = onComplete;

    /// <summary>Hears that the whole question was given up, not just that this dialog was dismissed.</summary>
    public new void SetOnCancelListener(Action? onComplete) => cancel = onComplete;

    protected void Complete()
    {
        cancelClose = false;
        callback?.Invoke();
    }

    /// <summary>Leaves the outcome to another dialog of the question.</summary>
    protected T HandOn<T>() where T : AgeConfirmBase, new()
    {
        cancelClose = false;
        var next = DialogController.ShowDialog<T>();
        (next.callback, next.cancel) = (callback, cancel);
        return next;
    }

    /// <summary>Says why the question has failed, and cancels it when that has been read.</summary>
    protected void Refuse(string title, string message)
    {
        cancelClose = false;
        var notice = DialogController.CreateDialog<ConfirmBoard>();
        notice.SetOnCloseListener(cancel);
        notice.Show(title, message, static () => { }, null);
    }
}
