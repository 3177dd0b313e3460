using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>A dialog that lists rewards. It is as high as its rows need, up to the height of its layout.</summary>
public class MiniItemListBoardBase<T> : CommonDialog where T : MiniItemViewBase, new()
{
    protected const string ListName = "Scroll View";

    public MiniItemListBoardBase() : this("mission/ui/UI_Mi_30001000_Received")
    {
    }

    public MiniItemListBoardBase(string path) : base(path)
    {
    }

    public void Show(List<Item> items)
    {
        var listView = FindList();
        listView.SetList(items);
        var spare = -listView.GetMaxScrollOffset();
        SetHeight(GetHeight() - Math.Max(spare, 0));
        Show();
    }

    protected virtual MiniItemListViewBase<T> FindList() => Need<MiniItemListViewBase<T>>(ListName);
}
