using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>
/// Lets its object fall, fly and spin, and stops it at other colliders, which count as upright boxes. Enough for dice and
/// coins, not for a pile of them.
/// </summary>
public sealed partial class RigidBody : Behaviour
{
    private const float StillSpeed = 0.05f;
    private const float SecondsToSleep = 0.5f;

    private static readonly Vector3 Gravity = new(0, -9.81f, 0);

    [NotCopied] private Vector3 _force;
    [NotCopied] private Vector3 _torque;
    [NotCopied] private float _still;

    /// <summary>How hard it is to move.</summary>
    public float Mass { get; set; } = 1;

    /// <summary>Falls.</summary>
    public bool UseGravity { get; set; } = true;

    /// <summary>The part of the speed that is lost in a second.</summary>
    public float Drag { get; set; }

    /// <summary>The part of the spin that is lost in a second.</summary>
    public float AngularDrag { get; set; } = 0.05f;

    /// <summary>The fastest spin, in radians a second.</summary>
    public float MaxAngularVelocity { get; set; } = 7;

    /// <summary>The part of the speed that is left after hitting something.</summary>
    public float Bounce { get; set; } = 0.3f;

    /// <summary>Speed in units a second.</summary>
    [field: NotCopied]
    public Vector3 Velocity { get; set; }

    /// <summary>Spin about each axis in radians a second.</summary>
    [field: NotCopied]
    public Vector3 AngularVelocity { get; set; }

    /// <summary>True once it has been at rest for a moment; a force wakes it.</summary>
    public bool IsAsleep => _still >= SecondsToSleep;

    /// <summary>Pushes during the next frame.</summary>
    public void AddForce(Vector3 force) => (_force, _still) = (_force + force, 0);

    /// <summary>Turns during the next frame.</summary>
    public void AddTorque(Vector3 torque) => (_torque, _still) = (_torque + torque, 0);

    internal void Step(float seconds)
    {
        if (IsAsleep || seconds <= 0)
        {
            return;
        }

        Velocity = (Velocity + (((_force / Mass) + (UseGravity ? Gravity : Vector3.Zero)) * seconds)) * Math.Max(0, 1 - (Drag * seconds));
        AngularVelocity = (AngularVelocity + (_torque / Mass * seconds)) * Math.Max(0, 1 - (AngularDrag * seconds));
        var spin = AngularVelocity.Length();
        if (spin > MaxAngularVelocity)
        {
            (AngularVelocity, spin) = (AngularVelocity * MaxAngularVelocity / spin, MaxAngularVelocity);
        }

        (_force, _torque) = (Vector3.Zero, Vector3.Zero);
        var before = Transform.Position;
        Transform.Position = before + (Velocity * seconds);
        if (spin > 0)
        {
            Transform.Rotation = Quaternion.CreateFromAxisAngle(AngularVelocity / spin, spin * seconds) * Transform.Rotation;
        }

        Touch(seconds);
        var moved = (Transform.Position - before).Length() / seconds;
        _still = moved < StillSpeed && AngularVelocity.Length() < StillSpeed ? _still + seconds : 0;
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => RigidBodies.Add(this);

    /// <inheritdoc/>
    protected override void OnDisabled() => RigidBodies.Remove(this);
}
