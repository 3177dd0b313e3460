namespace Quorvel.Game.Shop;

/// <summary>The stage behind the opening; its parts move from the start.</summary>
public sealed class BoosterBG : BoosterModel
{
    public BoosterBG(string path) : base(path) => CollectParts();
}
