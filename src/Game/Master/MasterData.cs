namespace Quorvel.Game.Master;

public static partial class MasterData
{
    /// <summary>Told when a table, or the whole catalogue, is ready for use.</summary>
    public delegate void onComplete();
}
