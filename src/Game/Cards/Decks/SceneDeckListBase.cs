using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Base of the screens that list the player's decks. Each of them remembers its own order.</summary>
public abstract class SceneDeckListBase : DeckSceneBase
{
    private const int SORT_EDIT = 1;
    private const int SORT_USE = 2;
    private const string SortTag = "sortDefault";

    private ToggleButtonGroup _sortTabs = null!;
    private int filterIndex;

    protected DeckListView listView { get; private set; } = null!;

    /// <summary>Whether the list ends with the row that makes a deck, as long as there is room for one.</summary>
    protected bool modeMake { get; set; }

    protected override void onCreate()
    {
        base.onCreate();
        listView = Need<DeckListView>("Scroll View");
        listView.SetOnItemClickListener((_, _, position) => UnlessBusy(() => OnDeckClick(listView.GetItem(position))));
        listView.SetOnImageClickListener(id => UnlessBusy(() => OnImageClick(id)));
        _sortTabs = Need<ToggleButtonGroup>("SortTabs");
        _sortTabs.SetOnCheckedChangeListener((_, tab) => SortBy(tab == 0 ? SORT_USE : SORT_EDIT));
    }

    protected override void onResume()
    {
        base.onResume();
        filterIndex = int.TryParse(UserApplicationData.GetOptions(GetSceneName(), SortTag), out var stored) ? stored : SORT_USE;
        _sortTabs.Check(filterIndex == SORT_USE ? 0 : 1);
        Refresh();
    }

    /// <summary>A row was tapped; the one that makes a deck has no deck.</summary>
    protected abstract void OnDeckClick(DeckDispData row);

    protected virtual void OnImageClick(int id)
    {
    }

    protected virtual void OnListBuilt()
    {
    }

    /// <summary>Builds the list anew, in the order that it has.</summary>
    protected void Refresh()
    {
        if (!IsFinishing())
        {
            DeckData.Load(WhileHere(Rebuild));
        }
    }

    private void SortBy(int code)
    {
        filterIndex = code;
        UserApplicationData.SetOptions(GetSceneName(), SortTag, $"{code}");
        UserApplicationData.Save();
        Refresh();
    }

    private void Rebuild()
    {
        var rows = DeckData.GetDeckList().ConvertAll(static deck => new DeckDispData(deck));
        if (filterIndex is SORT_EDIT or SORT_USE)
        {
            rows.Sort(filterIndex == SORT_EDIT ? DeckDispData.SortDateEditDesc : DeckDispData.SortDateUseDesc);
        }

        if (modeMake && DeckData.CanCreateDeck())
        {
            rows.Add(new(null));
        }

        listView.SetList(rows);
        listView.SetScrollPosition(0, false);
        Write("Text_DeckSheetsValue", $"{DeckData.Count()}");
        Write("Text_DeckSheetsMaxValue", $"{UserData.GetMaxDeckCount()}");
        OnListBuilt();
    }
}
