namespace Quorvel.Engine.Animation;

/// <summary>Named animation states in layers; shared by all objects that play them.</summary>
public sealed class AnimationController(string name) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;
}
