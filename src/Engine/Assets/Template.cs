namespace Quorvel.Engine.Assets;

/// <summary>An object tree that is copied into scenes.</summary>
public sealed class Template(string name, SceneObject root) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Copies the tree below a parent, or to the root of the active scene.</summary>
    public SceneObject Create(Transform? parent = null) => root.Copy(parent);
}
