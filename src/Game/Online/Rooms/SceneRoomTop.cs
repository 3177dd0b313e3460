/*
 * Leads the player into a room: by creating one, typing a number, accepting an invitation, or
 * resuming with a room id from the intent. CreateRoom and EntryRoom ask the server for an address,
 * with which OpenRoom starts the room scene. From onResume to onPause a delayed routine renews
 * itself to poll for invitations. TakeInvitations keeps the result in rooms and rivals, which
 * decide the badge and what the join button offers.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>The ways into a room: opening one, joining by number or invitation, watching, and coming back after its battle.</summary>
public sealed partial class SceneRoomTop : HomeSceneBase
{
    private const int NoRoom = -1;
    private const int MillisecondsBetweenLooks = 5000;

    private PositiveButton btnJoin = null!;
    private NewBadge? badgeInvitate;
    private int roomId;
    private List<int> rooms = [];
    private List<FriendData> rivals = [];
    /// <summary>
    /// LookLater replaces this on each round, so onPause cancels the delay that is pending at that
    /// moment.
    /// </summary>
    private Routine? _nextLook;

    protected override void onCreate()
    {
        base.onCreate();
        roomId = GetIntent().Get("roomId", NoRoom);
        Need<PositiveButton>("UI_PB_00031000_Generate").SetOnClickListener(_ => CreateRoom());
        Need<PositiveButton>("UI_PB_00033000_Watch").SetOnClickListener(_ => InputRoomNumber(isWatch: true));
        btnJoin = Need<PositiveButton>("UI_PB_00032000_Join");
        btnJoin.SetOnClickListener(_ =>
        {
            TouchBadge();
            InvitationCheck();
        });
    }

    protected override void onResume()
    {
        base.onResume();
        Loading.StopLoading();
        SetTitle("ルームバトル");
        if (roomId != NoRoom)
        {
            // The id is used up here. Without the reset below, coming back from the room scene
            // would enter the same room again.
            EntryRoom(roomId, isWatch: false, GetIntent().Get("owner", false));
            roomId = NoRoom;
        }

        FriendDataList.InvitationList(TakeInvitations);
        LookLater();
    }

    protected override void onPause()
    {
        base.onPause();
        // Without this, the next onResume would start a second polling chain beside the old one.
        Runnable.Cancel(_nextLook);
    }

    private static void TouchBadge()
    {
        UserBadgeData.drop(UserBadgeData.HOME_FREE);
        UserApplicationData.Save();
    }

    /// <summary>A friend may invite the player while the lobby is open.</summary>
    private void LookLater() => _nextLook = Runnable.Delay(
        () =>
        {
            FriendDataList.PollInvitations((roomIds, inviters) =>
            {
                // Ids are compared in order, so [12, 15] against [15, 12] counts as changed, while
                // an equal list leaves the badge and both fields alone.
                if (!roomIds.SequenceEqual(rooms))
                {
                    TakeInvitations(roomIds, inviters);
                }
            });
            // Set outside the callback, so a poll that gets no reply does not end the series.
            LookLater();
        },
        MillisecondsBetweenLooks,
        Object);

    private void TakeInvitations(List<int> roomIds, List<FriendData> inviters)
    {
        // A reply may arrive after the scene is gone, when its button can no longer carry a badge.
        if (!scene.IsLoaded)
        {
            return;
        }

        (rooms, rivals) = (roomIds, inviters);
        if (rooms.Count > 0)
        {
            // Going from one invitation to two keeps the same badge. Once the list is empty the
            // field returns to null, so a later invitation creates a new one.
            badgeInvitate ??= NewBadge.SetBadge(btnJoin, NewBadge.SET.LEFTTOP);
            return;
        }

        TouchBadge();
        NewBadge.RemoveBadge(badgeInvitate);
        badgeInvitate = null;
    }

    private void CreateRoom() => UserData.CreateRoom((url, number) => OpenRoom(url, number, isOwner: true, isWatch: false));

    /// <summary>
    /// The own flag is not sent to the server; it only travels on to the room scene as isOwner.
    /// </summary>
    private void EntryRoom(int roomId, bool isWatch, bool own) => UserData.EntryRoom(
        roomId,
        isWatch,
        url => OpenRoom(url, roomId, own, isWatch),
        static error => ApiRequest.ShowExpectedError(error, null, ErrorCode.ROOM_ID_NOT_FOUND, ErrorCode.ROOM_ALREADY_ESTABLISHED));

    private void OpenRoom(string url, int roomId, bool isOwner, bool isWatch) =>
        StartScene("scene/Room", new Intent().Set("url", url).Set("roomId", roomId).Set("isOwner", isOwner).Set("isWatch", isWatch), 0);

    private void InvitationCheck()
    {
        if (rooms.Count == 0)
        {
            InputRoomNumber(isWatch: false);
            return;
        }

        var board = DialogController.ShowDialog<InvitationSelectBoard>();
        board.SetOnInputID(() => InputRoomNumber(isWatch: false));
        board.SetOnInvited(ShowInvitations);
    }

    private void ShowInvitations()
    {
        var board = DialogController.CreateDialog<FriendInvitedListBoard>();
        board.SetOnCloseListener(() =>
        {
            // A null roomID means that no invitation was accepted, and the player stays in the
            // lobby.
            if (board.roomID is { } accepted)
            {
                EntryRoom(accepted, isWatch: false, own: false);
            }
        });
        board.Show(rooms, rivals);
    }

    private void InputRoomNumber(bool isWatch)
    {
        var dialog = DialogController.ShowDialog<NumberInputDialog>();
        dialog.SetTitle(isWatch ? "観戦する" : "ルームに入る");
        dialog.SetOnPositiveClickListener(() => EntryRoom(dialog.GetNumber(), isWatch, own: false));
    }
}
