using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>One particle. Places and speeds are the system's own, or the world's for systems that leave their particles behind.</summary>
public struct ParticleState
{
    /// <summary>Where it is.</summary>
    public Vector3 Position;

    /// <summary>Units a second.</summary>
    public Vector3 Velocity;

    /// <summary>Its longer side in units, before what its age does to it.</summary>
    public float Size;

    /// <summary>Turn in degrees.</summary>
    public float Angle;

    /// <summary>Degrees a second.</summary>
    public float Spin;

    /// <summary>Seconds since its birth.</summary>
    public float Age;

    /// <summary>Seconds that it lives; one that the game sets without any shows until the next frame.</summary>
    public float Life;

    /// <summary>Its colour, before what its age does to it.</summary>
    public Colour32 Colour;
}
