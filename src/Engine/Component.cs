namespace Quorvel.Engine;

/// <summary>A part that gives a <see cref="SceneObject"/> data or behaviour.</summary>
public abstract class Component
{
    private SceneObject? _object;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object => _object ?? throw new InvalidOperationException($"{GetType().Name} is on no object.");

    /// <summary>The transform of the object.</summary>
    public Transform Transform => Object.Transform;

    /// <summary>True once the component or its object has been destroyed.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The nearest component of kind T on this object or an ancestor.</summary>
    public T? FindInParents<T>() where T : class => Object.FindInParents<T>();

    /// <summary>The component of kind T on the same object.</summary>
    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Removes this component from its object at once.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
        {
            Object.Remove(this);
        }
    }

    internal bool IsAwake { get; private set; }

    internal void Attach(SceneObject owner) => _object = owner;

    /// <summary>Does what the state of the object calls for; the first time that it is active, the component is created.</summary>
    internal void FollowObject()
    {
        if (!IsAwake && !IsDestroyed && Object.IsActive)
        {
            IsAwake = true;
            OnCreated();
        }

        ActiveChanged();
    }

    internal virtual void ActiveChanged()
    {
    }

    /// <summary>Runs on a copy that has taken over its source's fields.</summary>
    internal virtual void NoteCopied()
    {
    }

    internal void Release()
    {
        if (IsDestroyed)
        {
            return;
        }

        IsDestroyed = true;
        try
        {
            ActiveChanged();
        }
        finally
        {
            if (IsAwake)
            {
                OnDestroyed();
            }
        }
    }

    /// <summary>Runs once, when the component first lives on an active object.</summary>
    protected virtual void OnCreated()
    {
    }

    /// <summary>Runs once, when the component is destroyed; only if <see cref="OnCreated"/> has run.</summary>
    protected virtual void OnDestroyed()
    {
    }

    /// <summary>Runs when the object or an ancestor got another parent.</summary>
    protected internal virtual void OnParentChanged()
    {
    }
}
