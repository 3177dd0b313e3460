namespace Quorvel.Game.Framework;

/// <summary>Stacks the items of a recycler view in one column.</summary>
public sealed class LinearLayoutManager : RowLayoutManager
{
    public const int HORIZONTAL = 0;
    public const int VERTICAL = 1;

    private int orientation = VERTICAL;

    public LinearLayoutManager() : base(new SceneObject("LinearLayoutManager", rect: true))
    {
    }

    /// <summary>Says by which length of the items the way to one of them is measured; they stand in a column either way.</summary>
    public void SetOrientation(int orientation) => this.orientation = orientation;

    [Vocabulary]
    public int GetOrientation() => orientation;

    public override float OffsetOf(int position) => orientation switch
    {
        VERTICAL => base.OffsetOf(position),
        HORIZONTAL => position * GetItemSize().X,
        _ => 0,
    };
}
