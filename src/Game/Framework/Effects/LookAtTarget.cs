using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Keeps an object turned as, or towards, another one; the main camera without a target.</summary>
[Vocabulary]
public sealed class LookAtTarget : Behaviour
{
    public SceneObject? m_target;
    public Type lookType;

    /// <summary>Turns the object further after it has taken over the target's rotation, in degrees.</summary>
    public Vector3 adjustEuler = new(0, 180, 0);

    /// <summary>The first of each pair copies the target's rotation, the second one looks at its place.</summary>
    public enum Type
    {
        None,
        World,
        WorldViewport,
        Camera,
        CameraViewport,
        Screen,
        ScreenViewport,
        YAxial,
        YAxialViewport,
    }

    public void SetTarget(SceneObject? target) => m_target = target;

    protected override void OnStart() => m_target ??= WorldCamera.Main?.Object;

    protected override void OnLateFrame()
    {
        if (lookType != Type.None && m_target is { IsDestroyed: false } target)
        {
            UpdateRot(target.Transform);
        }
    }

    private void UpdateRot(Transform target)
    {
        var own = AboutZ(Transform.Euler.Z);
        var targets = target.Euler.Z;
        if (lookType is Type.WorldViewport or Type.CameraViewport or Type.ScreenViewport or Type.YAxialViewport)
        {
            Transform.LookAt(target.Position);
        }
        else
        {
            Transform.Rotation = target.Rotation * Rotations.FromEuler(adjustEuler);
        }

        Transform.Rotation *= lookType switch
        {
            Type.World or Type.YAxial => own * AboutZ(targets),
            Type.WorldViewport => own,
            Type.Camera => AboutZ(targets),
            Type.ScreenViewport => AboutZ(-targets),
            _ => Quaternion.Identity,
        };
        if (lookType is Type.YAxial or Type.YAxialViewport)
        {
            Transform.LocalEuler *= Vector3.UnitY;
        }
    }

    private static Quaternion AboutZ(float degrees) => Rotations.FromEuler(new(0, 0, degrees));
}
