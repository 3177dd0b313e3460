/*
 * Flattens the object tree under a root canvas into one array of items, and lists the groups and
 * clips met on the way. Settle empties the old result and lets Collect rebuild it, whatever
 * IsStale says. Collect runs Walk once per branch: the root first, then each running nested canvas
 * with an order of its own. Arrange then sorts the branches' runs of items if any order is not 0.
 * Graphics learn their canvas and slot last, when positions are final.
 */
namespace Quorvel.Engine.Ui;

/// <summary>
/// The running graphics of a canvas from back to front: parents before children, later siblings on top. A nested canvas
/// stands among its siblings, or before or after everything when it has an order of its own.
/// </summary>
internal sealed class CanvasOrder(UiCanvas root)
{
    private readonly List<Branch> _branches = [];
    private CanvasItem[] _items = new CanvasItem[16];

    /// <summary>True when objects came, went or changed places.</summary>
    public bool IsStale { get; set; } = true;

    public Span<CanvasItem> Items => _items.AsSpan(0, Count);

    public int Count { get; private set; }

    /// <summary>Groups, outer ones first.</summary>
    public List<CanvasGroup> Groups { get; } = [];

    /// <summary>Clips, outer ones first.</summary>
    public List<UiClip> Clips { get; } = [];

    public void Settle()
    {
        foreach (ref var item in Items)
        {
            // A graphic that names another canvas by now keeps it.
            if (item.Graphic.Canvas == root)
            {
                item.Graphic.Canvas = null;
            }
        }

        // Has to come before Count drops to 0, since Items spans only Count entries.
        Items.Clear();
        Count = 0;
        Groups.Clear();
        Clips.Clear();
        if (root.IsRunning)
        {
            Collect();
        }

        IsStale = false;
    }

    private void Collect()
    {
        _branches.Add(new(root.Transform, 0, null, null, root.Mode == CanvasMode.World));
        var ordered = false;
        // Walk appends to this list while the loop runs, so branches found inside branches get
        // their turn too; a foreach would throw.
        for (var i = 0; i < _branches.Count; i++)
        {
            var branch = _branches[i] with { First = Count };
            Walk(branch.Root, branch, branch.Group, branch.Clip, branch.IsInWorld);
            _branches[i] = branch with { Count = Count - branch.First };
            ordered |= branch.Order != 0;
        }

        if (ordered)
        {
            Arrange();
        }

        for (var i = 0; i < Count; i++)
        {
            _items[i].Graphic.Canvas = root;
            _items[i].Graphic.Slot = i;
        }

        _branches.Clear();
    }

    private void Walk(Transform node, Branch branch, CanvasGroup? group, UiClip? clip, bool isInWorld)
    {
        if (!node.Object.IsActive)
        {
            return;
        }

        Graphic? graphic = null;
        var hidden = false;
        isInWorld |= node is not RectTransform;
        var (outerGroup, inside) = (group, clip);
        var components = node.Object.Components;
        for (var i = 1; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Graphic { IsRunning: true } found:
                    graphic = found;
                    break;
                case CanvasGroup { IsRunning: true } found:
                    found.Outer = outerGroup;
                    Groups.Add(found);
                    group = found;
                    break;
                case UiClip { IsRunning: true } found:
                    found.Outer = inside;
                    Clips.Add(found);
                    inside = found;
                    hidden |= found is ImageMask { ShowImage: false };
                    break;
                case UiCanvas found when node != branch.Root:
                    if (found is { IsRunning: true, Order: 0 })
                    {
                        break;
                    }

                    if (found.IsRunning)
                    {
                        // The branch starts with the group and clip from outside this node,
                        // because its own walk visits the node again and applies those found on
                        // it. Orders add up: 5 inside 10 gives 15.
                        _branches.Add(new(node, branch.Order + found.Order, outerGroup, clip, isInWorld));
                    }

                    // A nested canvas that is not running ends here as well, so nothing on or
                    // below it is collected.
                    return;
            }
        }

        if (graphic is not null)
        {
            // The graphic takes a group on its own object, but only the clip from above; a clip
            // beside it acts on the children alone.
            Add(new() { Graphic = graphic, Group = group, Clip = clip, IsHidden = hidden, IsInWorld = isInWorld, Place = -1 });
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            Walk(node.Children[i], branch, group, inside, isInWorld);
        }
    }

    private void Add(in CanvasItem item)
    {
        if (Count == _items.Length)
        {
            Array.Resize(ref _items, Count * 2);
        }

        _items[Count++] = item;
    }

    private void Arrange()
    {
        var items = new List<CanvasItem>(Count);
        // The sort is stable, so equal orders stay as they were found. With 3 items from the root
        // and 2 from a branch of order -1, the branch moves from slots 3 and 4 to 0 and 1.
        foreach (var branch in _branches.OrderBy(static branch => branch.Order))
        {
            items.AddRange(_items.AsSpan(branch.First, branch.Count));
        }

        items.CopyTo(_items);
    }

    /// <summary>
    /// First and Count mark the branch's unbroken run in the array, and hold only until Arrange
    /// moves the items.
    /// </summary>
    private readonly record struct Branch(Transform Root, int Order, CanvasGroup? Group, UiClip? Clip, bool IsInWorld)
    {
        public int First { get; init; }

        public int Count { get; init; }
    }
}
