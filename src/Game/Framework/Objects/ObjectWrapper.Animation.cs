using Quorvel.Engine.Animation;

namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    private readonly StateAnimation _animation = new();

    public delegate void OnAnimationComplete(ObjectWrapper obj);

    private AnimationPlayer? Animator => obj.Get<AnimationPlayer>();

    /// <summary>Plays a named state and calls back once it has ended; an object without animation calls back at once.</summary>
    public virtual void Play(string stateName, OnAnimationComplete? callback = null)
    {
        if (Animator is { } animator)
        {
            _animation.Play(animator, stateName, IsPlay, callback is null ? null : () => callback(this));
        }
        else
        {
            callback?.Invoke(this);
        }
    }

    /// <summary>Ends the animation where it stands; nothing calls back.</summary>
    public virtual void Stop()
    {
        if (Animator is { } animator)
        {
            _animation.Stop(animator);
        }
    }

    public virtual bool IsPlay() => IsPlay(null);

    public virtual bool IsPlay(string? stateName) => Animator is { } animator && _animation.IsPlay(animator, stateName);

    public void SetAnimationSpeed(float speed)
    {
        if (Animator is { } animator)
        {
            animator.Speed = speed;
        }
    }
}
