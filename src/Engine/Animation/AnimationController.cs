namespace Quorvel.Engine.Animation;

/// <summary>Named animation states in layers, which run side by side; shared by all objects that play them.</summary>
public sealed class AnimationController(string name, params IReadOnlyList<IReadOnlyList<AnimationState>> layers) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The states of each layer.</summary>
    public IReadOnlyList<IReadOnlyList<AnimationState>> Layers { get; } = layers;

    /// <summary>The state of that name with the first layer that has it.</summary>
    public (int Layer, AnimationState State)? Find(string state)
    {
        for (var layer = 0; layer < Layers.Count; layer++)
        {
            foreach (var candidate in Layers[layer])
            {
                if (candidate.Name == state)
                {
                    return (layer, candidate);
                }
            }
        }

        return null;
    }
}
