namespace Quorvel.Game.Framework;

/// <summary>A recycler view over a list, which it keeps and does not copy.</summary>
public abstract class AdapterView<T, TManager> : RecyclerView where TManager : RowLayoutManager, new()
{
    private List<T> list = [];

    protected AdapterView(SceneObject obj) : base(obj)
    {
        SetScrollOrientation(VERTICAL);
        SetLayoutManager(layoutManager);
    }

    protected AdapterView(string path) : this(Inflate(path))
    {
    }

    protected TManager layoutManager { get; } = new();

    /// <summary>Shows a list. Whoever changes it later calls <see cref="RecyclerView.NortifyDataSetChanged"/>.</summary>
    public virtual void SetList(List<T> list)
    {
        this.list = list;
        NortifyDataSetChanged();
    }

    public void SetItemMargin(float x, float y)
    {
        layoutManager.SetItemMargin(x, y);
        NortifyDataSetChanged();
    }

    public override int ItemCount() => list.Count;

    public T GetItem(int position) => list[position];
}
