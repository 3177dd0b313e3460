/*
 * Fills a list with a row for each present and passes the present whose receive button is pressed
 * to the one listener that the owning screen sets.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>A list of presents, each with a button that takes it.</summary>
public sealed class PresentListView(SceneObject obj) : ListView<UserPresentBoxData>(obj)
{
    private Action<UserPresentBoxData>? _onReceive;

    public void SetOnReceiveListener(Action<UserPresentBoxData> listener) => _onReceive = listener;

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var row = convertView as PresentItemListRow ?? new();
        var present = GetItem(position);
        row.SetData(present);
        // Set again on a reused row, whose button would otherwise still pass on the present it
        // showed before.
        row.SetOnClickListener(_ => _onReceive?.Invoke(present));
        return row;
    }
}
