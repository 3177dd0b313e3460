using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>
/// A window on content that is larger than it. Positions run from 0 at the left or top to 1 at the right or bottom.
/// </summary>
public partial class ScrollView : ViewGroup
{
    public const float SMOOTH_SCROLL_SPEED = 10;
    public const int HORIZONTAL = 1;
    public const int VERTICAL = 2;

    private const float GlideEnd = 0.01f;

    private readonly View? viewport;
    private readonly ScrollComponent scroll;
    private View? contentView;
    private Vector2 smoothTargetPos;
    private bool isSmoothScrolling;

    public ScrollView(SceneObject obj) : base(obj)
    {
        scroll = ScrollComponent.On(obj);
        scroll.SetView(this);
        viewport = FindView("Viewport");
        scroll.Viewport ??= viewport?.GetTransform();
        if (obj.Get<Graphic>() is null)
        {
            // Between the items, too, a finger can take hold of the content.
            obj.Add<CanvasCollier>();
        }
    }

    public ScrollView(string path) : this(Inflate(path))
    {
    }

    /// <summary>Sets the directions of scrolling as a sum of <see cref="HORIZONTAL"/> and <see cref="VERTICAL"/>.</summary>
    public void SetScrollOrientation(int orientation)
    {
        scroll.Horizontal = (orientation & HORIZONTAL) != 0;
        scroll.Vertical = (orientation & VERTICAL) != 0;
    }

    public int GetScrollOrientation() => (scroll.Horizontal ? HORIZONTAL : 0) + (scroll.Vertical ? VERTICAL : 0);

    [Vocabulary]
    public View? GetViewport() => viewport;

    public View? GetContentView() => contentView;

    /// <summary>Puts a view in the place of everything that was scrolled before.</summary>
    public void SetContentView(View view)
    {
        foreach (var child in Window.Children)
        {
            child.Object.Destroy();
        }

        contentView = view;
        AddView(view);
    }

    public override void AddView(View view)
    {
        scroll.Content = view.GetTransform();
        view.SetParent(Window, false);
    }

    public override void RemoveView(View view)
    {
        scroll.Content = null;
        base.RemoveView(view);
    }

    /// <summary>How far the content can move; 0 when all of it fits the window.</summary>
    public float GetMaxScrollOffset()
    {
        var hidden = (scroll.Content?.Size ?? Vector2.Zero) - Window.Size;
        return scroll.Horizontal ? hidden.X : scroll.Vertical ? hidden.Y : 0;
    }

    /// <summary>Jumps or glides to a position from 0 to 1.</summary>
    public virtual void SetScrollPosition(float position, bool smoothScroll)
    {
        var target = scroll.NormalizedPosition;
        if (scroll.Horizontal)
        {
            target.X = position;
        }
        else if (scroll.Vertical)
        {
            target.Y = 1 - position;
        }

        if (smoothScroll)
        {
            (smoothTargetPos, isSmoothScrolling) = (target, true);
        }
        else
        {
            scroll.NormalizedPosition = target;
        }
    }

    public float GetScrollPosition()
    {
        var position = scroll.NormalizedPosition;
        return scroll.Horizontal ? position.X : scroll.Vertical ? 1 - position.Y : 0;
    }

    /// <summary>Moves a distance from the start to the window's edge, or as near to it as the content allows.</summary>
    public void SetScrollOffset(float offset, bool smoothScroll)
    {
        var max = GetMaxScrollOffset();
        SetScrollPosition(max > 0 ? Math.Clamp(offset / max, 0, 1) : 0, smoothScroll);
    }

    public bool IsSmoothScrolling() => isSmoothScrolling;

    public virtual void OnInitializePotentialDrag(PointerEvent pointer) => scroll.BaseOnInitializePotentialDrag(pointer);

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        isSmoothScrolling = false;
        scroll.BaseOnBeginDrag(pointer);
    }

    public new virtual void OnDrag(PointerEvent pointer) => scroll.BaseOnDrag(pointer);

    public virtual void OnEndDrag(PointerEvent pointer) => scroll.BaseOnEndDrag(pointer);

    internal void TellScrollChanged() => onScrollChanged();

    protected override void onUpdate()
    {
        // Content that fits its window cannot move, so a glide would never arrive.
        isSmoothScrolling = isSmoothScrolling && GetMaxScrollOffset() >= 1;
        if (!isSmoothScrolling)
        {
            return;
        }

        var step = Math.Min(Clock.GameDelta * SMOOTH_SCROLL_SPEED, 1);
        var position = Vector2.Lerp(scroll.NormalizedPosition, smoothTargetPos, step);
        isSmoothScrolling = Vector2.Distance(position, smoothTargetPos) >= GlideEnd;
        scroll.NormalizedPosition = isSmoothScrolling ? position : smoothTargetPos;
    }

    /// <summary>Runs on every movement of the content, whatever moved it.</summary>
    protected virtual void onScrollChanged()
    {
    }

    private RectTransform Window => scroll.Viewport ?? rect;
}
