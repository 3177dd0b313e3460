using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>The panel of the opening, with two slots for the cards that a player lays before the first turn.</summary>
public sealed class PreTurnView : View
{
    public const int MAX_CARD_COUNT = 2;

    private readonly ImageView[] firstPlayIcon;
    private readonly TextView txtTimeLimit;
    private readonly View[] frames;
    private readonly CardView?[] cards = new CardView?[MAX_CARD_COUNT];
    private ViewGroup.OnItemClick? onClick;
    private bool enableJokerTime;
    private int _seconds = int.MinValue;

    public PreTurnView(SceneObject obj) : base(obj)
    {
        firstPlayIcon = [Need<ImageView>("Image_FirstPlay"), Need<ImageView>("Image_FirstDraw")];
        txtTimeLimit = Need<TextView>("Text_Time");
        frames = [Need<View>("mtp_Card_L"), Need<View>("mtp_Card_R")];
        Need<View>("mtp").AddView(new CardView(new Card(CardCodes.JOKER_TIME, 0)));
        SetFirstPlay(true);
        SetVisible(false);
    }

    private int FreeSlot => Array.IndexOf(cards, null);

    public void Open()
    {
        SetVisible(true);
        Play(enableJokerTime ? "On" : "On_JokerNone");
    }

    public void Close() => Play("Off", _ => SetVisible(false));

    public void SetFirstPlay(bool isFirstPlay)
    {
        firstPlayIcon[0].SetVisible(isFirstPlay);
        firstPlayIcon[1].SetVisible(!isFirstPlay);
    }

    public void SetEnableJokerTime(bool enabled) => enableJokerTime = enabled;

    /// <summary>Shows whole seconds, rounded up; nothing for -1.</summary>
    public void SetTimeLimit(int ms)
    {
        var seconds = ms == -1 ? -1 : (Math.Max(ms, 0) + 999) / 1000;
        if (seconds != _seconds)
        {
            _seconds = seconds;
            txtTimeLimit.SetVisible(seconds >= 0);
            txtTimeLimit.SetText($"{seconds}");
        }
    }

    /// <summary>Lays a card into the first free slot, if there is one.</summary>
    public void AddCard(CardView card)
    {
        var slot = FreeSlot;
        if (slot < 0)
        {
            return;
        }

        cards[slot] = card;
        frames[slot].AddView(card);
        card.SetPosition(0, 0);
        card.SetRotation(0, 0, 0);
        card.SetOnClickListener(ReportClick);
    }

    public void RemoveCard(CardView card)
    {
        if (Array.IndexOf(cards, card) is >= 0 and var slot)
        {
            cards[slot] = null;
            frames[slot].RemoveView(card);
            card.SetScale(1);
        }
    }

    /// <summary>Hears of taps on laid cards, with their slot and no parent.</summary>
    public void SetOnItemClickListener(ViewGroup.OnItemClick? listener) => onClick = listener;

    /// <summary>A new list of the laid cards, the left one first.</summary>
    public List<CardView> GetCards() => [.. cards.OfType<CardView>()];

    public int GetCardCount() => cards.Count(static card => card is not null);

    /// <summary>Where on the screen the first free slot is; zero when both are taken.</summary>
    public Vector3 GetEmptyPosition() => FreeSlot < 0 ? Vector3.Zero : new(frames[FreeSlot].GetScreenPosition(), 0);

    private void ReportClick(View view)
    {
        if (Array.IndexOf(cards, view) is >= 0 and var slot)
        {
            onClick?.Invoke(null!, view, slot);
        }
    }
}
