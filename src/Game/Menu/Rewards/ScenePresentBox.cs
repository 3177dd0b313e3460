/*
 * Lists the waiting presents and, on a second page, those received, and takes presents singly or
 * up to 100 at once. Both ways of taking end in Receive, which asks the server and then calls
 * Refresh to redraw both pages from the data held in UserPresentBoxData and a load of the history.
 * Resuming and a new day load the presents first.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>The presents that wait for the player, and on a second page those received.</summary>
public sealed class ScenePresentBox : HomeSceneBase
{
    /// <summary>The most presents that a page shows, and that are taken at once.</summary>
    public const int MAX_PRESENT = 100;

    private PresentListView itemListView = null!;
    private HistoryItemListView itemHistoryView = null!;
    private ButtonView _takeAll = null!;

    /// <summary>
    /// Makes a new list at each read, so Receive can remove entries from it without changing
    /// UserPresentBoxData.All.
    /// </summary>
    private static List<UserPresentBoxData> FirstPresents =>
        [.. UserPresentBoxData.All.Take(MAX_PRESENT)];

    protected override void onCreate()
    {
        base.onCreate();
        Need<TabbedPager>("Pages").ShowPage(0);
        itemListView = Need<PresentListView>("PresentList");
        itemListView.SetOnReceiveListener(present => Receive([present]));
        itemHistoryView = Need<HistoryItemListView>("HistoryList");
        _takeAll = Need<ButtonView>("UI_Btn_60001120_All");
        _takeAll.SetOnClickListener(_ => Receive(FirstPresents));
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/Mission", null, 0));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("プレゼントボックス");
        LoadPresents();
    }

    protected override void onDayChanged() => LoadPresents();

    private void LoadPresents() => UserPresentBoxData.Load(() =>
    {
        TouchBadge(UserBadgeData.HOME_PRESENT);
        Refresh();
    });

    private void Refresh()
    {
        var count = UserPresentBoxData.GetCount();
        itemListView.SetList(FirstPresents);
        Need<View>("NoPresents").SetVisible(count == 0);
        Need<View>("Actions").SetVisible(count > 0);
        // With 120 presents the text gives the full 120 and adds that 100 can be taken at once;
        // with 100 or fewer it gives only the count.
        Write("Text_Count", count > MAX_PRESENT ? $"未受取 {count}件（一度に{MAX_PRESENT}件まで）" : $"未受取 {count}件");
        UserItemHistoryData.Load(UserItemHistoryData.MODE_PRESENT, () =>
        {
            itemHistoryView.ShowHistory(MAX_PRESENT, static record => (record.GetDesc(), record.GetName()));
            Need<View>("NoHistory").SetVisible(itemHistoryView.ItemCount() == 0);
        });
        RefreshPlayerStatus();
    }

    private void Receive(List<UserPresentBoxData> presents)
    {
        // Drops presents that are no longer in the box, such as one whose row is pressed again
        // after it was taken. If none is left, no request is sent.
        presents.RemoveAll(static present => UserPresentBoxData.Get(present.idPresent) is null);
        if (presents.Count > 0)
        {
            UserPresentBoxData.GetItems([.. presents.Select(static present => present.idPresent)], () =>
            {
                // A present still in the box after the request was not taken. If one of three is
                // still there, the alert appears and the dialog then lists the other two.
                if (presents.RemoveAll(static present => UserPresentBoxData.Get(present.idPresent) is not null) > 0)
                {
                    DialogController.ShowAlert("プレゼント", "これ以上持てないものは\nボックスでお預かりしています。");
                }

                if (presents.Count > 0)
                {
                    DialogController.CreateDialog<ConfirmAllDialog>().Show(presents);
                }

                Refresh();
            });
        }
    }
}
