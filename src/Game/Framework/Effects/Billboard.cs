using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Keeps an object turned towards a camera, the main one without a target.</summary>
public sealed class Billboard : Behaviour
{
    public WorldCamera? target;

    /// <summary>The local axes about which the object turns.</summary>
    public bool x = true, y = true, z = true;

    /// <summary>Faces the camera's place; else the object lies parallel to the screen.</summary>
    public bool lookAt;

    protected override void OnLateFrame()
    {
        if ((target ?? WorldCamera.Main) is not { } camera)
        {
            return;
        }

        if (lookAt)
        {
            Transform.LookAt(camera.Transform.Position);
            Transform.Rotation *= Rotations.FromEuler(new(0, 180, 0));
        }
        else
        {
            Transform.Rotation = camera.Transform.Rotation;
        }

        if (!(x && y && z))
        {
            Transform.LocalEuler *= new Vector3(x ? 1 : 0, y ? 1 : 0, z ? 1 : 0);
        }
    }
}
