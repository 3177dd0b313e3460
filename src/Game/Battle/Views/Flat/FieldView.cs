/*
 * Keeps up to five cards in fixed slots and lays them out as a plain row or in two overlapping
 * lines. AddView fills the first free slot and RemoveView empties one without moving the others,
 * so a card's slot decides its place until it leaves. Drags on any card go to the one listener of
 * the field.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>Up to five cards lying flat. A card keeps its place when its neighbours go.</summary>
[Vocabulary]
public sealed class FieldView(SceneObject obj) : LinearLayout(obj)
{
    public const int MAX_CHILD_NUM = 5;

    /// <summary>
    /// Indexed by slot, so the order is also the order of filling: the first card lies in the
    /// middle of the line of three.
    /// </summary>
    private static readonly Vector2[] OwnPlaces = [new(0, 30), new(-76, 30), new(76, 30), new(-38, -30), new(38, -30)];
    private static readonly Vector2[] OpponentPlaces = [new(0, -30), new(114, -30), new(-114, -30), new(76, 30), new(-76, 30)];

    private readonly View?[] child = new View?[MAX_CHILD_NUM];
    private OnItemDrag? onDrag;
    private int layoutType;

    public delegate void OnItemDrag(FieldView parent, View view, DragEvent ev);

    public void SetOnItemDragListener(OnItemDrag? listener) => onDrag = listener;

    /// <summary>0 is a plain row, 1 the own side's two lines, 2 the opponent's.</summary>
    public void SetLayoutType(int type) => layoutType = type;

    public override void AddView(View view)
    {
        var place = Array.IndexOf(child, null);
        // Throws before the base class is called, so a full field stays unchanged.
        child[place >= 0 ? place : throw new InvalidOperationException("The field is full.")] = view;
        base.AddView(view);
        view.SetOnLongClickListener(static _ => { });
        // The listener is looked up at each drag, so one that is set later also serves cards
        // already here.
        view.SetOnDragListener((item, ev) => onDrag?.Invoke(this, item, ev));
        (view as CardView)?.SetShow(true);
    }

    public override void RemoveView(View view)
    {
        if (Array.IndexOf(child, view) is var place and >= 0)
        {
            child[place] = null;
            base.RemoveView(view);
            view.SetOnDragListener(null);
        }
    }

    protected override void Layout()
    {
        if (layoutType == 0)
        {
            base.Layout();
            return;
        }

        // The line nearer to the player lies on top.
        var (places, order) = (layoutType == 1 ? OwnPlaces : OpponentPlaces, 0);
        for (var i = 0; i < MAX_CHILD_NUM; i++)
        {
            // Slots run so that the line at y 30 comes first and the one at -30 last, on top: 0 to
            // 4 for the own side, 4 down to 0 for the opponent.
            var place = layoutType == 1 ? i : MAX_CHILD_NUM - 1 - i;
            child[place]?.SetPosition(places[place]);
            // An empty slot skips the increment too, so the sibling indices have no gaps.
            child[place]?.SetSiblingIndex(order++);
        }
    }
}
