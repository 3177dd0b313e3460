using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The grid of the card list and the deck editor: it greys tiles out, lets grown cards sparkle and tells of long presses.</summary>
internal sealed class SynthesisCardListView : SynthesisItemListView
{
    private const int LongPressMilliseconds = 600;

    private readonly View _scrollbar;
    private UserCardData? touchCard;
    private long cardTouchTime;

    public SynthesisCardListView(SceneObject obj) : base(obj)
    {
        _scrollbar = Need<View>("Scrollbar");
        SetOnItemTouchListener(onCardTouch);
    }

    public event Action<UserCardData>? LongPressed;

    public Predicate<UserCardData> IsMasked { get; set; } = static _ => false;

    /// <summary>What is written on a masked tile.</summary>
    public Func<UserCardData, string?> StateOf { get; set; } = static _ => null;

    /// <summary>A card that sparkles when it is drawn next.</summary>
    public UserCardData? Newcomer { get; set; }

    /// <summary>Ends the grid that far above the lower edge of the screen.</summary>
    public void SetBottom(float bottom)
    {
        var lift = bottom - (GetPosY() - (rect.SizeDelta.Y * GetPivot().Y));
        SetHeight(rect.SizeDelta.Y - lift);
        SetPosY(GetPosY() + (lift * (1 - GetPivot().Y)));
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        _scrollbar.SetActive(ItemCount() > 0 && GetMaxScrollOffset() > 0);
        if (touchCard is { } card && UnixTime.MSec() - cardTouchTime > LongPressMilliseconds)
        {
            touchCard = null;
            LongPressed?.Invoke(card);
        }
    }

    protected override void Decorate(SynthesisItem tile, UserCardData card)
    {
        tile.SetDisableMask(IsMasked(card));
        tile.SetState(StateOf(card));
        if (card.isSynthesis || card == Newcomer)
        {
            (card.isSynthesis, Newcomer) = (false, null);
            tile.ShowSynthesisEffect();
        }
    }

    private void onCardTouch(ViewGroup parent, View view, int position, TouchEvent ev) =>
        (touchCard, cardTouchTime) = (ev.action == TouchEvent.ACTION_DOWN ? GetCard(position) : null, UnixTime.MSec());
}
