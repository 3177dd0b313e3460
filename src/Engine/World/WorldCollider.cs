using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>Base of the shapes that rays and pointers hit.</summary>
public abstract class WorldCollider : Behaviour
{
    /// <summary>The smallest box around the shape in the world.</summary>
    public abstract (Vector3 Min, Vector3 Max) Bounds { get; }
}
