namespace Quorvel.Game.Framework;

/// <summary>Base of everything that <see cref="DialogController"/> shows over the screens.</summary>
public abstract class IDialog : View
{
    public const int LAYER_DIALOG = 1;
    public const int LAYER_ERROR = 2;

    private bool isShow = true;
    private int layer = LAYER_DIALOG;

    protected IDialog(SceneObject obj) : base(obj)
    {
    }

    protected IDialog(string path) : base(path)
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

    public virtual void Show() => isShow = true;

    public virtual void Close() => isShow = false;

    /// <summary>Closes the dialog without an answer.</summary>
    public virtual void Cancel() => Close();

    /// <summary>Whether the back key cancels the dialog.</summary>
    public virtual bool IsCancelable() => true;

    /// <summary>Whether a touch beside a cancelable dialog cancels it.</summary>
    public virtual bool IsOutsideTouchCancelable() => true;
}
