/*
 * Lets the owner invite friends and shows the latest of them in the free seat. Invite opens the
 * friend list, whose Confirm asks, sends the invitation and sets invitate; when the list closes,
 * the friend joins _invited and ShowInvitation draws the panel. A guest in the seat takes
 * precedence over that panel, so each change to it checks IsSeatFree first.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

public sealed partial class SceneRoom
{
    // They stay invited while somebody else has the seat.
    private readonly List<FriendData> _invited = [];

    /// <summary>A guest may come in at any moment of an invitation, and then has the seat.</summary>
    private bool IsSeatFree => scene.IsLoaded && MatchingServer.GetPlayerInfo(MatchingServer.PLAYER_ENEMY) is null;

    private void Invite()
    {
        var board = DialogController.ShowDialog<FriendInvitaionListBoard>();
        board.SetOnCloseListener(() =>
        {
            if (board.invitate is { } friend)
            {
                // Kept even if a guest has taken the seat meanwhile; ShowInvitation then does
                // nothing until onExit calls it again.
                _invited.Add(friend);
                ShowInvitation();
            }
        });
    }

    private void ShowInvitation()
    {
        if (_invited.Count > 0 && IsSeatFree)
        {
            enemyInfoView.SetInvitePlayerInfo(_invited[^1]);
            enemyInfoView.SetVisible(true);
        }
    }

    /// <summary>
    /// The list is emptied only in the server call's callback, and for all invited friends at once.
    /// With a guest in the seat the panel stays, since it shows that guest.
    /// </summary>
    private void WithdrawInvitation() => FriendDataList.BattleInvitate(FriendDataList.Nobody, () =>
    {
        _invited.Clear();
        if (IsSeatFree)
        {
            enemyInfoView.SetVisible(false);
        }
    });

    /// <summary>The friends who can be invited.</summary>
    private sealed class FriendInvitaionListBoard : FriendSelectBoard
    {
        public FriendInvitaionListBoard() : base("フレンドを招待", FriendMonsterFunctionListRow.MODE.MODE_BATTLE_INVITATION) =>
            established.SetOnInvite(Confirm);

        protected override IEnumerable<FriendData> Friends => FriendDataList.GetEstablished().GetList();

        public override void Show()
        {
            base.Show();
            FriendListBase.ClearCache();
            // SetList runs once more after loading, because Friends reads the list anew on each
            // call.
            FriendDataList.Load(WhileOpen(SetList));
        }

        private void Confirm(FriendData friend)
        {
            var board = Cover<InvitationConfirmBoard>();
            board.SetOnPositiveClickListener(WhileOpen(() => FriendDataList.BattleInvitate(friend.GetUid(), WhileOpen(() =>
            {
                // Must be set before the list closes, as Invite reads it in the close listener; a
                // declined confirmation leaves it null, and nobody is added.
                invitate = friend;
                DialogController.ShowDialog<InvitationConfirmedBoard>().SetOnCloseListener(WhileOpen(Close));
            }))));
            board.Show(friend);
        }
    }

    private sealed class InvitationConfirmBoard() : CommonDialog("playerbattle/ui/UI_PB_00054400_Dialog_InvitationCheck")
    {
        public void Show(FriendData friend)
        {
            Need<FriendListRow>("UI_Cmm_20001000_BannerPanel_User").SetData(friend);
            Show();
        }
    }

    private sealed class InvitationConfirmedBoard() : CommonDialog("playerbattle/ui/UI_PB_00054500_Dialog_InvitationChecked");
}
