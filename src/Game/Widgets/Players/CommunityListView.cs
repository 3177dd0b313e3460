using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A list of players with their lent cards, all with the buttons of one mode.</summary>
public sealed class CommunityListView(SceneObject obj) : ListView<FriendData>(obj)
{
    private FriendMonsterFunctionListRow.MODE mode;
    private OnRefresh? onRefresh;
    private FriendMonsterFunctionListRow.OnInviteComplete? onInvite;
    private FriendMonsterFunctionListRow.OnInviteComplete? onInvited;

    public delegate void OnRefresh();

    /// <summary>Holds for the rows that are filled from now on.</summary>
    public void SetMode(FriendMonsterFunctionListRow.MODE mode) => this.mode = mode;

    /// <summary>Hears that a row has changed a relation.</summary>
    public void SetOnRefresh(OnRefresh? callback) => onRefresh = callback;

    public void SetOnInvite(FriendMonsterFunctionListRow.OnInviteComplete? callback) => onInvite = callback;

    public void SetOnInvited(FriendMonsterFunctionListRow.OnInviteComplete? callback) => onInvited = callback;

    /// <summary>Players are answered by the buttons of their rows; a tap beside those means nothing.</summary>
    public override void SetOnItemClickListener(OnItemClick? listener)
    {
    }

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var row = convertView as FriendMonsterFunctionListRow ?? new();
        row.SetRentalData(GetItem(position), true);
        row.SetShowDetail(GetItem(position));
        row.SetMode(mode);
        row.SetRefresh(() => onRefresh?.Invoke());
        row.SetOnInvite(player => onInvite?.Invoke(player));
        row.SetOnInvited(player => onInvited?.Invoke(player));
        return row;
    }
}
