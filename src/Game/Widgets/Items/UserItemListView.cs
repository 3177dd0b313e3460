/*
 * Supplies rows of owned items, reusing the offered view if it is an ItemListRow; SetData
 * overwrites what it showed before.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A list of items that the player owns.</summary>
public sealed class UserItemListView(SceneObject obj) : ListView<UserItemData>(obj)
{
    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var row = convertView as ItemListRow ?? new();
        row.SetData(GetItem(position));
        return row;
    }
}
