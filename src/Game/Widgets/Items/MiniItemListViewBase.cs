using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>A list of rewards in rows of one kind.</summary>
public class MiniItemListViewBase<T>(SceneObject obj) : ListView<Item>(obj) where T : MiniItemViewBase, new()
{
    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var row = convertView as T ?? new T();
        row.SetData(GetItem(position));
        return row;
    }
}
