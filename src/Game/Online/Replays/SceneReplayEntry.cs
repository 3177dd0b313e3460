/*
 * Fills four tabs with replay lists, plays the chosen replay and lets the player make a battle
 * private. Once friends and followers are loaded, LoadFrom fetches one kind after the other;
 * TakeList copies each result into its tab and shows it if its kind is the one in _kind. Watch
 * opens the replay scene under a loading overlay, and onSceneResult either starts that scene again
 * or takes the overlay down. Loading and refreshing check scene.IsLoaded, since their callbacks
 * may come after the scene has closed.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>The replays of ranked battles, of the player, of friends and of respected players, each kind behind its tab.</summary>
public sealed class SceneReplayEntry : HomeSceneBase
{
    private const string Title = "リプレイ";
    private const int DeckCopyMode = 400;
    private const int RestartDelay = 1000;

    private Tab[] _tabs = [];
    private View _empty = null!;
    /// <summary>
    /// The kind of the tab that is shown or, until its list has come, of the tab to show. It starts
    /// with the intent's "mode", and a tap on a loaded tab changes it.
    /// </summary>
    private int _kind;

    /// <summary>Shows a notice about a replay.</summary>
    public static AlertDialog Tell(string message) => DialogController.ShowAlert(Title, message);

    protected override void onCreate()
    {
        base.onCreate();
        var layoutHome = Need<View>("HomeLayout");
        layoutHome.AddView(new View("deck/ui/SubHeaderSubFooter/UI_SHSF_00023000_SubHeader_Replay"));
        layoutHome.AddView(new View("deck/ui/SubHeaderSubFooter/UI_SHSF_00023100_SubFooter_Replay"));
        _empty = Need<View>("Empty");
        _kind = GetIntent().Get("mode", ReplayData.KIND_RANK);
        _tabs =
        [
            Bind(ReplayData.KIND_RANK, "Btn_Player_Off", "Scroll View Rank", new("ランク戦のリプレイはまだありません。", "ランク戦へ", "scene/RankMatch")),
            Bind(ReplayData.KIND_INDIVIDUAL, "Btn_Individual_Off", "Scroll View Individual", new("対戦すると、ここにリプレイが残ります。", "フリー戦へ", "scene/PlayerBattleTop")),
            Bind(ReplayData.KIND_FRIEND, "Btn_Friend_Off", "Scroll View Friend", new("フレンドのリプレイはまだありません。", "フレンド一覧へ", "scene/FriendAllList")),
            Bind(ReplayData.KIND_FAVORITE, "Btn_Fav_Off", "Scroll View Favorite", new("リスペクトしている人の\nリプレイはまだありません。", "リスペクト一覧へ", "scene/FavoriteList")),
        ];
        // The replays wait for both relation lists, so no row is built before these have come.
        FriendDataList.Load(() => FollowerDataList.Load(() => LoadFrom(0)));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle(Title);
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        Refresh();
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        // A replay that was watched has noted its new view count through ReplayData.NoteViews, so
        // the rows are drawn again.
        Refresh();
        // Scenes are started from here with request code 0, so the result code alone tells a
        // restart from an ordinary return.
        var isRestart = resultCode == SceneReplay.RESULT_RESTART;
        // The battle's music plays on into its second run.
        defaultBGM = !isRestart;
        // On a restart, data is the intent that the replay was started with: SceneReplay hands it
        // back through SetResult, so the same id and winner go into the second run.
        if (isRestart)
        {
            // The overlay stays for the new playback to take down.
            Runnable.Delay(() => StartScene("scene/Replay", data, 0), RestartDelay, Object);
        }
        else
        {
            Loading.StopLoading();
            // The button of an empty list leads to what fills it.
            if (_empty.IsVisible())
            {
                // Loads all the tabs again, not just the empty one; TakeList then selects the tab
                // in _kind once more.
                LoadFrom(0);
            }
        }
    }

    private Tab Bind(int kind, string button, string list, Hint whenEmpty)
    {
        var tab = new Tab(kind, Need<PositiveButton>(button), Need<ReplayListView>(list), whenEmpty);
        // Hidden until ChangeSelectButton picks a tab, which first happens when a list has been
        // loaded.
        tab.List.SetVisible(false);
        tab.List.showShare = kind == ReplayData.KIND_INDIVIDUAL;
        // The item is looked up at the tap and not here, where the list has no items yet.
        tab.List.SetOnItemClickListener((_, _, position) => Watch(tab.List.GetItem(position)));
        tab.List.SetOnShareClickListener((_, _, position) => MakePrivate(tab.List.GetItem(position)));
        tab.List.SetOnDeckClickListener(user => StartScene("scene/DeckList", new Intent().Set("user", user).Set("mode", DeckCopyMode), 0));
        tab.List.SetOnRefreshCallback(Refresh);
        return tab;
    }

    /// <summary>One kind after the other, since they share the cache.</summary>
    private void LoadFrom(int index)
    {
        // Ends the chain: after the fourth tab the index is 4, ElementAtOrDefault gives null and
        // nothing more is loaded.
        if (!scene.IsLoaded || _tabs.ElementAtOrDefault(index) is not { } tab)
        {
            return;
        }

        ReplayData.Load(tab.Kind, () =>
        {
            if (scene.IsLoaded)
            {
                TakeList(tab);
                LoadFrom(index + 1);
            }
        });
    }

    private void TakeList(Tab tab)
    {
        // A copy of its own, because the next kind's load reuses the cache behind ReplayData.All.
        // Sorting the copy also leaves the cache's order alone.
        List<ReplayData> replays = [.. ReplayData.All];
        replays.Sort(ReplayData.SortGetTimeAsc);
        tab.List.SetList(replays);
        // Set only now, so a tab whose list has not come yet does not react to taps.
        tab.Button.SetOnClickListener(_ => ChangeSelectButton(tab));
        // If the player has tapped another tab while this one was loading, _kind has changed and
        // the view does not jump back.
        if (tab.Kind == _kind)
        {
            ChangeSelectButton(tab);
        }
    }

    /// <summary>A tab's button covers its chosen look.</summary>
    private void ChangeSelectButton(Tab chosen)
    {
        _kind = chosen.Kind;
        // Exactly one tab is shown: the chosen one loses its button and gains its list, and the
        // others the reverse.
        foreach (var tab in _tabs)
        {
            tab.Button.SetVisible(tab != chosen);
            tab.List.SetVisible(tab == chosen);
        }

        // One view serves all tabs as their empty notice, so its text, button label and target are
        // written anew at each change, even while it is hidden.
        _empty.SetVisible(chosen.List.ItemCount() == 0);
        _empty.Write("Text_ItemNone", chosen.WhenEmpty.Text);
        var lead = _empty.Need<ButtonView>("BtnLead");
        lead.SetText(chosen.WhenEmpty.Lead);
        lead.SetOnClickListener(_ => StartScene(chosen.WhenEmpty.Scene, null, 0));
    }

    private void Watch(ReplayData replay)
    {
        Loading.StartLoading(true);
        StartScene("scene/Replay", SceneReplay.MakeIntent(replay), 0);
    }

    private void MakePrivate(ReplayData replay)
    {
        // A battle that is already private gets a message instead of a second request.
        if (replay.isClosed)
        {
            Tell("過去に非公開にしたバトルです。");
            return;
        }

        // The flag is set in the callback, not before it. The replay is the same object that the
        // list holds, so Refresh draws its row again without the share button.
        ReplayData.closeBattle(replay.GetId(), () =>
        {
            replay.isClosed = true;
            Refresh();
            Tell("非公開にしました。");
        });
    }

    private void Refresh()
    {
        if (scene.IsLoaded)
        {
            Array.ForEach(_tabs, static tab => tab.List.NortifyDataSetChanged());
        }
    }

    private sealed record Tab(int Kind, PositiveButton Button, ReplayListView List, Hint WhenEmpty);

    /// <summary>What an empty list says, and where its button leads: to what would fill it.</summary>
    private sealed record Hint(string Text, string Lead, string Scene);

    private sealed class ReplayListView(SceneObject obj) : ListView<ReplayData>(obj)
    {
        private OnItemClick? onItemClick;
        private OnItemClick? onShareClick;
        private ReplayListRow.OnDeckClick? onDeckClick;
        private Action? onRefresh;

        /// <summary>The rows offer to make a replay private.</summary>
        public bool showShare { get; set; } = true;

        public bool showViewCount { get; set; } = true;

        /// <summary>Hears of the buttons that play a replay, not of taps beside them.</summary>
        public override void SetOnItemClickListener(OnItemClick? listener) => onItemClick = listener;

        public void SetOnShareClickListener(OnItemClick? listener) => onShareClick = listener;

        public void SetOnDeckClickListener(ReplayListRow.OnDeckClick? listener) => onDeckClick = listener;

        /// <summary>Hears that a relation to one of the players has changed.</summary>
        public void SetOnRefreshCallback(Action? listener) => onRefresh = listener;

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // Rows are reused for other positions, so everything that depends on the replay or its
            // position is set again on each call, and the button listeners capture the new
            // position.
            var (row, replay) = (convertView as ReplayListRow ?? new(), GetItem(position));
            row.SetData(replay, showViewCount);
            row.SetShareVisible(showShare);
            // A private replay in a list with sharing gets true on the line before and false here.
            row.ShowShareButton(showShare && !replay.isClosed);
            row.SetOnWatchClickListener(button => onItemClick?.Invoke(this, button, position));
            row.SetOnShareClickListener(button => onShareClick?.Invoke(this, button, position));
            row.SetOnDeckClickListener(user => onDeckClick?.Invoke(user));
            row.SetOnRefreshCallback(() => onRefresh?.Invoke());
            return row;
        }
    }
}
