using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>
/// A fan or a row of cards. Each card sits in a holder that the hand moves and turns, so the card's own transform stays free
/// for turning over, shaking and being dragged.
/// </summary>
public class HandView : LinearLayout
{
    public const int LAYOUT_SELF = 0;
    public const int LAYOUT_ENEMY = 1;
    public const int LAYOUT_CENTER = 2;
    public const int LONG_CLICK_DURATION = 200;

    private const float SelfPivotY = -1500;
    private const float EnemyPivotY = 6000;

    /// <summary>So much of a card may lie under the next one before its defence is hidden.</summary>
    private const int HarmlessOverlap = 24;

    private readonly HolderRecycler holderRecycler = new();
    private readonly List<CardView> hands = [];
    private readonly float _room;
    private bool show = true;
    private bool showNavi = true;
    private int layoutType;
    private OnItemClick? onClick;
    private OnItemTouch? onTouch;
    private OnItemDrag? onDrag;

    /// <summary>The width of the object is the room for the cards: when they need more, they overlap.</summary>
    public HandView(SceneObject obj) : base(obj) => _room = GetWidth();

    public delegate void OnItemDrag(View parent, View view, DragEvent ev);

    /// <summary>The cards in the order in which they came.</summary>
    public IReadOnlyList<CardView> Cards => hands;

    /// <summary>The card itself, not its holder.</summary>
    [Vocabulary]
    public new CardView GetChildAt(int index) => hands[index];

    public override void SetOnItemClickListener(OnItemClick? listener)
    {
        onClick = listener;
        hands.ForEach(card => card.SetOnClickListener(ReportClick));
    }

    public override void SetOnItemTouchListener(OnItemTouch? listener)
    {
        onTouch = listener;
        hands.ForEach(card => card.SetOnTouchListener(ReportTouch));
    }

    public void SetOnItemDragListener(OnItemDrag? listener) => onDrag = listener;

    /// <summary>Takes effect at the next layout.</summary>
    public void SetLayoutType(int layoutType) => this.layoutType = layoutType;

    /// <summary>Turns all cards face up or down. Only open cards can be dragged.</summary>
    public void SetShow(bool show)
    {
        this.show = show;
        hands.ForEach(ApplyShow);
    }

    public bool IsShow() => show;

    public void ShowNavigation(bool show)
    {
        showNavi = show;
        hands.ForEach(card => card.ShowNavigation(show));
    }

    /// <summary>Takes a card view that has no parent.</summary>
    public override void AddView(View view)
    {
        var card = (CardView)view;
        if (card.GetTransform().Parent is not null)
        {
            GameLog.Info("already parent");
            return;
        }

        var holder = holderRecycler.Get();
        holder.SetWidth(card.GetWidth());
        holder.SetHeight(card.GetHeight());
        holder.AddView(card);
        card.SetPosition3D(Vector3.Zero);
        card.SetRotation(Vector3.Zero);
        card.SetScale(1);
        hands.Add(card);
        Glide.Through(this, Easing.OutCubic, () => base.AddView(holder));

        card.SetOnClickListener(ReportClick);
        card.SetOnTouchListener(ReportTouch);

        // A press that was held to read the card is no tap.
        card.SetOnLongClickListener(static _ => { });
        card.SetLongClickDuration(LONG_CLICK_DURATION);
        ApplyShow(card);
        card.ShowNavigation(showNavi);
    }

    /// <summary>Leaves the card without a parent; one that is not in the hand is ignored.</summary>
    public override void RemoveView(View view)
    {
        var index = IndexOf(view);
        if (index < 0)
        {
            return;
        }

        var holder = base.GetChildAt(index);
        hands.RemoveAt(index);
        Glide.Through(this, Easing.OutCubic, () => base.RemoveView(holder));
        holder.RemoveView(view);
        ((CardView)view).SetCovered(false);
        holderRecycler.Recycle(holder);
        view.SetOnDragListener(null);
    }

    protected override void Layout()
    {
        var excess = hands.Sum(static card => card.GetWidth()) - _room;
        var overlap = excess > 0 && hands.Count > 1 ? (int)MathF.Ceiling(excess / (hands.Count - 1)) : 0;
        hands.ForEach(card => card.SetCovered(overlap > HarmlessOverlap && card != hands[^1]));
        SetHorizontalMargin(-overlap);
        base.Layout();
        if (layoutType == LAYOUT_CENTER)
        {
            return;
        }

        var pivotY = layoutType == LAYOUT_SELF ? SelfPivotY : EnemyPivotY;
        for (var i = 0; i < GetChildCount(); i++)
        {
            TurnAbout(pivotY, base.GetChildAt(i));
        }
    }

    /// <summary>Brings a holder from its place in the row onto the circle about the pivot.</summary>
    private static void TurnAbout(float pivotY, View holder)
    {
        var radius = holder.GetPosY() - pivotY;
        var turn = -MathF.Atan(holder.GetPosX() / radius);
        holder.SetRotation(0, 0, float.RadiansToDegrees(turn));
        holder.SetPosition(-radius * MathF.Sin(turn), pivotY + (radius * MathF.Cos(turn)));
    }

    private int IndexOf(View view) => view is CardView card ? hands.IndexOf(card) : -1;

    private void ApplyShow(CardView card)
    {
        card.SetOnDragListener(show ? ReportDrag : null);
        card.SetShow(show);
    }

    private void ReportClick(View view)
    {
        if (IndexOf(view) is >= 0 and var index)
        {
            onClick?.Invoke(this, view, index);
        }
    }

    private void ReportTouch(View view, TouchEvent ev)
    {
        if (IndexOf(view) is >= 0 and var index)
        {
            onTouch?.Invoke(this, view, index, ev);
        }
    }

    private void ReportDrag(View view, DragEvent ev) => onDrag?.Invoke(this, view, ev);

    private sealed class HolderRecycler : ObjectRecycler<View>
    {
        protected override View Instantiate() => new(new SceneObject("ViewHolder", rect: true));
    }
}
