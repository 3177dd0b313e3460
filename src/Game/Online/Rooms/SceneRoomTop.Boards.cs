using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

public sealed partial class SceneRoomTop
{
    /// <summary>Asks whether to type a number or to follow an invitation.</summary>
    private sealed class InvitationSelectBoard() : CommonDialog("playerbattle/ui/UI_PB_00054000_Dialog_RoomSelect")
    {
        public void SetOnInputID(Action action) => Need<PositiveButton>("Btn_InputID").SetOnClickListener(_ => Answer(action));

        public void SetOnInvited(Action action) => Need<PositiveButton>("Btn_ToBeInvited").SetOnClickListener(_ => Answer(action));
    }

    /// <summary>The friends who have invited the player.</summary>
    private sealed class FriendInvitedListBoard : FriendSelectBoard
    {
        private List<int> rooms = [];
        private List<FriendData> rivals = [];

        public FriendInvitedListBoard() : base("届いている招待", FriendMonsterFunctionListRow.MODE.MODE_BATTLE_INVITED)
        {
            Write("Text_ItemNone", "招待は届いていません。\nルームIDを聞けば参加できます。");
            established.SetOnInvited(player => Answer(() => invitate = player));
        }

        /// <summary>The room of the accepted invitation.</summary>
        public int? roomID => invitate is null ? null : rooms[rivals.FindIndex(rival => rival.GetUid() == invitate.GetUid())];

        protected override IEnumerable<FriendData> Friends => rivals;

        public void Show(List<int> rooms, List<FriendData> rivals)
        {
            (this.rooms, this.rivals) = (rooms, rivals);
            Show();
            // A mission's link leads past the screens that load the friends, by whom the rows are marked.
            FriendListBase.ClearCache();
            FriendDataList.Load(WhileOpen(SetList));
        }
    }
}
