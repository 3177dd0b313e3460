namespace Quorvel.Engine.Assets;

/// <summary>An object tree that is copied into scenes.</summary>
public sealed class Template(string name, SceneObject root) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Copies the tree to the root of the active scene.</summary>
    public SceneObject Create() => root.Copy();

    /// <summary>A copy that becomes part of another template or of a scene that is being built.</summary>
    internal SceneObject CopyDormant() => root.CopyDormant();

    internal Animation.AnimationController? States => root.Get<Animation.AnimationPlayer>()?.Controller;
}
