using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Shows another player and the card they lend, and offers to ask for their friendship or to respect them.</summary>
public sealed class FriendConfirmBoard : CommonDialog
{
    private readonly FriendFunctionListRow row;
    private readonly FriendMonsterHelperListRow helper;

    public FriendConfirmBoard() : base("community/ui/UI_Cmm_30004000_Board_FriendRequest")
    {
        row = Need<FriendFunctionListRow>("UI_Cmm_20001000_BannerPanel_User");
        row.SetDirectRequest(true);
        row.SetMode(FriendFunctionListRow.MODE.MODE_FAVORITE_NONE);
        row.SetRefresh(() => RelationAlerts.ShowCounters(this));
        helper = Need<FriendMonsterHelperListRow>("UI_Cmm_20003000_BannerPanel_Helper");
    }

    /// <summary>Looks a player up and shows them. <paramref name="onClose"/> also runs when there is no such player.</summary>
    public static void ShowRequestDialog(int uid, Action? onClose) =>
        FriendListCore.Search(uid, found => ShowRequestDialog(found, onClose), onClose);

    public static void ShowRequestDialog(FriendData usr, Action? onClose) => FriendDataList.Load(() => FollowerDataList.Load(() =>
    {
        var board = DialogController.CreateDialog<FriendConfirmBoard>();
        board.SetOnCloseListener(onClose);
        board.Show(usr);
    }));

    /// <summary>Appears once the player is found; when there is none, the unseen board closes after the server's message.</summary>
    public void Show(int id) => FriendListCore.Search(id, found => WhileOpen(() => Show(found))(), WhileOpen(Close));

    public void Show(FriendData dat)
    {
        row.SetData(dat);
        helper.SetData(dat, true);
        RelationAlerts.ShowCounters(this);
        Show();
        PointerDispatcher.AwaitPause();
    }
}
