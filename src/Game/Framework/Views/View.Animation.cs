using Quorvel.Engine.Animation;

namespace Quorvel.Game.Framework;

public partial class View
{
    private StateAnimation? _animation;

    private AnimationPlayer? Animator => content.Get<AnimationPlayer>();

    /// <summary>Plays a named state and calls back once it has ended; an object without animation never calls back.</summary>
    public void Play(string stateName, OnAnimationComplete? callback = null)
    {
        if (Animator is { } animator)
        {
            _animation ??= new();
            _animation.Play(animator, stateName, IsPlay, callback is null ? null : () => callback(this));
        }
    }

    /// <summary>Ends the animation where it stands; nothing calls back.</summary>
    public void Stop()
    {
        if (Animator is { } animator)
        {
            _animation ??= new();
            _animation.Stop(animator);
        }
    }

    [Vocabulary]
    public virtual bool IsPlay() => IsPlay(null);

    public virtual bool IsPlay(string? stateName) =>
        Animator is { } animator && (_animation ??= new()).IsPlay(animator, stateName);

    public void SetAnimationSpeed(float speed)
    {
        if (Animator is { } animator)
        {
            animator.Speed = speed;
        }
    }
}
