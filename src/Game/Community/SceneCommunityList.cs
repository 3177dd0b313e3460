/*
 * Keeps three lists of players, each with its own view and a notice for when it is empty, and
 * redraws them together. onCreate binds the pages and picks the first one; each resume or change
 * of day loads the data and runs BuildLists. Sorting, rejecting all and a refresh asked for by a
 * list end in BuildLists too. Ways out of the scene pass through FriendDataList.FlushTouch, which
 * gets the leaving as its callback.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>Friends, received requests and the player's own requests, on three pages.</summary>
public sealed class SceneCommunityList : HomeSceneBase
{
    private const int RequestedPage = 1;
    private const int RequestingPage = 2;

    private ListPage[] _pages = [];
    /// <summary>
    /// One order for all three pages; it survives a reload but not the scene.
    /// </summary>
    private int sortIdx;
    private int _page;

    protected override void onCreate()
    {
        base.onCreate();
        FriendListBase.ClearCache();
        // The place in this array has to agree with the page constants and with the "mode" of the
        // intent: 0 established, 1 requested, 2 requesting.
        _pages =
        [
            Bind("Established", FriendDataList.GetEstablished(), FriendMonsterFunctionListRow.MODE.MODE_FRIEND_ESTABLISHED),
            Bind("Requested", FriendDataList.GetRequested(), FriendMonsterFunctionListRow.MODE.MODE_FRIEND_REQUESTED),
            Bind("Requesting", FriendDataList.GetRequesting(), FriendMonsterFunctionListRow.MODE.MODE_FRIEND_REQUESTING),
        ];
        Need<ButtonView>("UI_Btn_10014200_RejectAll").SetOnClickListener(_ => AskToRejectAll());
        Need<ButtonView>("UI_Btn_10014100_Sort").SetOnClickListener(_ => AskForOrder());
        var pager = Need<TabbedPager>("Pages");
        pager.SetOnPageSelectedListener(onPageSelected);
        // Only 1 and 2 are taken from the intent; a missing or any other mode opens page 0.
        pager.ShowPage(GetIntent().Get("mode", 0) is var page and (RequestedPage or RequestingPage) ? page : 0);
        // The result is set in advance, so it is in place whichever way the player leaves.
        SetResult(RESULT_OK, null);
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("フレンド一覧");
        Refresh();
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        Refresh();
    }

    protected override void onTabChanged(int position) => FriendDataList.FlushTouch(() => base.onTabChanged(position));

    protected override void onBackPressed() => FriendDataList.FlushTouch(base.onBackPressed);

    private void Refresh() => FriendDataList.Load(() => FollowerDataList.Load(BuildLists));

    private ListPage Bind(string name, FriendDataListBase players, FriendMonsterFunctionListRow.MODE mode)
    {
        // The page holds the source of the players, not a list taken from it, so BuildLists reads
        // the current players each time.
        var page = new ListPage(players, Need<CommunityListView>(name + "List"), Need<View>(name + "None"));
        page.List.SetMode(mode);
        page.List.SetOnRefresh(BuildLists);
        page.None.Need<ButtonView>("BtnLead").SetOnClickListener(
            _ => FriendDataList.FlushTouch(() => StartScene("scene/FriendSearchID", null, 0)));
        return page;
    }

    private void BuildLists()
    {
        foreach (var (players, list, none) in _pages)
        {
            var sorted = SortFriendBoard.Orders.Sort(sortIdx, players.GetList());
            // Players of all three pages are touched here, also those on pages that are not in
            // view.
            sorted.ForEach(static player => player.Touch());
            list.SetList(sorted);
            none.SetVisible(sorted.Count == 0);
        }

        Write("Text_Target", $"フレンド数 {FriendDataList.DispCount}/{FriendDataList.Limit}");
        DropBadge();
    }

    private void onPageSelected(int page)
    {
        _page = page;
        DropBadge();
        // Rejecting all applies to received requests, so its button shows on that page alone.
        Need<View>("UI_Btn_10014200_RejectAll").SetVisible(page == RequestedPage);
    }

    private void DropBadge()
    {
        // The badge is dropped on the established and requested pages; the page of the player's
        // own requests leaves it as it is. Both a page change and a rebuild come here.
        if (_page != RequestingPage)
        {
            HomeUI.dropBadge(UserBadgeData.HOME_FRIEND);
        }
    }

    private void AskToRejectAll() => DialogController.CreateDialog<ConfirmBoard>().Show(
        "一括拒否",
        "すべての申請依頼を\n拒否しますか？",
        () => FriendDataList.RejectAll(() =>
        {
            // After the rejection the lists are rebuilt from FriendDataList as it then stands,
            // without another load.
            FriendListBase.ClearCache();
            BuildLists();
        }),
        static () => { });

    private void AskForOrder()
    {
        var board = DialogController.CreateDialog<SortFriendBoard>();
        board.SetOnToggleClickListener(order =>
        {
            sortIdx = order;
            BuildLists();
        });
        // The board is given the current order, so that it opens on the choice in force.
        board.Show(sortIdx);
    }

    private sealed record ListPage(FriendDataListBase Players, CommunityListView List, View None);
}
