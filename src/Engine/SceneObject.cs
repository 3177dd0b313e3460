namespace Quorvel.Engine;

/// <summary>A node of the scene tree: a name, a transform and components. UI and 3-D objects share one tree.</summary>
public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;
    private bool _isLive;

    /// <summary>A new object at the root of the active scene, with a rectangle transform when it belongs to a UI.</summary>
    public SceneObject(string name, bool rect = false)
        : this(name, rect, Scenes.Active)
    {
        Layer = rect ? Layers.Ui : Layers.Default;
        _isLive = true;
        IsActive = true;
    }

    internal SceneObject(string name, bool rect, LoadedScene? scene)
    {
        Name = name;
        Transform = rect ? new RectTransform() : new Transform();
        Transform.Attach(this);
        _components.Add(Transform);
        scene?.Add(this);
    }

    /// <summary>The name by which others find the object.</summary>
    public string Name { get; set; }

    /// <summary>The render layer; see <see cref="Layers"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Transform.NoteLook();
            }
        }
    }

    /// <summary>Place, turn and size, and the way to parent and children.</summary>
    public Transform Transform { get; private set; }

    /// <summary>The scene whose root this object is; null below a parent and for templates.</summary>
    internal LoadedScene? RootOf { get; set; }

    /// <summary>The scene that holds the object.</summary>
    public LoadedScene? Scene => Transform.Root.Object.RootOf;

    /// <summary>True once the object has been destroyed or is waiting for it at the end of the frame.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own active flag.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>True while this object and all its ancestors are active.</summary>
    public bool IsActive { get; private set; }

    /// <summary>All components, the transform first.</summary>
    public IReadOnlyList<Component> Components => _components;

    /// <summary>Sets the object's own active flag.</summary>
    public void SetActive(bool active)
    {
        if (_activeSelf != active)
        {
            _activeSelf = active;
            RefreshActive();
        }
    }

    /// <summary>The first component of kind T, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The first component of kind T, added when there is none.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest component of kind T on this object or an ancestor.</summary>
    public T? FindInParents<T>() where T : class
    {
        for (var node = Transform; node is not null; node = node.Parent)
        {
            if (node.Object.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Every component of kind T on this object and below it, inactive ones included, parents first.</summary>
    public IEnumerable<T> FindAllBelow<T>() where T : class
    {
        foreach (var component in _components.OfType<T>().ToList())
        {
            yield return component;
        }

        foreach (var child in Transform.Children.ToList())
        {
            foreach (var component in child.Object.FindAllBelow<T>())
            {
                yield return component;
            }
        }
    }

    /// <summary>Adds a new component of kind T.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Adds a component that belongs to no object yet.</summary>
    public Component Add(Component component)
    {
        if (component is Transform)
        {
            throw new InvalidOperationException("An object has one transform; see UseRect.");
        }

        component.Attach(this);
        _components.Add(component);
        if (IsActive)
        {
            Guarded.Run(component, static c => c.FollowObject());
        }

        return component;
    }

    /// <summary>The object's rectangle transform; a plain transform is exchanged for one, keeping place and children.</summary>
    public RectTransform UseRect()
    {
        if (Transform is RectTransform rect)
        {
            return rect;
        }

        rect = new RectTransform();
        rect.Attach(this);
        rect.TakePlaceOf(Transform);
        _components[0] = rect;
        Transform = rect;
        return rect;
    }

    /// <summary>Destroys the object and everything below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
        {
            IsDestroyed = true;
            Destruction.Add(this);
        }
    }

    /// <summary>True when this object or one above it is destroyed, also while its end waits for that of the frame.</summary>
    public bool IsEnding() => IsDestroyed || Transform.Parent?.Object.IsEnding() == true;

    /// <summary>Destroys the object and everything below it at once.</summary>
    public void DestroyNow()
    {
        IsDestroyed = true;
        Transform.Detach();
        RootOf?.Remove(this);
        ReleaseTree();
    }

    /// <inheritdoc/>
    public override string ToString() => Name;

    internal void Remove(Component component)
    {
        _components.Remove(component);
        component.Release();
    }

    /// <summary>Brings a built tree to life: active objects get their components' creation calls, parents first.</summary>
    internal void Enliven()
    {
        MarkLive();
        RefreshActive();
    }

    internal void RefreshActive()
    {
        var active = _isLive && _activeSelf && (Transform.Parent is not { } parent || parent.Object.IsActive);
        if (active == IsActive)
        {
            return;
        }

        IsActive = active;
        // Callbacks may add, remove and move whatever is walked here, or switch the object back.
        using var components = new Snapshot<Component>(_components);
        foreach (var component in components)
        {
            if (IsActive != active)
            {
                return;
            }

            Guarded.Run(component, static c => c.FollowObject());
        }

        using var children = new Snapshot<Transform>(Transform.Children);
        foreach (var child in children)
        {
            child.Object.RefreshActive();
        }
    }

    private void MarkLive()
    {
        _isLive = true;
        foreach (var child in Transform.Children)
        {
            child.Object.MarkLive();
        }
    }

    private void ReleaseTree()
    {
        IsDestroyed = true;
        IsActive = false;
        _isLive = false;
        foreach (var child in Transform.Children.Reverse().ToArray())
        {
            // A callback may have taken it out.
            if (child.Parent == Transform)
            {
                child.Object.ReleaseTree();
            }
        }

        foreach (var component in _components.ToArray())
        {
            Guarded.Run(component, static c => c.Release());
        }
    }
}
