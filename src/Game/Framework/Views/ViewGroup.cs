namespace Quorvel.Game.Framework;

/// <summary>A view that lays its children out and passes their clicks and touches on to one listener.</summary>
public class ViewGroup : View
{
    public const int WRAP_CONTENT = -1;
    public const int MATCH_PARENT = -2;

    /// <summary>The width follows the content, the parent, or with any other value neither.</summary>
    public int width = WRAP_CONTENT;

    /// <summary>The height follows the content, the parent, or with any other value neither.</summary>
    public int height = WRAP_CONTENT;

    private OnItemClick? onClick;
    private OnItemTouch? onTouch;

    public ViewGroup(SceneObject obj) : base(obj)
    {
    }

    public ViewGroup(string path) : this(Inflate(path))
    {
    }

    public delegate void OnItemClick(ViewGroup parent, View view, int position);

    public delegate void OnItemTouch(ViewGroup parent, View view, int position, TouchEvent ev);

    public override void AddView(View view)
    {
        base.AddView(view);
        Forward(view);
        Layout();
    }

    public override void AddView(View view, int index)
    {
        base.AddView(view, index);
        Forward(view);
        Layout();
    }

    public override void RemoveView(View view)
    {
        base.RemoveView(view);
        Layout();
    }

    /// <summary>Hears of every clicked child. It takes the place of the children's own click listeners.</summary>
    public virtual void SetOnItemClickListener(OnItemClick? listener)
    {
        onClick = listener;
        for (var i = 0; i < GetChildCount(); i++)
        {
            GetChildAt(i).SetOnClickListener(ForwardClick);
        }
    }

    /// <summary>Hears of every touched child. It takes the place of the children's own touch listeners.</summary>
    public virtual void SetOnItemTouchListener(OnItemTouch? listener)
    {
        onTouch = listener;
        for (var i = 0; i < GetChildCount(); i++)
        {
            GetChildAt(i).SetOnTouchListener(ForwardTouch);
        }
    }

    public override Rectangle Measure() => rect.Rect;

    protected virtual void Layout()
    {
    }

    /// <summary>Gives the container the size that its size modes ask for.</summary>
    protected void ApplySizeModes(float contentWidth, float contentHeight)
    {
        var size = rect.SizeDelta;
        rect.SizeDelta = new(
            width switch { WRAP_CONTENT => contentWidth, MATCH_PARENT => ParentRect.Size.X, _ => size.X },
            height switch { WRAP_CONTENT => contentHeight, MATCH_PARENT => ParentRect.Size.Y, _ => size.Y });
    }

    private RectTransform ParentRect => rect.Parent as RectTransform
        ?? throw new InvalidOperationException($"{this} has no parent whose size it could take.");

    private void Forward(View view)
    {
        if (onClick is not null)
        {
            view.SetOnClickListener(ForwardClick);
        }

        if (onTouch is not null)
        {
            view.SetOnTouchListener(ForwardTouch);
        }
    }

    private void ForwardClick(View view)
    {
        if (IsChild(view))
        {
            onClick?.Invoke(this, view, view.GetTransform().SiblingIndex);
        }
    }

    private void ForwardTouch(View view, TouchEvent ev)
    {
        if (IsChild(view))
        {
            onTouch?.Invoke(this, view, view.GetTransform().SiblingIndex, ev);
        }
    }

    // A removed child keeps its listeners.
    private bool IsChild(View view) => view.GetTransform().Parent == rect;
}
