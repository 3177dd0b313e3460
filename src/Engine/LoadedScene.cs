namespace Quorvel.Engine;

/// <summary>A scene in memory: a name and its root objects.</summary>
public sealed class LoadedScene(string name)
{
    private readonly List<SceneObject> _roots = [];

    /// <summary>The scene's short name.</summary>
    public string Name { get; } = name;

    /// <summary>The objects without a parent, in order.</summary>
    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>False once the scene has been unloaded.</summary>
    public bool IsLoaded { get; internal set; } = true;

    /// <summary>The first root object of that name.</summary>
    public SceneObject? FindRoot(string name) => _roots.Find(root => root.Name == name);

    internal void Add(SceneObject item)
    {
        item.RootOf?.Remove(item);
        item.RootOf = this;
        _roots.Add(item);
    }

    internal void Remove(SceneObject item)
    {
        _roots.Remove(item);
        item.RootOf = null;
    }

    internal int IndexOf(SceneObject item) => _roots.IndexOf(item);

    internal void Move(SceneObject item, int index)
    {
        _roots.Remove(item);
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), item);
    }
}
