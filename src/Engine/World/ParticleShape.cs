using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>Where particles come from and which way they fly.</summary>
public enum ParticleShape
{
    /// <summary>From a flat ellipse upward (+y), spreading.</summary>
    Cone,

    /// <summary>From inside a ball, outward.</summary>
    Ball,

    /// <summary>From the rim of an ellipse in the object's x-y plane, outward.</summary>
    Ring,

    /// <summary>From inside a box, upward (+y).</summary>
    Box,
}

/// <summary>Draws places and directions for new particles.</summary>
internal static class ParticleShapes
{
    public static (Vector3 Place, Vector3 Direction) Draw(this ParticleShape shape, Vector3 size, float spread)
    {
        var half = size / 2;
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        switch (shape)
        {
            case ParticleShape.Ball:
                var direction = Vector3.Normalize(new Vector3(Signed(), Signed(), Signed()) + new Vector3(1e-6f));
                return (direction * half * MathF.Cbrt(Random.Shared.NextSingle()), direction);
            case ParticleShape.Ring:
                return (new Vector3(cos, sin, 0) * half, new(cos, sin, 0));
            case ParticleShape.Box:
                return (new Vector3(Signed(), Signed(), Signed()) * half, Vector3.UnitY);
            default:
                // Farther from the middle, particles lean farther outward.
                var outward = MathF.Sqrt(Random.Shared.NextSingle());
                var (lean, upward) = MathF.SinCos(outward * spread * MathF.PI / 180);
                return (new Vector3(cos * outward, 0, sin * outward) * half, new(cos * lean, upward, sin * lean));
        }
    }

    private static float Signed() => (Random.Shared.NextSingle() * 2) - 1;
}
