using System.Numerics;

namespace Quorvel.Game.Framework;

/// <summary>
/// Places items in rows from top to bottom. The cost of a frame depends on the items in the window, never on the length
/// of the list.
/// </summary>
public abstract class RowLayoutManager : RecyclerView.LayoutManager
{
    private const float MarginPart = 0.05f;

    private readonly RowHeights _rows = new();
    private RecyclerView? recycler;
    private Vector2 itemSize;
    private Vector2 itemMargin;
    private bool autoMargin = true;
    private int _count;
    private int _columns = 1;

    protected RowLayoutManager(SceneObject obj) : base(obj)
    {
        SetPivot(0.5f, 1);
        SetAnchor(0.5f, 0.5f, 1, 1);
        SetPosition(0, 0);
    }

    /// <summary>The items in a row; a change takes effect at the next full layout.</summary>
    protected virtual int Columns => 1;

    /// <summary>Whether automatic margins also lie at the left and right of every item.</summary>
    protected virtual bool HasSideMargin => false;

    private RectTransform Window => (RectTransform)rect.Parent!;

    /// <summary>Takes effect at the next full layout, unless margins are automatic.</summary>
    public void SetItemMargin(float x, float y) => itemMargin = new(x, y);

    /// <summary>Automatic margins follow from the size of the first item.</summary>
    public void EnableAutoMargin(bool enabled) => autoMargin = enabled;

    /// <summary>The place that one item takes with its margins.</summary>
    public Vector2 GetItemSize() => itemSize + (2 * itemMargin);

    /// <summary>How far below the start an item's place begins.</summary>
    public virtual float OffsetOf(int position) => _rows.TopOf(Math.Clamp(position / _columns, 0, _rows.Count));

    protected override void Measure(RecyclerView recycler)
    {
        (_count, _columns) = (recycler.ItemCount(), Math.Max(Columns, 1));
        if (_count < 1)
        {
            SetHeight(0);
            return;
        }

        var first = AddViewByPosition(recycler, 0);
        itemSize = new(first.GetWidth(), first.GetHeight());
        if (autoMargin)
        {
            itemMargin = new(HasSideMargin ? itemSize.X * MarginPart : 0, itemSize.Y * MarginPart);
        }

        _rows.Start = recycler.Room.Start;
        _rows.Reset((_count + _columns - 1) / _columns, GetItemSize().Y);
        SetWidth(GetItemSize().X * _columns);
        // A shorter list must not leave the window beyond its end.
        var hidden = Math.Max(_rows.TopOf(_rows.Count) + recycler.Room.End - Window.Size.Y, 0);
        SetPosY(Math.Clamp(GetPosY(), 0, hidden));
    }

    protected override void ShowWindow(RecyclerView recycler)
    {
        if (_count < 1)
        {
            return;
        }

        if (recycler.ItemCount() < _count)
        {
            // The list was shortened and nobody has said so yet.
            Layout(recycler);
            return;
        }

        this.recycler = recycler;
        var top = rect.LocalPosition.Y - Window.Rect.Max.Y;
        var bottom = top + Window.Size.Y;
        foreach (var position in BoundPositions)
        {
            if (!IsBetween(position / _columns, top, bottom))
            {
                RemoveViewByPosition(recycler, position);
            }
        }

        View? before = null;
        for (var row = _rows.RowAt(top); row < _rows.Count && _rows.TopOf(row) + itemMargin.Y < bottom; row++)
        {
            if (IsBetween(row, top, bottom))
            {
                ShowRow(recycler, row, ref before);
            }
        }

        SetHeight(_rows.TopOf(_rows.Count) + recycler.Room.End);
    }

    // Rows may change their height at any time, and the window its size.
    protected override void onUpdate()
    {
        if (recycler is not null)
        {
            onScrollChanged(recycler);
        }
    }

    private bool IsBetween(int row, float top, float bottom)
    {
        var start = _rows.TopOf(row);
        return start + itemMargin.Y < bottom && start + _rows[row] - itemMargin.Y > top;
    }

    private void ShowRow(RecyclerView recycler, int row, ref View? before)
    {
        var y = _rows.TopOf(row) + itemMargin.Y;
        var tallest = 0f;
        var first = row * _columns;
        for (var position = first; position < Math.Min(first + _columns, _count); position++)
        {
            var view = FindViewByPosition(position);
            if (view is null)
            {
                view = AddViewByPosition(recycler, position);
                PutBehind(view, before);
            }

            view.SetLeftTop(((position - first) * GetItemSize().X) + itemMargin.X, -y);
            tallest = Math.Max(tallest, view.GetHeight());
            before = view;
        }

        _rows[row] = tallest + (2 * itemMargin.Y);
    }

    /// <summary>Keeps the views in the order of their items.</summary>
    private static void PutBehind(View view, View? before)
    {
        var own = view.GetTransform().SiblingIndex;
        var index = before is null ? 0 : before.GetTransform().SiblingIndex + 1;
        view.SetSiblingIndex(own < index ? index - 1 : index);
    }
}
