using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Lays the particles of the system on the same object along a curve that flows towards a place.</summary>
public sealed class ParticleParabola : Behaviour
{
    // Launched at 45 degrees, the curve rises by a good part of its length.
    private const float Rise = 0.1f / 0.16f;

    /// <summary>The end of the curve in the world.</summary>
    public Vector3 targetPosition = Vector3.UnitX;

    /// <summary>The launch angle in degrees.</summary>
    public float angle = 45;

    /// <summary>One more than the number of particles.</summary>
    public int resolution = 15;

    /// <summary>Turns the curve about its direction, in degrees.</summary>
    public float roll;

    private ParticleState[] point = [];

    protected override void OnLateFrame()
    {
        if (Get<ParticleSystem>() is not { IsPlaying: true, Duration: > 0 } system || resolution < 2)
        {
            return;
        }

        if (point.Length != resolution - 1)
        {
            point = new ParticleState[resolution - 1];
        }

        Transform.LookAt(targetPosition);
        Transform.Rotation *= Rotations.FromEuler(new(0, 0, roll));
        var distance = Vector3.Distance(Transform.Position, targetPosition);
        var height = MathF.Tan(angle * MathF.PI / 180) * Rise;
        for (var i = 0; i < point.Length; i++)
        {
            var part = ((system.Time / system.Duration) + i) / point.Length;
            var rise = (height / 4) - (height * (part - 0.5f) * (part - 0.5f));
            point[i] = new()
            {
                Position = new Vector3(0, rise, part) * distance,
                Size = system.Size.X,
                Colour = new Colour32(system.StartColour),
                Life = system.Duration,
            };
        }

        system.SetParticles(point);
    }
}
