using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Scrolls whole pages, which are the children of its content: a flick turns one, a slow drag settles on the nearest.</summary>
public class ViewPager : ScrollView
{
    /// <summary>How many inches the pointer must move in the last step of a flick.</summary>
    public const float SWIPE_VELOCITY_THRESHOLD = 0.01f;

    private const double RestSeconds = 0.1;

    private OnPageSelected? onPageSelected;
    private bool startSmoothScroll;
    private int currItem;
    private Vector2 _lastStep;
    private (double Time, int Frame) _lastStepAt;
    private (float Width, int Page) _lastSeen;

    public ViewPager(SceneObject obj) : base(obj)
    {
        // At rest one page fills the window, and the next begins right at its edge.
        obj.Get<ScrollRect>()!.SoftEnd = 0;
    }

    public ViewPager(string path) : this(Inflate(path))
    {
    }

    public delegate void OnPageSelected(int position);

    /// <summary>A finger that rested before it let go did not flick. In the very next frame, however late, it may just have come up.</summary>
    private bool HasRested => Clock.Frame > _lastStepAt.Frame + 1 && Clock.RealTime - _lastStepAt.Time >= RestSeconds;

    public void SetOnPageSelectedListener(OnPageSelected? listener) => onPageSelected = listener;

    public int ItemCount() => (GetContentView() ?? FindView("Content"))?.GetChildCount() ?? 0;

    /// <summary>Goes to a page, the first or last one for a position outside, and tells the listener on arrival.</summary>
    public void SetCurrentItem(int position, bool smoothScroll)
    {
        var last = ItemCount() - 1;
        position = Math.Min(Math.Max(position, 0), last);
        SetScrollPosition(last > 0 ? (float)position / last : 0, smoothScroll);
        startSmoothScroll = smoothScroll;
        if (!smoothScroll)
        {
            onPageSelected?.Invoke(position);
        }
    }

    /// <summary>The page nearest to the window.</summary>
    public int GetCurrentItem() => (int)((GetScrollPosition() * (ItemCount() - 1)) + 0.5f);

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        currItem = GetCurrentItem();
    }

    public override void OnDrag(PointerEvent pointer)
    {
        base.OnDrag(pointer);
        (_lastStep, _lastStepAt) = (pointer.Delta, (Clock.RealTime, Clock.Frame));
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        if (ItemCount() < 2)
        {
            return;
        }

        // Pages follow each other to the right or downward, against the movement of the finger.
        var isHorizontal = (GetScrollOrientation() & HORIZONTAL) != 0;
        var moved = isHorizontal ? -_lastStep.X : _lastStep.Y;
        var page = GetCurrentItem();
        if (page == currItem && !HasRested && Math.Abs(moved) >= SWIPE_VELOCITY_THRESHOLD * Display.Dpi)
        {
            page += moved > 0 ? 1 : -1;
        }

        SetCurrentItem(page, true);
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        // Pages are as wide as the window, so they move away under it when it gets another shape.
        if (_lastSeen.Width > 0 && _lastSeen.Width != GetWidth() && ItemCount() > 1)
        {
            SetScrollPosition((float)_lastSeen.Page / (ItemCount() - 1), false);
        }

        _lastSeen = (GetWidth(), GetCurrentItem());
        if (startSmoothScroll && !IsSmoothScrolling())
        {
            startSmoothScroll = false;
            onPageSelected?.Invoke(GetCurrentItem());
        }
    }
}
