namespace Quorvel.Game.Framework;

/// <summary>
/// A scrolling list that has views only for the items in its window. Views that leave it are kept and filled anew for
/// items of the same type.
/// </summary>
public abstract partial class RecyclerView : ScrollView
{
    private readonly List<ViewHolder> holders = [];
    private LayoutManager? layoutManager;

    protected RecyclerView(SceneObject obj) : base(obj)
    {
    }

    protected RecyclerView(string path) : base(path)
    {
    }

    /// <summary>What stays free before the first item and behind the last one.</summary>
    internal (float Start, float End) Room => content.Get<ShellList>() is { } shell ? (shell.StartRoom, shell.EndRoom) : default;

    public abstract int ItemCount();

    /// <summary>Tells items apart whose views cannot stand in for each other.</summary>
    public virtual int GetItemType(int position) => 0;

    /// <summary>
    /// Fills a view for an item: a view made earlier for the same type of item when there is a free one, else a new one.
    /// The list places it.
    /// </summary>
    public abstract View GetView(int position, View? convertView, ViewGroup parent);

    /// <summary>The view of an item; null while the item is outside the window.</summary>
    public View? GetView(int position) => layoutManager?.FindViewByPosition(position);

    public void SetLayoutManager(LayoutManager layoutManager)
    {
        this.layoutManager = layoutManager;
        SetContentView(layoutManager);
    }

    /// <summary>Fills all visible items anew from the present data.</summary>
    public void NortifyDataSetChanged() => layoutManager?.Layout(this);

    public override void SetScrollPosition(float position, bool smoothScroll)
    {
        base.SetScrollPosition(position, smoothScroll);
        if (smoothScroll || layoutManager is null)
        {
            return;
        }

        // Rows seen for the first time may change the length of the list, and with it the place.
        for (var length = float.NaN; length != GetMaxScrollOffset(); base.SetScrollPosition(position, false))
        {
            length = GetMaxScrollOffset();
            layoutManager.onScrollChanged(this);
        }
    }

    /// <summary>Hears of every clicked item, with its position in the list.</summary>
    public override void SetOnItemClickListener(OnItemClick? listener) =>
        layoutManager?.SetOnItemClickListener(listener is null ? null : (_, view, _) =>
        {
            if (HolderOf(view) is { } holder)
            {
                listener(this, view, holder.position);
            }
        });

    /// <summary>Hears of every touched item, with its position in the list.</summary>
    public override void SetOnItemTouchListener(OnItemTouch? listener) =>
        layoutManager?.SetOnItemTouchListener(listener is null ? null : (_, view, _, ev) =>
        {
            if (HolderOf(view) is { } holder)
            {
                listener(this, view, holder.position, ev);
            }
        });

    protected override void onScrollChanged() => layoutManager?.onScrollChanged(this);

    private View GetItemView(int position, ViewGroup parent)
    {
        var type = GetItemType(position);
        var holder = FindFree(type);
        if (holder is null)
        {
            holder = new ViewHolder(type);
            holders.Add(holder);
        }
        else
        {
            holder.recycle = false;
            if (!holder.view!.IsVisible())
            {
                holder.view.SetVisible(true);
            }
        }

        holder.position = position;
        holder.view = GetView(position, holder.view, parent);
        return holder.view;
    }

    private void Recycle(View view)
    {
        if (HolderOf(view) is { } holder)
        {
            holder.recycle = true;
        }
    }

    /// <summary>Hides the views that nobody took over: most of those that leave the window come in again at its other end.</summary>
    private void HideFree()
    {
        foreach (var holder in holders)
        {
            if (holder.recycle && holder.view!.IsVisible())
            {
                holder.view.SetVisible(false);
            }
        }
    }

    private ViewHolder? FindFree(int type)
    {
        foreach (var holder in holders)
        {
            if (holder.recycle && holder.type == type)
            {
                return holder;
            }
        }

        return null;
    }

    private ViewHolder? HolderOf(View view)
    {
        foreach (var holder in holders)
        {
            if (holder.view == view)
            {
                return holder;
            }
        }

        return null;
    }

    private sealed class ViewHolder(int type)
    {
        public readonly int type = type;
        public int position;
        public View? view;
        public bool recycle;
    }
}
