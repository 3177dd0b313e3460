using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>
/// Base of nearly every dialog and board. Its layout may have the parts "TxtTitle", "TxtMessage", "BtnPositive" and
/// "BtnNegative"; each button runs its action and closes the dialog.
/// </summary>
public class CommonDialog : IDialog
{
    private const float AnimationSeconds = 0.2f;
    private static readonly Vector3 Small = new(0.5f, 0.5f, 1);

    private Action? onClose;
    private Action? onCancel;
    private bool isClose;
    private bool enableAnimation = true;

    public CommonDialog(SceneObject obj) : base(obj)
    {
        txtTitle = FindView<TextView>("TxtTitle");
        txtMessage = FindView<TextView>("TxtMessage");
        btnPositive = FindView<ButtonView>("BtnPositive");
        btnNegative = FindView<ButtonView>("BtnNegative");
        if (btnPositive is not null && btnNegative is not null)
        {
            btnPositive.SetClickSe(DialogController.Sounds.Ok);
            btnNegative.SetClickSe(DialogController.Sounds.Cancel);
        }

        // The Tab key leads from line to line, and so does the Enter key, from the last one to the answer.
        var lines = obj.FindAllBelow<InputFieldControl>().ToArray();
        for (var i = 0; i < lines.Length; i++)
        {
            var isLast = i == lines.Length - 1;
            lines[i].Next = lines[isLast ? 0 : i + 1];
            lines[i].Entered = isLast ? btnPositive is null ? null : btnPositive.Press : lines[i + 1].Focus;
        }

        SetOnPositiveClickListener(null);
        SetOnNegativeClickListener(null);
        // Touches on the dialog must not reach the blind behind it.
        SetOnClickListener(static _ => { });
        SetVisible(false);
    }

    public CommonDialog(string path) : this(Inflate(path))
    {
    }

    protected TextView? txtTitle { get; }

    protected TextView? txtMessage { get; }

    protected ButtonView? btnPositive { get; }

    protected ButtonView? btnNegative { get; }

    protected bool IsClosing => isClose;

    public void SetTitle(string text)
    {
        txtTitle?.SetText(text);
        ShowRibbon();
    }

    public void SetMessage(string text) => txtMessage?.SetText(text);

    public void SetPositiveText(string text) => btnPositive?.SetText(text);

    public virtual void SetOnPositiveClickListener(Action? onClick) => btnPositive?.SetOnClickListener(_ => Answer(onClick));

    public virtual void SetOnNegativeClickListener(Action? onClick) => btnNegative?.SetOnClickListener(_ => Answer(onClick));

    /// <summary>Hears of the dialog's end, however it came.</summary>
    public void SetOnCloseListener(Action? onComplete) => onClose = onComplete;

    /// <summary>Hears that the player dismissed the dialog without an answer.</summary>
    public void SetOnCancelListener(Action? onComplete) => onCancel = onComplete;

    public void EnableAnimation(bool enabled) => enableAnimation = enabled;

    public override void Show()
    {
        base.Show();
        isClose = false;
        SetVisible(true);
        ShowRibbon();
        if (enableAnimation)
        {
            SetScale(Small);
            Tweens.Scale(this, Vector3.One, AnimationSeconds).Ease(Easing.OutBack).InRealTime();
            Fade(0, 1, Easing.OutQuart);
        }

        Sound.Dialogs.Play(DialogController.Sounds.Open);
    }

    public override void Close() => Close(null);

    public void Close(Action? callback)
    {
        if (isClose)
        {
            return;
        }

        isClose = true;
        IgnoreTouches();
        if (IsVisible())
        {
            Sound.Dialogs.Play(DialogController.Sounds.Close);
        }

        if (!enableAnimation)
        {
            End();
            return;
        }

        SetScale(Vector3.One);
        Fade(1, 0, Easing.InQuart);
        Tweens.Scale(this, Small, AnimationSeconds).Ease(Easing.InBack).InRealTime().Then(End);

        void End()
        {
            SetVisible(false);
            base.Close();
            callback?.Invoke();
            onClose?.Invoke();
        }
    }

    public override void Cancel()
    {
        // A dialog that has its answer cannot be dismissed any more.
        if (!isClose)
        {
            base.Cancel();
            onCancel?.Invoke();
        }
    }

    public override bool IsOutsideTouchCancelable() => false;

    /// <summary>What is done when a reply has come, unless the dialog has ended meanwhile.</summary>
    protected Action WhileOpen(Action action) => () =>
    {
        if (!content.IsEnding())
        {
            action();
        }
    };

    /// <summary>Runs a button's action and closes the dialog; only the first answer counts.</summary>
    protected void Answer(Action? onClick)
    {
        if (!isClose)
        {
            onClick?.Invoke();
            Close();
        }
    }

    /// <summary>Without a title there is no ribbon either.</summary>
    private void ShowRibbon()
    {
        if (txtTitle?.GetParent() is { content.Name: "Ribbon" } ribbon)
        {
            ribbon.SetActive(txtTitle.GetText().Length > 0);
        }
    }

    /// <summary>A dialog would otherwise come and go at half its size, from one frame to the next.</summary>
    private void Fade(float from, float to, Easing easing)
    {
        SetAlpha(from);
        Tweens.Value(this, from, to, AnimationSeconds, SetAlpha).Ease(easing).InRealTime();
    }
}
