namespace Quorvel.Game.Framework;

/// <summary>A list in rows of equal length. A screen's grid derives from it and fills its cells in GetView.</summary>
public abstract class GridListView<T> : AdapterView<T, GridLayoutManager>
{
    protected GridListView(SceneObject obj) : base(obj)
    {
    }

    protected GridListView(string path) : base(path)
    {
    }

    /// <summary>Takes effect with the next list.</summary>
    public void SetColumnNum(int num) => layoutManager.SetColumnNum(num);

    [Vocabulary]
    public int GetColumnNum() => layoutManager.GetColumnNum();
}
