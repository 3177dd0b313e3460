/*
 * Connects each button of the deck menu to a screen or a dialog, through OnButton, so a tap does
 * nothing while a dialog or request is pending. Two buttons open the deck chooser under a request
 * code of their own; its answer comes back to onSceneResult, which issues a code for the picked
 * deck or asks to delete it. Every onResume loads the cards again and then redraws the NEW badges
 * and the fan of creatures, since both may have changed on the screens opened from here.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Cards;

/// <summary>The menu behind the deck tab: everything that is done with decks and cards begins here.</summary>
public sealed class SceneDeck : DeckSceneBase
{
    private const int REQUEST_DECKCODE = 1000;
    private const int REQUEST_DECKDELETE = 1001;

    private const string EditDeck = "UI_DE_30003000_DeckEdit";
    private const string EditFromOwned = "UI_DE_30003200_DeckEdit_Own";
    private const string ListCards = "UI_DE_30007000_CardList";

    /// <summary>
    /// Filled from the rarest creature on, so the order of the places matters: the rarest goes to
    /// Card3, the next to Card2, the third to Card1.
    /// </summary>
    private CardView[] _fan = [];

    protected override void onCreate()
    {
        base.onCreate();
        _fan = Array.ConvertAll(["Card3", "Card2", "Card1"], place => CardView.FlatIn(Need<View>(place)));
        OnButton(EditDeck, () => OpenDeckList(SceneDeckEdit.TAB_DECK));
        OnButton(EditFromOwned, () => OpenDeckList(SceneDeckEdit.TAB_RESERVE));
        OnButton("UI_DE_30004000_Synthesis", () => OpenCardList(TYPE_SYNTHESIS));
        OnButton("UI_DE_30005000_Awake", () => OpenCardList(TYPE_EVOLVE));
        OnButton("UI_DE_30006000_Liquify", () => OpenCardList(TYPE_DISENCHANT));
        OnButton(ListCards, () => OpenCardList(TYPE_NORMAL));
        OnButton("UI_DE_30008000_AwakeItemList", () => StartScene("scene/SynthesisItemList", null, 0));
        // BuildBest looks for a free deck number, so the decks must be loaded first. Race 0
        // favours none.
        OnButton("UI_DE_30009000_SaikoEdit", () => DeckData.Load(WhileHere(static () => DeckDialogs.BuildBest(0, 0))));
        OnButton("UI_DE_30011000_DeckCode", () => StartScene(DeckSelectIntents.Scene, null, REQUEST_DECKCODE));
        OnButton("UI_DE_30012000_DeckDelete", () => StartScene(DeckSelectIntents.Scene, DeckSelectIntents.MakeDeleteIntent(), REQUEST_DECKDELETE));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("デッキ編成・覚醒");
        SetCurrentTabButton(HomeUI.TAB_DECK);
        Tutorial.Trigger(TutorialData.ID_DECK_EDIT, null);
        LetBackButtonLeadHome();
        UserCardData.Load(WhileHere(() =>
        {
            CheckNewBadge();
            ShowFan();
        }));
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        // Screens started with request code 0 need no answer and end here, as does a chooser left
        // without a pick.
        if (resultCode != RESULT_OK || requestCode is not (REQUEST_DECKCODE or REQUEST_DECKDELETE))
        {
            return;
        }

        var deck = DeckData.GetDeck(DeckSelectIntents.TakeDeck(data))!;
        if (requestCode == REQUEST_DECKCODE)
        {
            DeckCodeBoard.Issue(deck);
        }
        else
        {
            DeckDialogs.AskToDelete(deck, static () => { }, static () => { });
        }
    }

    private void OpenDeckList(int page) => StartScene("scene/DeckList", new Intent().Set("Category", page), 0);

    private void OpenCardList(int type) => StartScene(CardListIntents.Scene, Make(type), 0);

    /// <summary>The player's rarest creatures adorn the way to the decks.</summary>
    private void ShowFan()
    {
        var rarest = UserCardData.All.Where(static card => card.IsMonster()).Order(Comparer<UserCardData>.Create(UserCardData.SortRarityDesc));
        // Zip stops at the shorter side: with two creatures, Card1 is left as it was.
        foreach (var (face, card) in _fan.Zip(rarest))
        {
            face.SetCard(card);
        }
    }

    /// <summary>
    /// Reads the loaded cards, so it belongs inside the callback of UserCardData.Load.
    /// </summary>
    private void CheckNewBadge()
    {
        foreach (var entry in (string[])[EditDeck, EditFromOwned, ListCards])
        {
            Need<View>(entry).Need<View>("Badge").SetActive(UserCardData.IsNew());
        }

        DropBadgeWhenAllSeen();
    }
}
