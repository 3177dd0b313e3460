using System.Numerics;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>A die with six faces.</summary>
[Vocabulary]
public sealed class Dice : Model
{
    private const float Tolerance = 0.1f;

    // Opposite faces add up to seven.
    private static readonly Vector3[] Faces =
        [Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY];

    public Dice(SceneObject obj) : base(obj)
    {
        SetMaxAngularVelocity(30);
        EnableGravity(false);
    }

    /// <summary>The face that is up; 0 while the die stands on an edge.</summary>
    public int GetValue() => Array.FindIndex(Faces, face => Vector3.Transform(face, GetTransform().Rotation).Y > 1 - Tolerance) + 1;
}
