/*
 * Wraps an object and, through its constructor, each child in turn, adding a particle system and
 * renderer where they are missing. Scale and scaling mode are passed down this tree, while Play,
 * Stop and IsPlay address only this object's own system. The children are gathered once, so
 * objects added later are not reached.
 */
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>A tree of particle systems that plays and scales as one effect.</summary>
public class Particle : ObjectWrapper
{
    private readonly ParticleSystem particle;
    private readonly ParticleRenderer renderer;
    private readonly float initMaxParticleSize;
    private readonly float initLengthScale;

    public Particle(SceneObject obj) : base(obj)
    {
        particle = obj.GetOrAdd<ParticleSystem>();
        renderer = obj.GetOrAdd<ParticleRenderer>();
        (initMaxParticleSize, initLengthScale) = (renderer.MaxParticleSize, renderer.LengthScale);
        particle.PlayOnAwake = false;
        if (particle.Time <= 0)
        {
            // What has just been made waits for Play.
            particle.Stop();
        }

        Children = [.. obj.Transform.Children.Select(static child => new Particle(child.Object))];
        particle.Scaling = ParticleScaling.Local;
    }

    public Particle(string path) : this(CopyTemplate(path))
    {
    }

    private Particle[] Children { get; }

    public virtual void Play() => particle.Play();

    public override void Stop() => particle.Stop();

    public override bool IsPlay() => particle.IsPlaying;

    /// <summary>Says for the whole tree how scales act on it.</summary>
    public void SetScalingMode(ParticleScaling mode)
    {
        particle.Scaling = mode;
        foreach (var child in Children)
        {
            child.SetScalingMode(mode);
        }
    }

    /// <summary>Gives every object of the tree the same scale.</summary>
    public override void SetScale(float scale)
    {
        base.SetScale(scale);
        Fit(scale);
        foreach (var child in Children)
        {
            child.SetScale(scale);
        }
    }

    protected override void onUpdate()
    {
        // An ancestor's scale can change without a call to this wrapper, so this mode is checked
        // each frame.
        if (particle.Scaling == ParticleScaling.Hierarchy)
        {
            var scale = GetGlobalScale();
            // The axes are averaged: (1, 2, 3) counts as 2.
            Fit((scale.X + scale.Y + scale.Z) / 3);
        }
    }

    private void Fit(float scale)
    {
        // Starts from the initial values, so repeated calls do not add up: 0.5 at scale 2 gives
        // 0.25 each time. Zero or less keeps the initial size and avoids the division.
        renderer.MaxParticleSize = scale > 0 ? initMaxParticleSize / scale : initMaxParticleSize;
        renderer.LengthScale = initLengthScale * scale;
    }
}
