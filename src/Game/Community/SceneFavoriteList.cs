/*
 * Shows the respected players as a sortable list with a count and a notice for an empty one.
 * Creation wires the views, while each resume or change of day loads the friend and follower data
 * again and then rebuilds the list. Choosing another order or a refresh from a row only rebuilds
 * from the data already held, without loading.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>The players whom the player respects.</summary>
public sealed class SceneFavoriteList : HomeSceneBase
{
    private FavoriteListView favorite = null!;
    /// <summary>
    /// Kept while the scene lives, so a reload keeps the chosen order; it starts at 0, the first
    /// entry of SortFavoriteBoard.Orders.
    /// </summary>
    private int sortIdx;

    protected override void onCreate()
    {
        base.onCreate();
        favorite = Need<FavoriteListView>("Scroll View");
        favorite.SetOnRefreshCallback(BuildList);
        Need<ButtonView>("UI_Btn_10014100_Sort").SetOnClickListener(_ => AskForOrder());
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/FriendAllList", null, 0));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("リスペクト一覧");
        SetResult(RESULT_OK, null);
        Refresh();
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        Refresh();
    }

    /// <summary>
    /// The loads are chained, not parallel: BuildList is the callback of the second, so it runs
    /// only once both have called back.
    /// </summary>
    private void Refresh() => FriendDataList.Load(() => FollowerDataList.Load(BuildList));

    private void BuildList()
    {
        var players = SortFavoriteBoard.Orders.Sort(sortIdx, FollowerDataList.GetFollower().GetList());
        favorite.SetList(players);
        Need<View>("Empty").SetVisible(players.Count == 0);
        Write("Text_Target", $"リスペクト数 {FollowerDataList.Count}/{FollowerDataList.Limit}");
    }

    private void AskForOrder()
    {
        var board = DialogController.CreateDialog<SortFavoriteBoard>();
        board.SetOnToggleClickListener(order =>
        {
            sortIdx = order;
            BuildList();
        });
        board.Show(sortIdx);
    }

    private sealed class FavoriteListView(SceneObject obj) : ListView<FriendData>(obj)
    {
        private FriendFunctionListRow.OnRefresh? onRefresh;

        public void SetOnRefreshCallback(FriendFunctionListRow.OnRefresh callback) => onRefresh = callback;

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView as FriendFunctionListRow ?? new();
            row.SetData(GetItem(position));
            row.SetMode(FriendFunctionListRow.MODE.MODE_FAVORITE_LIST);
            // Set on each bind, as a reused row may still carry what an earlier bind gave it.
            row.SetRefresh(onRefresh);
            return row;
        }
    }
}
