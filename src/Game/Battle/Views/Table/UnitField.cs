using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>One side's units. Where they stand depends only on how many they are.</summary>
public sealed class UnitField(SceneObject obj) : ObjectWrapper(obj)
{
    public const int MAX_CHILD_NUM = 5;

    /// <summary>So many units stand in one line.</summary>
    public const int FIRST_ROW = 3;

    private const int OpponentLayout = 1;
    private const float PlaceBeforeMonster = 13.5f;
    private const float WidthBeforeMonster = 1.42f;
    private const float DepthBeforeMonster = 1.2f;
    private const float GlideSeconds = 0.5f;

    private static readonly Vector3[][] Slots =
    [
        [],
        [new(0, 0, 4)],
        [new(-2.5f, 0, 4), new(2.5f, 0, 4)],
        [new(-5, 0, 4), new(0, 0, 4), new(5, 0, 4)],
        [new(-5, 0, 4), new(-2.5f, 0, -4), new(2.5f, 0, -4), new(5, 0, 4)],
        [new(-5, 0, 4), new(-2.5f, 0, -4), new(2.5f, 0, -4), new(5, 0, 4), new(0, 0, 4)],
    ];

    private OnItemDrag? onDrag;
    private OnItemTouch? onTouch;
    private OnItemClick? onClick;
    private int layoutType;

    public delegate void OnItemClick(ObjectWrapper parent, ObjectWrapper obj);

    public delegate void OnItemTouch(ObjectWrapper parent, ObjectWrapper obj, TouchEvent ev);

    public delegate void OnItemDrag(ObjectWrapper parent, ObjectWrapper obj, DragEvent ev);

    public IEnumerable<Unit> Units => Enumerable.Range(0, GetChildCount()).Select(GetChildAt).OfType<Unit>();

    /// <summary>Which way along z this side's opponent lies.</summary>
    private int Forward => layoutType == OpponentLayout ? -1 : 1;

    public void SetOnItemClickListener(OnItemClick? listener) => onClick = listener;

    public void SetOnItemTouchListener(OnItemTouch? listener) => onTouch = listener;

    public void SetOnItemDragListener(OnItemDrag? listener) => onDrag = listener;

    public void SetLayoutType(int type) => layoutType = type;

    /// <summary>
    /// Draws both lines together, to be filled after that: a monster's units stand close before it. They stand wider apart, so
    /// that the faces of the front line look out between the plates of the other.
    /// </summary>
    public void StandBeforeMonster()
    {
        SetPosZ(PlaceBeforeMonster);
        SetScale(GetScale() with { X = WidthBeforeMonster, Z = DepthBeforeMonster });
    }

    public void AddChild(Unit unit, bool animate)
    {
        AddChild(unit);

        // The row is stretched to keep its units apart; the figures must not be.
        var stretch = GetScale();
        unit.SetScale(new Vector3(stretch.Y / stretch.X, 1, stretch.Y / stretch.Z));
        unit.Face(Forward);

        // A press that is held to read the card must not end as a click.
        unit.SetOnLongClickListener(static _ => { });
        unit.SetOnClickListener(item => onClick?.Invoke(this, item));
        unit.SetOnTouchListener((item, ev) => onTouch?.Invoke(this, item, ev));
        unit.SetOnDragListener((item, ev) => onDrag?.Invoke(this, item, ev));
        Layout(additive: true, animate);
    }

    /// <summary>Leaves a gap until the next <see cref="Layout"/>.</summary>
    public override void RemoveChild(ObjectWrapper obj)
    {
        Tweens.Cancel(obj);
        base.RemoveChild(obj);
        obj.SetOnClickListener(null);
        obj.SetOnTouchListener(null);
        obj.SetOnDragListener(null);
    }

    /// <param name="additive">The last unit has just come: it appears in its place.</param>
    /// <param name="animate">The others glide.</param>
    public void Layout(bool additive, bool animate)
    {
        var slots = Slots[Math.Min(GetChildCount(), MAX_CHILD_NUM)];
        for (var i = 0; i < slots.Length; i++)
        {
            var (unit, target) = (GetChildAt(i), slots[i] with { Z = slots[i].Z * Forward });
            Tweens.Cancel(unit);
            if (!animate || (additive && i == slots.Length - 1))
            {
                unit.SetPosition(target);
            }
            else
            {
                Tweens.Move(unit, target, GlideSeconds).Ease(Easing.OutCubic);
            }
        }
    }

    [Vocabulary]
    public void ShowNavigation(bool show)
    {
        foreach (var unit in Units)
        {
            unit.ShowNavigation(show);
        }
    }

    [Vocabulary]
    public new void SetAnimationSpeed(float speed)
    {
        foreach (var unit in Units)
        {
            unit.SetAnimationSpeed(speed);
        }
    }
}
