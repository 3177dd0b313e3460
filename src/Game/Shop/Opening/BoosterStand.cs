namespace Quorvel.Game.Shop;

/// <summary>The altar over which the pack floats; it rests until it is played.</summary>
public sealed class BoosterStand : BoosterModel
{
    public BoosterStand(string path) : base(path)
    {
        CollectParts();
        Stop();
    }
}
