namespace Quorvel.Engine;

/// <summary>Something loaded that many objects share; copies of a component refer to the same asset.</summary>
public interface IAsset
{
    /// <summary>The asset's name, for messages.</summary>
    string Name { get; }
}
