/*
 * Shows a title, a message and one or two buttons, growing and shrinking by one step per onUpdate.
 * Set the buttons before Show, which arranges them and enters OPEN; Close merely enters CLOSE. The
 * next updates change the scale, and when the shrinking is done they hide the dialog and call the
 * base Close. A click runs the button's listener and then closes.
 */
namespace Quorvel.Game.Framework;

/// <summary>A plain dialog that only its buttons close.</summary>
[Vocabulary]
public class Dialog : IDialog
{
    /// <summary>
    /// These are bits that add up in button_type: 1 shows the positive button alone, 3 shows both.
    /// </summary>
    private const int PositiveButton = 1;
    private const int NegativeButton = 2;
    private const float ClosedScale = 0.5f;
    private const float ScaleStep = 0.2f;

    private readonly TextView titleView;
    private readonly TextView messageView;
    private readonly ButtonView btnPositive;
    private readonly ButtonView btnNegative;
    private readonly float _positiveX;
    private readonly float _negativeX;
    private Action? onClickPositive;
    private Action? onClickNegative;
    /// <summary>
    /// Starts with the positive bit, and bits are only ever added, so the positive button appears
    /// at each Show.
    /// </summary>
    private int button_type = PositiveButton;
    private State state = State.NONE;
    private float scale = ClosedScale;

    public Dialog() : base(AlertDialog.LAYOUT)
    {
        titleView = Need<TextView>("TxtTitle");
        messageView = Need<TextView>("TxtMessage");
        btnPositive = Need<ButtonView>("BtnPositive");
        btnNegative = Need<ButtonView>("BtnNegative");
        (_positiveX, _negativeX) = (btnPositive.GetPosX(), btnNegative.GetPosX());
        // Reads the field at the moment of the click, so a listener set after construction counts.
        btnPositive.SetOnClickListener(_ => Answer(onClickPositive));
        btnNegative.SetOnClickListener(_ => Answer(onClickNegative));
        SetVisible(false);
    }

    private enum State
    {
        NONE,
        OPEN,
        CLOSE,
    }

    public void SetTitle(string text) => titleView.SetText(text);

    public void SetMessage(string text) => messageView.SetText(text);

    public void SetPositiveButton(string? text, Action? listener)
    {
        onClickPositive = listener;
        SetButton(btnPositive, text, PositiveButton);
    }

    public void SetNegativeButton(string? text, Action? listener)
    {
        onClickNegative = listener;
        SetButton(btnNegative, text, NegativeButton);
    }

    public override void Show()
    {
        base.Show();
        // Shrinks while still hidden, so that the dialog does not flash up at full size.
        Resize(ClosedScale);
        SetVisible(true);
        var hasBoth = button_type == (PositiveButton | NegativeButton);
        btnPositive.SetPosX(hasBoth ? _positiveX : 0);
        btnNegative.SetPosX(hasBoth ? _negativeX : 0);
        btnPositive.SetVisible((button_type & PositiveButton) != 0);
        btnNegative.SetVisible((button_type & NegativeButton) != 0);
        state = State.OPEN;
    }

    /// <summary>
    /// May come during opening too; the shrinking then starts from the scale reached so far.
    /// </summary>
    public override void Close() => state = State.CLOSE;

    public override bool IsCancelable() => false;

    protected override void onUpdate()
    {
        if (state == State.OPEN)
        {
            // The scale goes from 0.5 to 0.7, 0.9 and 1, so opening takes three updates. The cap
            // makes the last value exactly 1, which ends it.
            Resize(Math.Min(scale + ScaleStep, 1));
            state = scale < 1 ? State.OPEN : State.NONE;
        }
        else if (state == State.CLOSE)
        {
            // The scale goes from 1 to 0.8, 0.6 and 0.5; the floor yields ClosedScale itself, so
            // the test below is sure to be met.
            Resize(Math.Max(scale - ScaleStep, ClosedScale));
            if (scale <= ClosedScale)
            {
                state = State.NONE;
                SetVisible(false);
                base.Close();
            }
        }
    }

    private void SetButton(ButtonView button, string? text, int type)
    {
        if (text is not null)
        {
            button.SetText(text);
        }

        button_type |= type;
    }

    private void Answer(Action? listener)
    {
        // Clicks during the shrinking are ignored, so the listener does not run twice for one
        // answer.
        if (state != State.CLOSE)
        {
            listener?.Invoke();
            Close();
        }
    }

    private void Resize(float scale)
    {
        this.scale = scale;
        SetScale(scale);
    }
}
