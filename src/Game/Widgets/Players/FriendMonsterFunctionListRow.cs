using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A player and their lent card, with the buttons that fit the relation to them.</summary>
public sealed class FriendMonsterFunctionListRow : FriendMonsterListRow
{
    private const float ButtonGap = 20;

    private readonly View categoryEstablished;
    private readonly View categoryRequesed;
    private readonly View categoryRequesting;
    private readonly ButtonView[] _respectButtons;
    private OnRefresh? cbRefresh;
    private OnInviteComplete? invite;
    private OnInviteComplete? invited;

    public FriendMonsterFunctionListRow() : this(Inflate("community/ui/UI_Cmm_20006000_BannerPanel_Helper_UserState_Function"))
    {
    }

    public FriendMonsterFunctionListRow(SceneObject obj) : base(obj)
    {
        categoryEstablished = Need<View>("FriendUserDetails");
        categoryRequesed = Need<View>("ApprovingUserDetails");
        categoryRequesting = Need<View>("RequestingUserDetails");
        _respectButtons = Array.ConvertAll(
            [categoryEstablished, categoryRequesed, categoryRequesting], static category => category.Need<ButtonView>("Btn_EntryFav"));
        Array.ForEach(_respectButtons, button => button.SetOnClickListener(_ => Respect()));
        OnTap("Btn_DeleteFriend", () => AskToEnd("本当にこのフレンドを解除しますか？"));
        OnTap("Btn_SuspendingRequest", () => AskToEnd("本当にこのフレンドへの申請を解除しますか？"));
        OnTap("Btn_Approve", Approve);
        OnTap("Btn_Reject", () => RelationAlerts.AskToReject(GetData().GetUid(), Refresh));
        OnTap("Btn_InviteOn", () => invite?.Invoke(GetData()));
        OnTap("Btn_InviteOff", () => invited?.Invoke(GetData()));
    }

    public delegate void OnRefresh();

    public delegate void OnInviteComplete(FriendData player);

    public enum MODE
    {
        MODE_FRIEND_ESTABLISHED,
        MODE_FRIEND_REQUESTED,
        MODE_FRIEND_REQUESTING,
        MODE_FAVORITE_SET,
        MODE_BATTLE_INVITATION,
        MODE_BATTLE_INVITED,
        MODE_FAVORITE_NONE,
    }

    /// <summary>Hears that a button has changed a relation.</summary>
    public void SetRefresh(OnRefresh? callback) => cbRefresh = callback;

    public void SetOnInvite(OnInviteComplete? callback) => invite = callback;

    /// <summary>Hears that the player's invitation to a room is accepted.</summary>
    public void SetOnInvited(OnInviteComplete? callback) => invited = callback;

    public override void SetData(FriendData rep, bool showNew)
    {
        base.SetData(rep, showNew);
        Array.ForEach(_respectButtons, button => button.SetEnabled(!FollowerDataList.IsExist(rep.GetUid())));
    }

    public void SetMode(MODE md)
    {
        if (md == MODE.MODE_FAVORITE_NONE || !Enum.IsDefined(md))
        {
            return;
        }

        categoryEstablished.SetVisible(md == MODE.MODE_FRIEND_ESTABLISHED);
        categoryRequesed.SetVisible(md == MODE.MODE_FRIEND_REQUESTED);
        categoryRequesting.SetVisible(md == MODE.MODE_FRIEND_REQUESTING);
        ShowInvite(md == MODE.MODE_BATTLE_INVITATION, md == MODE.MODE_BATTLE_INVITED);
    }

    /// <summary>Offers both to invite the player and to accept their invitation, in place of a friend's buttons.</summary>
    public void ShowInvite(bool show)
    {
        categoryEstablished.SetVisible(!show);
        ShowInvite(show, show);
    }

    private void ShowInvite(bool toInvite, bool toAccept)
    {
        var (btnInvOn, btnInvOff) = (Need<View>("Btn_InviteOn"), Need<View>("Btn_InviteOff"));
        btnInvOn.SetVisible(toInvite);
        btnInvOff.SetVisible(toAccept);
        btnInvOn.SetPosX(btnInvOff.GetPosX() - (toAccept ? btnInvOff.GetWidth() + ButtonGap : 0));
    }

    private void OnTap(string button, Action action) => Need<ButtonView>(button).SetOnClickListener(_ => action());

    private void Refresh() => cbRefresh?.Invoke();

    private void Respect() => RelationAlerts.Respect(GetData(), Refresh);

    private void Approve() => FriendDataList.Request(GetData(), () =>
    {
        RelationAlerts.TellRequest(GetData().GetUid());
        Refresh();
    });

    private void AskToEnd(string question)
    {
        var uid = GetData().GetUid();
        var board = DialogController.CreateDialog<CommunityConfirmBoard>();
        board.SetOnPositiveClickListener(() => FriendDataList.Refuse(uid, Refresh));
        board.Show(question, "フレンド解除", "解除", "閉じる");
    }
}
