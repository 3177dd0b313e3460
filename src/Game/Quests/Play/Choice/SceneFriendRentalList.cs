/*
 * Lists the player's buddies as helpers and hands the chosen one back as the scene's result,
 * together with the deck id that came in with the intent. The list is loaded on creation, and
 * again on a new day or after a change of order. A tap on a row goes through OnPick to
 * OnSelectFriend, which sets the result and finishes.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The helpers that other players lend. A tap takes one along; the overlay is left on for the quest that follows.</summary>
public sealed class SceneFriendRentalList : HomeSceneBase
{
    private RentalListView established = null!;
    private int deckId;
    private int sortIdx;
    /// <summary>
    /// True from a pick until the next resume. Tab changes are ignored meanwhile, so they cannot
    /// lead elsewhere while the scene is closing.
    /// </summary>
    private bool isItemSelect;

    protected override void onCreate()
    {
        base.onCreate();
        deckId = GetIntent().Get(DeckSelectIntents.PickedKey, -1);
        established = Need<RentalListView>("Scroll View");
        established.OnPick = OnSelectFriend;
        var btnSort = Need<ButtonView>("UI_Btn_10014100_Sort");
        btnSort.SetOnClickListener(_ => AskOrder());
        btnSort.SetVisible(false);
        // Set in advance, so that leaving without a pick reports a cancel that still carries the
        // deck id. OnSelectFriend replaces it.
        SetResult(RESULT_CANCEL, new Intent().Set(DeckSelectIntents.PickedKey, deckId));
        SetCommunityList();
    }

    protected override void onResume()
    {
        base.onResume();
        isItemSelect = false;
        SetTitle("Sメイト選択");
        Loading.StopLoading();
        // onCreate has loaded the list already, so a resume loads it again only when a new day was
        // missed.
        if (HasMissedNewDay)
        {
            SetCommunityList();
        }
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        SetCommunityList();
    }

    protected override void onTabChanged(int position)
    {
        if (!isItemSelect)
        {
            base.onTabChanged(position);
        }
    }

    /// <summary>
    /// The loads are nested so that the list is built after all three have finished. The scene may
    /// be gone by then, hence the check before its views are touched.
    /// </summary>
    private void SetCommunityList() => FriendDataList.Load(() => FollowerDataList.Load(() => BuddyDataList.Load(() =>
    {
        if (!IsDestroyed)
        {
            established.SetList(SortFriendBoard.Orders.Sort(sortIdx, BuddyDataList.GetBuddy().GetList()));
            Need<View>("Text_EstablishedNone").SetActive(BuddyDataList.Count == 0);
            Write("Text_Target", $"Sメイト数 {BuddyDataList.Count}");
            PointerDispatcher.AwaitPause();
        }
    })));

    private void AskOrder()
    {
        var board = DialogController.CreateDialog<SortFriendBoard>();
        board.SetOnToggleClickListener(order =>
        {
            // Kept in the field, so later reloads use the same order and the board opens with it
            // selected.
            sortIdx = order;
            SetCommunityList();
        });
        board.Show(sortIdx);
    }

    private void OnSelectFriend(FriendData friendData)
    {
        isItemSelect = true;
        Sound.PlaySe(SeData.Get(SeData.ID.BUTTON_OK));
        Loading.StartLoading(true);
        SetResult(
            RESULT_OK, new Intent().Set(DeckSelectIntents.PickedKey, deckId).Set("friendId", friendData.GetUid()).Set("friendCard", friendData.GetCard()));
        Finish();
    }

    private sealed class RentalListView(SceneObject obj) : ListView<FriendData>(obj)
    {
        public Action<FriendData>? OnPick { get; set; }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A row that scrolled out is reused if there is one. Its listeners are set each time
            // because they capture the player, and old ones would pick whoever the row showed
            // before.
            var (row, player) = (convertView as FriendMonsterListRow ?? new(), GetItem(position));
            row.SetRentalData(player, false);
            row.ShowChangeLabel(false);
            row.SetEnabled(true);
            row.SetShowDetail(player);
            row.SetOnClickListener(_ => OnPick?.Invoke(player));
            row.SetOnImageClickListener(_ => OnPick?.Invoke(player));
            return row;
        }
    }
}
