using System.Numerics;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine;

public partial class Transform
{
    private readonly List<Transform> _children = [];

    /// <summary>The parent, or null at the root of a scene.</summary>
    public Transform? Parent { get; private set; }

    /// <summary>The direct children in order; later ones are drawn on top in a UI.</summary>
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>The topmost ancestor, or this transform.</summary>
    public Transform Root
    {
        get
        {
            var node = this;
            while (node.Parent is { } parent)
            {
                node = parent;
            }

            return node;
        }
    }

    /// <summary>Place among the siblings.</summary>
    public int SiblingIndex
    {
        get => Parent is { } parent ? parent._children.IndexOf(this) : Object.RootOf?.IndexOf(Object) ?? 0;
        set
        {
            if (Parent is { } parent)
            {
                var index = Math.Clamp(value, 0, parent._children.Count - 1);
                if (parent._children[index] == this)
                {
                    return;
                }

                parent._children.Remove(this);
                parent._children.Insert(index, this);
                UiCanvases.NoteOrder(parent);
            }
            else
            {
                Object.RootOf?.Move(Object, value);
            }
        }
    }

    /// <summary>Moves the object under another parent, or to the root of its scene with null.</summary>
    public void SetParent(Transform? parent, bool keepWorldPlace)
    {
        if (parent == Parent)
        {
            return;
        }

        for (var node = parent; node is not null; node = node.Parent)
        {
            if (node == this)
            {
                throw new InvalidOperationException($"{Object.Name} cannot move below itself.");
            }
        }

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        var scene = Object.Scene;
        Detach();
        if (parent is null)
        {
            (scene ?? Scenes.Active)?.Add(Object);
        }
        else
        {
            Object.RootOf?.Remove(Object);
            Parent = parent;
            parent._children.Add(this);
            UiCanvases.NoteOrder(parent);
        }

        OnPlaced();
        if (keepWorldPlace)
        {
            var parentScale = parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Ratio(scale.X, parentScale.X), Ratio(scale.Y, parentScale.Y), Ratio(scale.Z, parentScale.Z));
            Rotation = rotation;
            Position = position;
        }

        MarkChanged();
        Object.RefreshActive();
        TellParentChanged();
    }

    /// <summary>The descendant at a path of child names joined by "/"; inactive ones are seen too.</summary>
    public Transform? FindPath(string path)
    {
        foreach (var child in _children)
        {
            if (path == child.Object.Name)
            {
                return child;
            }
        }

        var slash = path.IndexOf('/', StringComparison.Ordinal);
        if (slash < 0)
        {
            return null;
        }

        foreach (var child in _children)
        {
            if (path.AsSpan(0, slash).SequenceEqual(child.Object.Name) && child.FindPath(path[(slash + 1)..]) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>
    /// The first descendant of a name or path of names: at each object its children are tried before anything deeper,
    /// then child by child in order. Inactive ones are seen too.
    /// </summary>
    public SceneObject? FindBelow(string path)
    {
        if (FindPath(path) is { } found)
        {
            return found.Object;
        }

        foreach (var child in _children)
        {
            if (child.FindBelow(path) is { } deeper)
            {
                return deeper;
            }
        }

        return null;
    }

    /// <summary>True when this transform is the other one or lies below it.</summary>
    public bool IsWithin(Transform other)
    {
        for (var node = this; node is not null; node = node.Parent)
        {
            if (node == other)
            {
                return true;
            }
        }

        return false;
    }

    internal void Detach()
    {
        if (Parent is { } parent)
        {
            parent._children.Remove(this);
            Parent = null;
            UiCanvases.NoteOrder(parent);
        }
    }

    /// <summary>Adds a child while a tree is built, when nobody needs to hear of it.</summary>
    internal void AddBuilt(Transform child)
    {
        child.Parent = this;
        _children.Add(child);
        child.OnPlaced();
        child.MarkChanged();
    }

    /// <summary>Steps into the tree in place of another transform of the same object.</summary>
    internal void TakePlaceOf(Transform other)
    {
        Parent = other.Parent;
        if (Parent is { } parent)
        {
            parent._children[parent._children.IndexOf(other)] = this;
        }

        CopyPlace(other);
        foreach (var child in other._children)
        {
            AddBuilt(child);
        }

        UiCanvases.NoteOrder(this);
    }

    /// <summary>Called when the object got a parent or lost it, before its place is settled.</summary>
    protected virtual void OnPlaced()
    {
    }

    private static float Ratio(float value, float by) => by == 0 ? value : value / by;

    private void TellParentChanged()
    {
        foreach (var component in Object.Components.ToArray())
        {
            component.OnParentChanged();
        }

        foreach (var child in _children.ToArray())
        {
            child.TellParentChanged();
        }
    }
}
