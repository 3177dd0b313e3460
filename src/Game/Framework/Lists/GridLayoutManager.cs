namespace Quorvel.Game.Framework;

/// <summary>Places the items of a recycler view in rows of equal length, centred in the window.</summary>
public sealed class GridLayoutManager : RowLayoutManager
{
    private int colNum = 4;

    public GridLayoutManager() : base(new SceneObject("GridLayoutManager", rect: true))
    {
    }

    protected override int Columns => colNum;

    protected override bool HasSideMargin => true;

    /// <summary>Takes effect at the next full layout.</summary>
    public void SetColumnNum(int num) => colNum = num;

    public int GetColumnNum() => colNum;
}
