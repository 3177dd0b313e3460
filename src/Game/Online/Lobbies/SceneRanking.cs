/*
 * Shows the ranking of the event named in the intent, with tabs for the places around the player
 * or the best ones, overall or by class. The intent's ranking type decides which of two tab groups
 * is visible. On resuming, friends, followers and rankings are loaded one after the other before
 * Refresh fills the list; the tabs call Refresh directly.
 */
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Profile.BattleRankingData;

namespace Quorvel.Game.Online;

/// <summary>The rankings of one event: the places around the player's and the best, overall and by class.</summary>
public sealed class SceneRanking : HomeSceneBase
{
    private const int RankedOverallOnly = 0;
    private const int RowsAboveOwn = 2;

    private FavoriteListView listView = null!;
    private int type = TYPE_ALL_SELF;

    protected override void onCreate()
    {
        base.onCreate();
        listView = Need<FavoriteListView>("Scroll View");
        // The lists stand in the order of the toggles, whose position is the index: position 1
        // means the player's class here, but the best overall in the group below.
        BindTabs("TabFull", TournamentPlaces.RankedByClassToo, TYPE_ALL_SELF, TYPE_RANK_SELF, TYPE_ALL, TYPE_RANK);
        BindTabs("TabTotal", RankedOverallOnly, TYPE_ALL_SELF, TYPE_ALL);
        SetBgm("bgm_op_02");
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle($"ランキング -{VSFestivalSchedule.GetFromKind(GetIntent().Get("kind", 0), ApiRequest.GetServerTime())?.name}-");
        FriendDataList.Load(() => FollowerDataList.Load(() => BattleRankingData.Load(() =>
        {
            // The scene may have been unloaded while the three loads were running.
            if (scene.IsLoaded)
            {
                Refresh(type);
            }
        })));
    }

    private static bool IsOwn(RankingData row) => row.GetUid() == UserData.GetUid();

    private void BindTabs(string name, int rankingType, params int[] lists)
    {
        var tabs = Need<ToggleButtonGroup>(name);
        tabs.SetVisible(GetIntent().Get("type", 0) == rankingType);
        tabs.SetOnCheckedChangeListener((_, position) => Refresh(lists[position]));
    }

    private void Refresh(int type)
    {
        // Remembered so that the next resume shows the same list again.
        this.type = type;
        var rows = BattleRankingData.Get(GetIntent().Get("btlId", 0)).GetRanking(type);
        var showsBest = type is TYPE_ALL or TYPE_RANK;
        listView.SetList(rows);
        // The player's row at index 7 makes the list start at 5, with two rivals above it. Index 1
        // would give -1, and a missing row, found as -1, would give -3; both are raised to 0.
        listView.ShowFrom(showsBest ? 0 : Math.Max(rows.FindIndex(IsOwn) - RowsAboveOwn, 0));
        var empty = Need<TextView>("Text_ItemNone");
        empty.SetVisible(rows.Count == 0);
        empty.SetText(showsBest ? "まだ誰も対戦していません。" : "あなたの順位はまだありません。\n対戦すると、ここに表示されます。");
    }

    private sealed class FavoriteListView(SceneObject obj) : ListView<RankingData>(obj)
    {
        private readonly float _softEnd = obj.Get<ScrollRect>()!.SoftEnd;

        /// <summary>Scrolls to a row, and far enough before it that the soft end leaves its text alone.</summary>
        public void ShowFrom(int position) => SetScrollOffset(layoutManager.OffsetOf(position) - (_softEnd / 2), false);

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView as ItemView ?? new();
            row.SetData(GetItem(position));
            row.SetRefresh(NortifyDataSetChanged);
            return row;
        }

        private sealed class ItemView() : FriendFunctionListRow("playerbattle/ui/UI_PB_00070000_LeagueRankingPanel")
        {
            private static readonly string[] Medals = ["disc-gold", "disc-blue", "disc-red"];

            public void SetData(RankingData row)
            {
                base.SetData(row);
                SetMode(MODE.MODE_FAVORITE_SET);
                Write("Text_Place01_Value", Util.NumberString(row.GetRanking()));
                // Places 1 to 3 take the indices 0 to 2. Any other place falls outside the array,
                // 0 included, and gets the violet disc.
                Need<ImageView>("Medal").SetImageSource("art/ui/" + (Medals.ElementAtOrDefault(row.GetRanking() - 1) ?? "disc-violet"));
                Need<View>("Form_Point").Write("Text_Value", Util.NumberString(row.GetPoint()));
                Write("Text_GameValue", Util.NumberString(row.GetGameCount()));
                Write("Text_StreakValue", Util.NumberString(row.GetMaxConsecutiveWin()));
                // Both are set each time, because a reused row may have belonged to somebody else
                // before.
                Need<View>("Own").SetVisible(IsOwn(row));
                Need<View>("Buttons").SetVisible(!IsOwn(row));
            }
        }
    }
}
