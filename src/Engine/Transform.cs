using System.Numerics;

namespace Quorvel.Engine;

/// <summary>Place, turn and size of an object relative to its parent, and the tree itself.</summary>
public class Transform : Component
{
    private readonly List<Transform> _children = [];
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _euler;
    private bool _eulerKnown = true;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private bool _worldStale;
    private bool _hasChanged = true;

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

    /// <summary>Position relative to the parent.</summary>
    public virtual Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position != value)
            {
                _position = value;
                MarkChanged();
            }
        }
    }

    /// <summary>Turn relative to the parent.</summary>
    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            _eulerKnown = false;
            Turn(value);
        }
    }

    /// <summary>Turn relative to the parent in degrees, about z first, then x, then y.</summary>
    public Vector3 LocalEuler
    {
        get
        {
            if (!_eulerKnown)
            {
                _euler = Rotations.ToEuler(_rotation);
                _eulerKnown = true;
            }

            return _euler;
        }

        set
        {
            _euler = value;
            _eulerKnown = true;
            Turn(Rotations.FromEuler(value));
        }
    }

    /// <summary>Scale relative to the parent.</summary>
    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale != value)
            {
                _scale = value;
                MarkChanged();
            }
        }
    }

    /// <summary>Position in the world.</summary>
    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocalPoint(value);
    }

    /// <summary>Turn in the world.</summary>
    public Quaternion Rotation
    {
        get => Parent is null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>Turn in the world in degrees, about z first, then x, then y.</summary>
    public Vector3 Euler
    {
        get => Parent is null ? LocalEuler : Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.FromEuler(value);
    }

    /// <summary>The overall scale in the world, as far as three numbers can tell it.</summary>
    public Vector3 WorldScale => Parent is null ? _scale : Parent.WorldScale * _scale;

    /// <summary>The object's forward direction (+z) in the world.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Turns local points into world points (row vectors).</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (_worldStale)
            {
                _localToWorld = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation)
                    * Matrix4x4.CreateTranslation(LocalPosition);
                if (Parent is not null)
                {
                    _localToWorld *= Parent.LocalToWorld;
                }

                _worldStale = false;
            }

            return _localToWorld;
        }
    }

    /// <summary>Set whenever the place in the world may have changed; whoever watches it clears it.</summary>
    public bool HasChanged
    {
        get => _hasChanged;
        set
        {
            if (!value)
            {
                // A fresh matrix here and above lets the next change reach this object again.
                _ = LocalToWorld;
            }

            _hasChanged = value;
        }
    }

    /// <summary>Counts the changes of the place in the world, for those who must not touch <see cref="HasChanged"/>.</summary>
    internal int PlaceVersion { get; private set; }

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
                parent.OnChildrenChanged();
            }
            else
            {
                Object.RootOf?.Move(Object, value);
            }
        }
    }

    /// <summary>Moves the object under another parent, or to the root of the active scene with null.</summary>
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
            parent.OnChildrenChanged();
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

    /// <summary>Local point to world point.</summary>
    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>World point to local point; the origin when the object is scaled to nothing.</summary>
    public Vector3 ToLocalPoint(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns the object so that its front (+z) points at a place in the world.</summary>
    public void LookAt(Vector3 target, Vector3? up = null) =>
        Rotation = Rotations.Look(target - Position, up ?? Vector3.UnitY);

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
            parent.OnChildrenChanged();
        }
    }

    internal void AddBuilt(Transform child)
    {
        child.Parent = this;
        child._worldStale = true;
        _children.Add(child);
    }

    internal void NotePlaced()
    {
        OnPlaced();
        MarkChanged();
    }

    internal void TakePlaceOf(Transform other)
    {
        Parent = other.Parent;
        if (other.Parent is { } parent)
        {
            parent._children[parent._children.IndexOf(other)] = this;
        }

        _children.AddRange(other._children);
        foreach (var child in _children)
        {
            child.Parent = this;
        }

        CopyPlace(other);
    }

    internal virtual void CopyPlace(Transform other)
    {
        _position = other._position;
        _rotation = other._rotation;
        _euler = other._euler;
        _eulerKnown = other._eulerKnown;
        _scale = other._scale;
        MarkChanged();
    }

    /// <summary>Notes that the object may have to be drawn anew.</summary>
    internal void NoteLook()
    {
        PlaceVersion++;
        ChangeCounter.Note();
    }

    /// <summary>Notes that the place in the world changed, here and below.</summary>
    protected void MarkChanged()
    {
        // Below a stale, marked transform everything is stale and marked already.
        if (_worldStale && _hasChanged)
        {
            return;
        }

        _worldStale = true;
        _hasChanged = true;
        NoteLook();
        foreach (var child in _children)
        {
            child.MarkChanged();
        }
    }

    /// <summary>Called when the object got a parent or lost it, before its place is settled.</summary>
    protected virtual void OnPlaced()
    {
    }

    /// <summary>Called when a child came, went or moved among its siblings.</summary>
    protected virtual void OnChildrenChanged() => Ui.UiCanvases.NoteOrder(this);

    private static float Ratio(float value, float by) => by == 0 ? value : value / by;

    private void Turn(Quaternion rotation)
    {
        if (_rotation != rotation)
        {
            _rotation = rotation;
            MarkChanged();
        }
    }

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
