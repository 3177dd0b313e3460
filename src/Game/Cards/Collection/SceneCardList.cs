/*
 * Shows the player's cards in a grid and leaves to a CardListMode whatever depends on why the list
 * was opened. onCreate picks the mode and sets up grid, query and frame; onResume then loads the
 * data through Refresh, which ends in Rebuild. Rebuild is the one path from data to grid: the
 * mode's candidates are filtered, narrowed and sorted by the query, and handed to the view. Taps
 * go to the bulk choice while one is running, otherwise to the mode. IsBusy guards taps, long
 * presses, tabs and the back button.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The player's collection. What it lists, and what a tap on a card does, is up to its <see cref="CardListMode"/>.</summary>
public sealed class SceneCardList : DeckSceneBase
{
    public const int REQUEST_EVOLVE = 100;

    private const int RebuildAfterEvolution = 2000;

    private readonly CardQuery _query = new();
    private CardListMode _mode = null!;
    private SynthesisCardListView cardListView = null!;
    private View layoutHome = null!;
    private TextView txtCardNone = null!;
    private TextView _count = null!;
    private TextView _gold = null!;
    private bool showEffect;

    internal CardGrowth Growth { get; private set; } = null!;

    /// <summary>The choice of several cards at once; null in the modes that offer none.</summary>
    internal BulkSelection? Bulk { get; private set; }

    /// <summary>A dialog is open or a card is growing: nothing else may begin.</summary>
    internal bool IsBusy => showEffect || DialogController.IsShow();

    /// <summary>Takes no touches while a request and its effect run.</summary>
    internal void SetWorking(bool isWorking)
    {
        // The flag is needed besides the disabled layout: through IsBusy it also holds back the
        // back button, the tabs and the bulk footers' buttons.
        showEffect = isWorking;
        layoutHome.SetEnabled(!isWorking);
    }

    /// <summary>Loads what is not known any more, and builds the list anew.</summary>
    internal void Refresh(Action? then = null) => UserItemData.Load(() => DeckData.Load(() =>
    {
        // The two loads may end after the player has left; then neither the rebuild nor the
        // continuation runs.
        if (scene.IsLoaded && !IsFinishing())
        {
            RefreshPlayerStatus();
            Rebuild();
            then?.Invoke();
        }
    }));

    /// <summary>Builds the list from what is known, and returns it.</summary>
    internal List<UserCardData> Rebuild()
    {
        // Kept apart from the narrowed list to tell two kinds of empty: with 0 cards here the
        // mode's own text shows, but with 40 here and 0 after narrowing the player is told to
        // change the filter.
        List<UserCardData> all = [.. _mode.Candidates().Where(card => !card.IsFixed() && _mode.Lists(card))];
        List<UserCardData> cards = [.. _mode.Sort(_query.Narrow(all), _query)];
        if (_mode.CountsListedAsSeen)
        {
            cards.ForEach(static card => card.Touch());
        }

        // Asks the mode and not the query, so a chosen card that the filter now hides stays
        // chosen, while one that the mode no longer lists is let go.
        Bulk?.DropUnless(_mode.Lists);
        cardListView.SetList(cards);
        txtCardNone.SetActive(cards.Count == 0);
        txtCardNone.SetText(all.Count == 0 ? _mode.EmptyText : "あてはまる札がありません。\n絞り込みの条件を変えてみましょう。");
        _count.SetText(cards.Count.ToString());
        _gold.SetText(Util.NumberString(UserData.GetGold()));
        // BulkSelection preselects from this result, so cards hidden by the filter are not chosen
        // with the rest.
        return cards;
    }

    internal void Redraw() => cardListView.NortifyDataSetChanged();

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(false);
        // Stands unless a mode's Tap sets RESULT_OK, so leaving without a pick reports a cancel.
        SetResult(RESULT_CANCEL, null);
        _mode = CardListMode.Of(this);
        Growth = new(this);
        layoutHome = Need<View>("HomeLayout");
        txtCardNone = Need<TextView>("Text_CardNone");
        // The mode must exist by now, as all three steps read it. The grid comes before the
        // footer, because BulkSelection is built on cardListView.
        SetUpGrid();
        SetUpQuery();
        SetSubHeaderFooter();
    }

    protected override void onResume()
    {
        defaultDeckBGM = _mode.PlaysDeckMusic;
        base.onResume();
        ShowHeader(false);
        SetCurrentTabButton(_mode.Tab);
        if (_mode.Voice is { } voice)
        {
            Sound.PlaySysVoice(SystemVoiceData.Get(voice));
        }

        // The grid stays invisible until the load is done, then fades in over 0.23 seconds. Greet
        // waits for the same moment, so a dialog that it opens finds the cards loaded.
        cardListView.SetAlpha(0);
        Refresh(() =>
        {
            Tweens.Value(cardListView, 0, 1, 0.23f, cardListView.SetAlpha);
            _mode.Greet();
        });
    }

    protected override void onPause()
    {
        base.onPause();
        FlushCardMarks();
    }

    // Never reached: the list ends when another screen opens, and the show of an evolution opens it afresh.
    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (requestCode == REQUEST_EVOLVE)
        {
            Redraw();
            Runnable.Delay(() => Refresh(), RebuildAfterEvolution, cardListView);
        }
    }

    protected override void onBackPressed()
    {
        if (!IsBusy)
        {
            Finish();
        }
    }

    protected override void onTabChanged(int position)
    {
        if (IsBusy)
        {
            // Puts the highlight back on this screen's tab, since the change is refused.
            SetCurrentTabButton(_mode.Tab);
            return;
        }

        base.onTabChanged(position);
    }

    /// <summary>
    /// A mode whose SortsKeptAs is 3 uses the key "3sort"; modes with the same value share their
    /// stored orders.
    /// </summary>
    private string SortTag => $"{_mode.SortsKeptAs}sort";

    private void SetUpGrid()
    {
        cardListView = Need<SynthesisCardListView>("Scroll View");
        cardListView.IsMasked = _mode.IsMasked;
        cardListView.LongPressed += ShowDetailBoard;
        cardListView.SetOnItemClickListener(onItemClick);
        cardListView.SetOnCheckClickListener(onItemClick);
        cardListView.ShowItemHeaders(_mode.IsWorkshop);
    }

    private void SetUpQuery()
    {
        // Stored orders are loaded first, so that Prepare can override them; the other way round
        // EvolveMode's order would be at risk of being replaced.
        _query.LoadSorts(GetSceneName(), SortTag);
        _query.Category = GetIntent().Get<CardFilter?>(CardListIntents.FilterKey, null)?.Category ?? CardCategory.All;
        _mode.Prepare(_query);

        // A fixed list offers neither tabs nor the info switch, whatever the mode's Categories
        // say.
        var isFixed = GetIntent().Get(CardListIntents.ProcKey, CardListIntents.PROC_DEFAULT) == CardListIntents.PROC_BACKGROUND;
        var bar = Need<CardQueryBar>("QueryBar");
        bar.OfferOnly(isFixed ? [] : _mode.Categories);
        bar.OfferInfo(!isFixed);
        bar.Show(_query);
        bar.InfoToggled += () => cardListView.ShowItemHeaders(!cardListView.showItemHeader);
        bar.Changed += () =>
        {
            _query.StoreSorts(GetSceneName(), SortTag);
            cardListView.SetScrollPosition(0, false);
            Rebuild();
        };
    }

    private void SetSubHeaderFooter()
    {
        var (header, footer) = (Need<View>("SubHeader"), Need<View>("SubFooter"));
        header.Write("TxtHomeTitle", _mode.Title);
        header.Write("Unit", _mode.Unit);
        header.Need<View>("Gold").SetActive(_mode.IsWorkshop);
        header.Need<View>("Count").SetActive(!_mode.IsWorkshop);
        (_count, _gold) = (header.Need<TextView>("Text_Count"), header.Need<TextView>("Text_Gold"));
        UseOwnFrame(header, footer, onBackPressed);
        // The positional pattern does not match null, so Bulk stays null in modes without bulk
        // actions.
        if (_mode.Bulk is var (layout, actions))
        {
            Bulk = new(this, cardListView, footer, layout, actions);
        }
    }

    private void onItemClick(ViewGroup parent, View view, int position)
    {
        if (IsBusy)
        {
            return;
        }

        var card = cardListView.GetCard(position);
        if (Bulk?.Current is not null)
        {
            Bulk.Toggle(card);
            return;
        }

        // Comes before Tap, which may finish the screen. A tap that only toggles a bulk choice
        // returns earlier and does not touch the card.
        card.Touch();
        _mode.Tap(card);
    }

    /// <summary>
    /// Only IsBusy is asked, so details can be opened in the middle of a bulk choice too.
    /// </summary>
    private void ShowDetailBoard(UserCardData card)
    {
        if (IsBusy)
        {
            return;
        }

        CardDetailBoard.ShowDetail(
            card,
            showLock: true,
            () => Growth.ShowSynthesisDialog(card),
            () => Growth.ShowEvolveDialog(card),
            () => Growth.ShowDisenchantDialog(card),
            card.isLock,
            _mode.OffersGrowth,
            () => Refresh());
    }
}
