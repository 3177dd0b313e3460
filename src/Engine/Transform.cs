using System.Numerics;

namespace Quorvel.Engine;

/// <summary>Place, turn and size of an object relative to its parent, and its place in the tree.</summary>
public partial class Transform : Component
{
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _euler;
    private bool _eulerKnown = true;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private bool _worldStale;
    private bool _hasChanged = true;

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

    /// <summary>Local point to world point.</summary>
    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>World point to local point; the origin when the object is scaled to nothing.</summary>
    public Vector3 ToLocalPoint(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns the object so that its front (+z) points at a place in the world.</summary>
    public void LookAt(Vector3 target) => Rotation = Rotations.Look(target - Position, Vector3.UnitY);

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

    private void Turn(Quaternion rotation)
    {
        if (_rotation != rotation)
        {
            _rotation = rotation;
            MarkChanged();
        }
    }
}
