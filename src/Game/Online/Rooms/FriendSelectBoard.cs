using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>A list of friends in an order of the player's choice, of whom one is picked for a room battle.</summary>
public abstract class FriendSelectBoard : CommonDialog
{
    private int sortIdx;

    protected FriendSelectBoard(string title, FriendMonsterFunctionListRow.MODE mode) : base("playerbattle/ui/UI_PB_00054300_Dialog_FriendSelect")
    {
        SetTitle(title);
        established = Need<CommunityListView>("Scroll View_ToriaezunoDefault");
        established.SetMode(mode);
        established.SetOnRefresh(SetList);
        Need<PositiveButton>("BtnSort").SetOnClickListener(_ => AskForOrder());
    }

    /// <summary>The friend who was picked.</summary>
    public FriendData? invitate { get; protected set; }

    protected CommunityListView established { get; }

    protected abstract IEnumerable<FriendData> Friends { get; }

    protected void SetList()
    {
        var sorted = SortFriendBoard.Orders.Sort(sortIdx, Friends);
        established.SetList(sorted);
        Need<View>("Text_ItemNone").SetVisible(sorted.Count == 0);
    }

    /// <summary>Makes a dialog under which this one takes no touches.</summary>
    protected T Cover<T>() where T : CommonDialog, new()
    {
        SetEnabled(false);
        var dialog = DialogController.CreateDialog<T>();
        dialog.SetOnCloseListener(WhileOpen(() => SetEnabled(true)));
        return dialog;
    }

    private void AskForOrder()
    {
        var board = Cover<SortFriendBoard>();
        board.SetOnToggleClickListener(order =>
        {
            sortIdx = order;
            WhileOpen(SetList)();
        });
        board.Show(sortIdx);
    }
}
