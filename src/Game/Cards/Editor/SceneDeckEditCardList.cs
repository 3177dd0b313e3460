using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Lists the cards that can take one slot of the deck under edit, and returns the chosen one as "cardID".</summary>
public sealed class SceneDeckEditCardList : DeckEditSceneBase
{
    private const int NumberSortPosition = 6;
    private const int RaritySortPosition = 1;

    private UserCardData beforeCard = null!;
    private CardBannerPanel _banner = null!;
    private CardPage _page = null!;

    protected override bool DropsCardBadge => false;

    private IEnumerable<UserCardData> Candidates => UserCardData.All.Where(card =>
        (card.GetNumber(), card.GetSuit()) == (beforeCard.GetNumber(), beforeCard.GetSuit()) && card.GetId() != beforeCard.GetId());

    /// <summary>For a slot of the editor's working copy, which is named by the card or placeholder that it holds.</summary>
    public static Intent MakeIntent(DeckData.Deck deck, UserCardData beforeCard) => new Intent().Set("deck", deck).Set("beforeCard", beforeCard);

    protected override void onCreate()
    {
        base.onCreate();
        // Screens that keep no working copy name one of the stored decks.
        deckData = GetIntent().Get<DeckData.Deck?>("deck", null) ?? DeckData.GetDeck(GetIntent().Get("deckId", 1))
            ?? throw new InvalidOperationException("The picker needs a deck.");
        beforeCard = GetIntent().Get("beforeCard", (UserCardData)deckData.card[0]);
        Write("TxtHomeTitle", deckData.name);
        _banner = Need<CardBannerPanel>("UI_DE_10002000_CardBannerPanel");

        _page = new(Need<View>("Candidates"), () => Candidates);
        _page.Query.Category = CardQuery.CategoryOf(beforeCard);
        (_page.Query.Summons.SortCode, _page.Query.Spells.SortCode) = (CardChoices.SORT_GETTIME, CardChoices.SORT_MAGIC_NUMBER);
        Wire(_page.Grid, card => AskToReplace(card, () =>
        {
            SetResult(RESULT_OK, new Intent().Set("cardID", card.GetId()));
            Finish();
        }));
        SetUpBar();
    }

    protected override void onResume()
    {
        base.onResume();
        _banner.SetData(beforeCard);
        _page.Rebuild();
        if (!Candidates.Any())
        {
            DialogController.ShowDialog<NoneCardBoard>().SetOnCloseListener(Finish);
        }
    }

    private void SetUpBar()
    {
        var bar = Need<CardQueryBar>("QueryBar");
        bar.OfferOnly([]);
        bar.OfferFilter(!beforeCard.IsSummon());
        // The board for spells is too short to have a button at the masked position.
        bar.MaskedSort = beforeCard.IsSummon() ? RaritySortPosition : NumberSortPosition;
        bar.Show(_page.Query);
        bar.Changed += _page.RebuildFromTop;
        bar.InfoToggled += _page.ToggleInfo;
    }
}
