/*
 * Turns a particle's size, angle and velocity into the two half axes from which its quad is built.
 * The constructor works out once per view what all particles share; Axes then runs for each
 * particle.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Finds the half axes of particles as a camera sees them.</summary>
internal readonly struct ParticleFrame
{
    private readonly ParticleRenderer _renderer;
    private readonly Vector3 _right;
    private readonly Vector3 _up;
    private readonly Vector3 _away;
    private readonly Vector2 _half;

    public ParticleFrame(ParticleRenderer renderer, in CameraView view, Sprite? sprite)
    {
        _renderer = renderer;
        var rotation = renderer.Facing == ParticleFacing.Object ? renderer.Transform.Rotation : view.Rotation;
        _right = Vector3.Transform(Vector3.UnitX, rotation);
        _up = Vector3.Transform(Vector3.UnitY, rotation);
        _away = Vector3.Transform(Vector3.UnitZ, view.Rotation);
        var size = sprite?.FullSize ?? Vector2.One;
        // The longer side becomes 0.5: a sprite of 200 by 100 gives (0.5, 0.25).
        _half = size / Math.Max(size.X, size.Y) / 2;
    }

    public (Vector3 Right, Vector3 Up) Axes(in ParticleState particle, in Matrix4x4 toWorld, float size)
    {
        if (_renderer.Facing != ParticleFacing.Motion)
        {
            var (sin, cos) = MathF.SinCos(particle.Angle * MathF.PI / 180);
            return (((_right * cos) + (_up * sin)) * (size * _half.X), ((_up * cos) - (_right * sin)) * (size * _half.Y));
        }

        var motion = Vector3.TransformNormal(particle.Velocity, toWorld);
        // Only motion across the view counts. Straight towards the camera nothing is left to
        // normalize, so _up stands in.
        var seen = motion - (_away * Vector3.Dot(motion, _away));
        var along = seen.LengthSquared() > 1e-12f ? Vector3.Normalize(seen) : _up;
        // Size 0.2, LengthScale 2, SpeedScale 0.1 and a seen speed of 3 give 0.4 + 0.3 = 0.7.
        var length = (size * _renderer.LengthScale) + (seen.Length() * _renderer.SpeedScale);
        return (Vector3.Cross(along, _away) * (size * _half.X), along * (length * _half.Y));
    }
}
