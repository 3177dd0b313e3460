using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A player's profile with a panel of buttons for friendship and respect. Owners set the data first, then the mode.</summary>
public class FriendFunctionListRow : FriendListRow
{
    private static readonly string[] Panels =
        ["FriendUserDetails", "ApprovingUserDetails", "RequestingUserDetails", "FavUserDetails", "RequestingList", "FavList", "DeckDetails"];

    private OnRefresh? cbRefresh;
    private bool modeDirectRequest;
    private MODE procMode;
    private View? _panel;

    public FriendFunctionListRow() : this("community/ui/UI_Cmm_20002000_BannerPanel_User_Function")
    {
    }

    public FriendFunctionListRow(string path) : this(Inflate(path))
    {
    }

    public FriendFunctionListRow(SceneObject obj) : base(obj) => Array.ForEach(Panels, name => FindView(name)?.SetVisible(false));

    public delegate void OnRefresh();

    public enum MODE
    {
        MODE_FRIEND_ESTABLISHED,
        MODE_FRIEND_REQUESTED,
        MODE_FRIEND_REQUESTING,
        MODE_FAVORITE_SET,
        MODE_FRIEND_REQUESTINGLIST,
        MODE_FAVORITE_LIST,
        MODE_FAVORITE_NONE,
    }

    private int Uid => GetData().GetUid();

    /// <summary>Hears that a button has changed a relation.</summary>
    public void SetRefresh(OnRefresh? callback) => cbRefresh = callback;

    /// <summary>A direct request is sent at once, without the board that shows the player first.</summary>
    public void SetDirectRequest(bool mode) => modeDirectRequest = mode;

    public override void SetData(FriendData rep)
    {
        base.SetData(rep);
        ShowRelation();
    }

    public void SetMode(MODE md)
    {
        procMode = md;
        _panel?.SetVisible(false);
        _panel = Enum.IsDefined(md) ? FindView(Panels[(int)md]) : null;
        _panel?.SetVisible(true);
        Button("Btn_EntryFav")?.SetOnClickListener(_ => Respect());
        Button("Btn_Request")?.SetOnClickListener(_ => Request());
        Button("Btn_Approve")?.SetOnClickListener(_ => SendRequest());
        Button("Btn_Reject")?.SetOnClickListener(_ => RelationAlerts.AskToReject(Uid, Refresh));
        Button("Btn_DeleteFriend")?.SetOnClickListener(_ => AskToEndFriendship());
        Button("Btn_DeleteFav")?.SetOnClickListener(_ => AskToEndRespect());
        ShowRelation();
    }

    private ButtonView? Button(string name) => _panel?.FindView<ButtonView>(name);

    /// <summary>Offers what can still be done. Rows are used again, so every button is set both ways.</summary>
    private void ShowRelation()
    {
        if (!HasData)
        {
            return;
        }

        var isRespected = FollowerDataList.IsExist(Uid);
        SetFavIcon(isRespected);
        SetFriendIcon(FriendDataList.IsFriend(Uid));
        Button("Btn_EntryFav")?.SetEnabled(!isRespected);
        Button("Btn_DeleteFav")?.SetVisible(isRespected && procMode != MODE.MODE_FAVORITE_NONE);
        Button("Btn_Request")?.SetEnabled(FriendDataList.CanFriendApply(Uid));
        Button("Btn_DeleteFriend")?.SetVisible(FriendDataList.IsExist(Uid));
    }

    private void Refresh()
    {
        ShowRelation();
        cbRefresh?.Invoke();
    }

    private void Respect() => RelationAlerts.Respect(GetData(), Refresh, "リスペクトしました。");

    private void Request()
    {
        if (modeDirectRequest)
        {
            SendRequest();
        }
        else
        {
            FriendConfirmBoard.ShowRequestDialog(Uid, Refresh);
        }
    }

    private void SendRequest() => FriendDataList.Request(GetData(), () =>
    {
        RelationAlerts.TellRequest(Uid);
        Refresh();
    });

    private void AskToEndFriendship()
    {
        var uid = Uid;
        RelationAlerts.Ask(
            "フレンド解除", $"本当に、このフレンドを解除しますか？\n{RelationAlerts.FriendCount}", "解除", () => FriendDataList.Refuse(uid, Refresh));
    }

    private void AskToEndRespect()
    {
        var uid = Uid;
        RelationAlerts.Ask(
            "リスペクト解除",
            $"このユーザーの\nリスペクトを解除しますか？\n\nリスペクト数：{FollowerDataList.Count}/{FollowerDataList.Limit}",
            "解除",
            () => FollowerDataList.Unfollow(uid, Refresh));
    }
}
