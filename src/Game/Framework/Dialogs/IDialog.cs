using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Base of everything that <see cref="DialogController"/> shows over the screens.</summary>
public abstract class IDialog : View
{
    public const int LAYER_DIALOG = 1;
    public const int LAYER_ERROR = 2;

    private readonly CanvasGroup _touches;
    private bool isShow = true;
    private int layer = LAYER_DIALOG;

    protected IDialog(SceneObject obj) : base(obj) => _touches = obj.GetOrAdd<CanvasGroup>();

    protected IDialog(string path) : this(Inflate(path))
    {
    }

    /// <summary>True until the dialog has closed; then its window ends.</summary>
    public bool IsShow() => isShow;

    public int GetLayer() => layer;

    public new void SetLayer(int layer)
    {
        this.layer = layer;
        DialogController.SetLayer(this, layer);
    }

    public virtual void Show() => _touches.BlocksPointers = isShow = true;

    /// <summary>Ends the dialog. It may be seen a moment longer, but takes no more touches.</summary>
    public virtual void Close()
    {
        isShow = false;
        IgnoreTouches();
    }

    /// <summary>Closes the dialog without an answer.</summary>
    public virtual void Cancel() => Close();

    /// <summary>Whether the back key cancels the dialog.</summary>
    public virtual bool IsCancelable() => true;

    /// <summary>Whether a touch beside a cancelable dialog cancels it.</summary>
    public virtual bool IsOutsideTouchCancelable() => true;

    /// <summary>For a dialog that takes its time to close: what a tap on it opened would outlive it.</summary>
    protected void IgnoreTouches() => _touches.BlocksPointers = false;
}
