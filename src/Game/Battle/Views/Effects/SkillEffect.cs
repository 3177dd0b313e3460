/*
 * Pairs a skill with a particle effect that is created only when the skill names one. Callers can
 * use it the same way in both cases: without a particle, Stop and SetScalingMode do nothing and
 * Play reports its end at once.
 */
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>A skill together with its lasting effect, if it has one.</summary>
[Vocabulary]
public sealed class SkillEffect : ObjectWrapper
{
    private readonly SkillData skill;
    private readonly Particle? particle;

    public SkillEffect(SkillData skill) : base(new SceneObject(nameof(SkillEffect)))
    {
        this.skill = skill;
        if (skill.GetEffectPath() is { } name)
        {
            particle = new(EffectRecycler.PathOf(name));
            particle.SetScalingMode(ParticleScaling.Hierarchy);
            AddChild(particle);
        }
    }

    public SkillData GetSkill() => skill;

    public override void Play(string stateName, OnAnimationComplete? callback = null)
    {
        if (particle is null)
        {
            // Called before Play returns, so a sequence that waits for the callback still goes on.
            callback?.Invoke(this);
            return;
        }

        particle.Play();
        // The particles are started first, then the named state, and the callback belongs to the
        // state.
        particle.Play(stateName, callback);
    }

    public override void Stop() => particle?.Stop();

    public void SetScalingMode(ParticleScaling mode) => particle?.SetScalingMode(mode);
}
