namespace Quorvel.Game.Framework;

/// <summary>A list in one column. A screen's list derives from it and fills its rows in GetView.</summary>
public abstract class ListView<T> : AdapterView<T, LinearLayoutManager>
{
    protected ListView(SceneObject obj) : base(obj)
    {
    }

    protected ListView(string path) : base(path)
    {
    }

    public void SetOrientation(int orientation)
    {
        layoutManager.SetOrientation(orientation);
        NortifyDataSetChanged();
    }

    /// <summary>Scrolls so that an item lies at the start of the window.</summary>
    public void SetScrollItemPosition(int position, bool smoothScroll) =>
        SetScrollOffset(layoutManager.OffsetOf(position), smoothScroll);
}
