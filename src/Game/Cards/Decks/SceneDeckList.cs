using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The list from which decks are made, opened in the editor and given their settings.</summary>
public sealed partial class SceneDeckList : SceneDeckListBase
{
    public const int REQUEST_UNCOMPLETEDECK = 202;

    /// <summary>The mode in which a tap chooses the place for the deck of a replay's player, who comes as "user".</summary>
    public const int REPLAY_DECKCOPY = 400;

    /// <summary>The mode in which the player has come to fill one deck.</summary>
    public const int UNCOMPLETE_DECK = 500;

    private const int REQUEST_DECKCOPY = 200;
    private const int REQUEST_THUMBNAIL = 201;

    /// <summary>The deck that the open board, or the screen opened from it, is about.</summary>
    private int deckId;
    private int tabID;
    private int mode;
    private bool modeReturn;
    private bool _hasGreeted;

    /// <summary>Opens straight onto one deck, and ends when the player has been to its editor.</summary>
    public static Intent MakeMendIntent(int deckId) =>
        new Intent().Set("Category", SceneDeckEdit.TAB_DECK).Set("DeckID", deckId).Set("return", true).Set("mode", UNCOMPLETE_DECK);

    protected override void onCreate()
    {
        var intent = GetIntent();
        tabID = intent.Get("Category", SceneDeckEdit.TAB_DECK);
        deckId = intent.Get("DeckID", -1);
        mode = intent.Get("mode", 0);
        modeReturn = intent.Get("return", false);
        modeMake = true;
        base.onCreate();
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle(mode == REPLAY_DECKCOPY ? "コピー先選択" : "デッキ編成");
        SetCurrentTabButton(HomeUI.TAB_DECK);
        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.SCENE_DECK));
    }

    protected override void OnListBuilt()
    {
        // The deck named by the opener is offered once.
        if (!_hasGreeted && DeckData.GetDeck(deckId) is { } deck)
        {
            ShowCardCategory(deck);
        }

        _hasGreeted = true;
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (resultCode != RESULT_OK)
        {
            return;
        }

        // Whoever has come to mend one deck is done after its editor, and not yet after one of its settings.
        if (modeReturn && requestCode == 0)
        {
            DeckData.ClearCache();
            Finish();
        }

        switch (requestCode)
        {
            case REQUEST_DECKCOPY:
                CreateDeckFromCopy(DeckSelectIntents.TakeDeck(data));
                break;
            case REQUEST_THUMBNAIL:
                DeckData.SetDeckThumbnail(deckId, CardListIntents.PickedCard(data)!.GetId(), WhileHere(ShowChangedDeck));
                break;
            case REQUEST_UNCOMPLETEDECK when !modeReturn:
                Finish();
                break;
        }
    }

    protected override void OnDeckClick(DeckDispData row)
    {
        if (mode == REPLAY_DECKCOPY && GetIntent().Get<ReplayUserData?>("user", null) is { } user)
        {
            AskToCopy(user, row.deck);
        }
        else if (row.deck is { } deck)
        {
            ShowCardCategory(deck);
        }
        else
        {
            ShowMethods();
        }
    }

    protected override void OnImageClick(int id) => ShowDeckDitail(DeckData.GetDeck(id)!);

    private void ShowCardCategory(DeckData.Deck deck)
    {
        deckId = deck.id;
        var board = DialogController.CreateDialog<CardTypeBoard>();
        board.SetOnHandClickListener(() => ShowDeckEdit(CardCategory.All));
        board.SetOnPicClickListener(() => ShowDeckEdit(CardCategory.High));
        board.SetOnCharClickListener(() => ShowDeckEdit(CardCategory.Low));
        board.SetOnMagicClickListener(() => ShowDeckEdit(CardCategory.Magic));
        board.SetOnSummonClickListener(() => ShowDeckEdit(CardCategory.Summon));
        board.SetOnDeckClickListener(() => ShowDeckDitail(deck));
        if (modeReturn)
        {
            board.SetOnCancelClickListener(Finish);
            board.SetOnCancelListener(Finish);
        }

        board.Show(deck);
    }

    private void ShowDeckEdit(CardCategory part) =>
        StartScene("scene/DeckEdit", new Intent().Set("deckId", deckId).Set("Category", tabID).Set("filterIdx", (int)part), 0);

    /// <summary>The deck's settings, to which the player comes back after each of them.</summary>
    private void ShowDeckDitail(DeckData.Deck deck)
    {
        deckId = deck.id;
        var reopen = WhileHere(() => ShowDeckDitail(deck));
        var board = DialogController.CreateDialog<DeckEditBoard>();
        board.SetOnNameChangeClickListener(() => AskForName(deck.name));
        board.SetOnDeleteClickListener(() => DeckDialogs.AskToDelete(deck, WhileHere(Refresh), reopen));
        board.SetOnCodeReleaseClickListener(reopen);
        board.SetOnSleeveChangeClickListener(WhileHere(ShowChangedDeck));
        board.SetOnThumbnailClickListener(() =>
            StartScene(CardListIntents.Scene, CardListIntents.MakeThumbnailIntent(deck.id), REQUEST_THUMBNAIL));
        board.SetOnCloseClickListener(() => ShowCardCategory(deck));
        board.SetCodeDelete(mode != UNCOMPLETE_DECK);
        board.Show(deck);

        void AskForName(string typed) => DialogController.CreateDialog<DeckNameEditBoard>().Show(typed, name =>
        {
            if (name is null || name == deck.name)
            {
                reopen();
                return;
            }

            DeckData.SetDeckName(deck.id, name, WhileHere(ShowChangedDeck), WhileHere(() => AskForName(name)));
        });
    }

    private void ShowChangedDeck()
    {
        Refresh();
        ShowDeckDitail(DeckData.GetDeck(deckId)!);
    }
}
