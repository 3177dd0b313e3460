using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>
/// Changes the cards of one deck, on two pages: its slots and the collection. The stored deck changes only when the player saves.
/// </summary>
public sealed class SceneDeckEdit : DeckEditSceneBase
{
    public const int TAB_DECK = 0;
    public const int TAB_RESERVE = 1;

    private CardPage[] _pages = [];
    private DeckDetailView _summary = null!;
    private int deckId;

    private IEnumerable<UserCardData> Slots => deckData?.card.Cast<UserCardData>() ?? [];

    /// <summary>Opens the editor on a new deck, in the place of the screen that has made it.</summary>
    public static void Replace(SceneBase maker, int deckId)
    {
        maker.AllowSceneStack(false);
        maker.StartScene("scene/DeckEdit", new Intent().Set("deckId", deckId), 0);
    }

    public override void Finish() => AskBeforeLeaving(() =>
    {
        SetResult(RESULT_OK, null);
        base.Finish();
    });

    protected override void onCreate()
    {
        base.onCreate();
        deckId = GetIntent().Get("deckId", 1);
        _pages = [MakeDeckPage(), MakeReservePage()];
        foreach (var (index, page) in _pages.Index())
        {
            page.Query.Category = (CardCategory)GetIntent().Get("filterIdx", (int)CardCategory.All);
            page.Query.LoadSorts(GetSceneName(), SortTag(index));
        }

        SetUpPager();
        _summary = new();
        _summary.SetVisible(false);
        AddView(_summary);
        OnButton("Btn_Save", () => WithDeck(Save));
        OnButton("Btn_DeckInfo", () => WithDeck(_summary.Show));
    }

    protected override void onResume()
    {
        base.onResume();
        DeckData.Load(WhileHere(TakeUpDeck));
    }

    protected override void onBackPressed()
    {
        if (_summary.IsVisible())
        {
            _summary.SetVisible(false);
        }
        else
        {
            Finish();
        }
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (resultCode == RESULT_OK && UserCardData.Get(data?.Get("cardID", 0) ?? 0) is { } card)
        {
            Put(card);
        }
    }

    protected override void OpenWorkshop(Intent intent) => AskBeforeLeaving(() => base.OpenWorkshop(intent));

    private static string SortTag(int page) => $"0sort{page}";

    private static bool IsEmpty(UserCardData slot) => slot.GetId() == 0;

    private bool Holds(UserCardData card) => Slots.Contains(card);

    private CardPage MakeDeckPage()
    {
        var page = new CardPage(Need<View>("DeckCardList"), () => Slots);
        (page.Query.Creatures.SortCode, page.Query.Spells.SortCode) = (CardChoices.SORT_NUMBER, CardChoices.SORT_MAGIC_NUMBER);
        page.Grid.IsMasked = static card => card.IsFixed() || IsEmpty(card) || !card.CanReplace();
        page.Grid.StateOf = static card => IsEmpty(card) && !card.IsFixed() ? "未セット" : null;
        Wire(page.Grid, Tap);
        return page;
    }

    private CardPage MakeReservePage()
    {
        var page = new CardPage(Need<View>("ReserveCardList"), static () => UserCardData.All);
        (page.Query.Summons.SortCode, page.Query.Spells.SortCode) = (CardChoices.SORT_GETTIME, CardChoices.SORT_MAGIC_GETTIME);
        page.Grid.IsMasked = card => card.IsFixed() || Holds(card);
        page.Grid.StateOf = static card => card.IsFixed() ? null : "セット中";
        Wire(page.Grid, Tap);
        return page;
    }

    /// <summary>One bar serves both pages: it shows and changes the query of the one in view.</summary>
    private void SetUpPager()
    {
        var (pager, bar) = (Need<TabbedPager>("HomeLayout"), Need<CardQueryBar>("QueryBar"));
        bar.Changed += () =>
        {
            foreach (var (index, page) in _pages.Index())
            {
                page.Query.StoreSorts(GetSceneName(), SortTag(index));
                page.RebuildFromTop();
            }
        };
        bar.InfoToggled += () => Array.ForEach(_pages, static page => page.ToggleInfo());
        pager.TabChosen += ShowQuery;
        pager.SetOnPageSelectedListener(ShowQuery);
        pager.ShowPage(GetIntent().Get("Category", TAB_DECK));

        void ShowQuery(int page) => bar.Show(_pages[page].Query);
    }

    /// <summary>
    /// Makes the working copy, with the changes that the end of the game has left unsaved, or brings it up to date: while the
    /// editor waited, cards may have been disenchanted, the collection loaded anew or the deck deleted.
    /// </summary>
    private void TakeUpDeck()
    {
        if (DeckData.GetDeck(deckId) is not { } stored)
        {
            Finish();
            return;
        }

        var edited = deckData?.card.Select(static card => card.GetId()) ?? DeckData.GetDraft(deckId);
        var isNew = deckData is null;
        deckData = new(stored);
        foreach (var card in edited)
        {
            deckData.SetCard(card);
        }

        Refresh();
        if (isNew && HasUnsavedChanges)
        {
            DeckDialogs.Tell(Title, "保存していない変更が残っていました。\n続きから編集できます。");
        }
    }

    private void Refresh()
    {
        Array.ForEach(_pages, static page => page.Rebuild());
        ShowState();
    }

    private void ShowState()
    {
        var summary = new DeckDispData(deckData);
        Write("TxtHomeTitle", deckData!.name);
        Write("Text_DeckChance", $"{summary.chance}");
        var filled = Need<TextView>("Text_Filled");
        filled.SetText($"{deckData.card.Count - summary.None}");
        filled.SetTextColor(Palette.Of(filled, summary.None != 0));
        Need<View>("Unsaved").SetActive(HasUnsavedChanges);
        DeckData.KeepDraft(deckData);
    }

    /// <summary>A card of the deck leads to the others for its slot; any other card is offered for its own.</summary>
    private void Tap(UserCardData card)
    {
        if (card.IsFixed())
        {
            return;
        }

        if (Holds(card))
        {
            StartScene("scene/DeckEditCardList", SceneDeckEditCardList.MakeIntent(deckData!, card), 0);
            return;
        }

        AskToReplace(card, () =>
        {
            Put(card);
            Refresh();
        });
    }

    private void Put(UserCardData card)
    {
        deckData?.SetCard(card.GetId());
        foreach (var page in _pages)
        {
            page.Grid.Newcomer = card;
            page.Grid.SetScrollPosition(0, false);
        }
    }

    private void WithDeck(Action<DeckData.Deck> action)
    {
        if (deckData is not null)
        {
            action(deckData);
        }
    }

    private void Save(DeckData.Deck deck) => DeckData.SetDeck(deck, WhileHere(TellSaved), TakeRefusal);

    private void TellSaved()
    {
        ShowState();
        DeckDialogs.Tell(Title, "保存しました。");
    }

    /// <summary>The server knows the collection better. Edits that it allows stay on the screen, to be saved again.</summary>
    private bool TakeRefusal(JSONObject error)
    {
        if (error["code"].AsInt != ErrorCode.REQUEST_INVALID)
        {
            return false;
        }

        DeckDialogs.Tell(Title, "保存できませんでした。\n札を確かめて、もう一度保存してください。").SetOnCloseListener(() =>
        {
            UserCardData.ClearCache();
            DeckData.ClearCache();
            DeckData.Load(WhileHere(TakeUpDeck));
        });
        return true;
    }
}
