using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Which way particles lie.</summary>
public enum ParticleFacing
{
    /// <summary>Towards the camera.</summary>
    Camera,

    /// <summary>Towards the camera, drawn out along their way.</summary>
    Motion,

    /// <summary>In the x-y plane of their object.</summary>
    Object,
}

/// <summary>Shows the particles of the system on the same object.</summary>
public sealed class ParticleRenderer : WorldRenderer
{
    private Sprite? _sprite;

    /// <summary>The picture of every particle; the material's texture wins.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set => ChangeCounter.Set(ref _sprite, value);
    }

    /// <summary>Which way particles lie.</summary>
    public ParticleFacing Facing { get; set; }

    /// <summary>How many times longer than wide a particle in motion is.</summary>
    public float LengthScale { get; set; } = 1;

    /// <summary>Length that each unit of speed adds to a particle in motion.</summary>
    public float SpeedScale { get; set; }

    /// <summary>No particle gets larger than this part of the view's height.</summary>
    public float MaxParticleSize { get; set; } = 10;

    internal override void Write(DrawPass pass, in CameraView view)
    {
        if (Get<ParticleSystem>() is not { Count: > 0 } system)
        {
            return;
        }

        var look = Command(_sprite?.Texture ?? Texture.White);
        var uv = Look?.Texture is null && _sprite is not null ? _sprite.Uv : new(0, 0, 1, 1);
        var (toWorld, scale) = system.Space();
        var tint = new Colour32(Colour);
        var most = MaxParticleSize * view.Area.Height / view.PixelsPerUnitAt(view.DepthOf(Transform.Position));
        var frame = new ParticleFrame(this, view, _sprite);
        var particles = system.Particles;
        var target = pass.Add(particles.Length * 6, look);
        for (var i = 0; i < particles.Length; i++)
        {
            ref readonly var particle = ref particles[i];
            var life = particle.Life > 0 ? particle.Age / particle.Life : 0;
            var size = Math.Min(particle.Size * scale * At(system.Sizes, life), most);
            var (right, up) = frame.Axes(particle, toWorld, size);
            var centre = Vector3.Transform(particle.Position, toWorld);
            var colour = particle.Colour * tint;
            colour = system.Colours.Length > 0 ? colour * new Colour32(At(system.Colours, life)) : colour;
            var corners = target.Slice(i * 6, 6);
            corners[0] = corners[5] = new(centre - right + up, new(uv.X, uv.Y), colour);
            corners[1] = new(centre + right + up, new(uv.Z, uv.Y), colour);
            corners[2] = corners[3] = new(centre + right - up, new(uv.Z, uv.W), colour);
            corners[4] = new(centre - right - up, new(uv.X, uv.W), colour);
        }
    }

    private static float At(float[] steps, float life)
    {
        if (steps.Length == 0)
        {
            return 1;
        }

        var (index, part) = Find(steps.Length, life);
        return float.Lerp(steps[index], steps[Math.Min(index + 1, steps.Length - 1)], part);
    }

    private static Colour At(Colour[] steps, float life)
    {
        var (index, part) = Find(steps.Length, life);
        return Colour.Mix(steps[index], steps[Math.Min(index + 1, steps.Length - 1)], part);
    }

    private static (int Index, float Part) Find(int steps, float life)
    {
        var place = Math.Clamp(life, 0, 1) * (steps - 1);
        return ((int)place, place - (int)place);
    }
}
