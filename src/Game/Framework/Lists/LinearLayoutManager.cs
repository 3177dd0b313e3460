namespace Quorvel.Game.Framework;

/// <summary>Stacks the items of a recycler view in one column.</summary>
public sealed class LinearLayoutManager : RowLayoutManager
{
    public LinearLayoutManager() : base(new SceneObject("LinearLayoutManager", rect: true))
    {
    }
}
