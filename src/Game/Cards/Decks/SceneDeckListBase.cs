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

    private int filterIndex;

    protected DeckListView listView { get; private set; } = null!;

    /// <summary>Whether the list ends with the row that makes a deck, as long as there is room for one.</summary>
    protected bool modeMake { get; set; }

    /// <summary>A dialog is open, a request is on its way or the screen is leaving: nothing else may begin.</summary>
    protected bool IsBusy => DialogController.IsShow() || Loading.IsShow() || IsFinishing();

    protected override void onCreate()
    {
        base.onCreate();
        listView = Need<DeckListView>("Scroll View");
        listView.SetOnItemClickListener((_, _, position) => UnlessBusy(() => OnDeckClick(listView.GetItem(position))));
        listView.SetOnImageClickListener(id => UnlessBusy(() => OnImageClick(id)));
        Need<View>("SetDateEdit").Need<ButtonView>("Off").SetOnClickListener(_ => SortBy(SORT_EDIT));
        Need<View>("SetDateUse").Need<ButtonView>("Off").SetOnClickListener(_ => SortBy(SORT_USE));
    }

    protected override void onResume()
    {
        base.onResume();
        filterIndex = int.TryParse(UserApplicationData.GetOptions(GetSceneName(), SortTag), out var stored) ? stored : SORT_USE;
        Refresh();
    }

    /// <summary>A row was tapped; the one that makes a deck has no deck.</summary>
    protected abstract void OnDeckClick(DeckDispData row);

    protected virtual void OnImageClick(int id)
    {
    }

    /// <summary>Builds the list anew, in the order that it has.</summary>
    protected void Refresh()
    {
        ShowSortTab("SetDateEdit", filterIndex != SORT_USE);
        ShowSortTab("SetDateUse", filterIndex == SORT_USE);
        DeckData.Load(WhileHere(Rebuild));
    }

    private void UnlessBusy(Action action)
    {
        if (!IsBusy)
        {
            action();
        }
    }

    private void SortBy(int code)
    {
        filterIndex = code;
        UserApplicationData.SetOptions(GetSceneName(), SortTag, $"{code}");
        UserApplicationData.Save();
        Refresh();
    }

    private void ShowSortTab(string name, bool isChosen)
    {
        Need<View>(name).Need<View>("On").SetActive(isChosen);
        Need<View>(name).Need<View>("Off").SetActive(!isChosen);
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
        Need<TextView>("Text_DeckSheetsValue").SetText($"{DeckData.Count()}");
        Need<TextView>("Text_DeckSheetsMaxValue").SetText($"{UserData.GetMaxDeckCount()}");
    }
}
