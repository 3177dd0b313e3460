using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

/// <summary>A model of the opening whose parts have states of their own, which play together.</summary>
public abstract class BoosterModel(string path) : ObjectWrapper(path)
{
    private readonly List<ObjectWrapper> animator = [];

    /// <summary>Plays a state on every part that has it. Nothing calls back.</summary>
    public override void Play(string stateName, OnAnimationComplete? callback = null)
    {
        foreach (var part in animator.Where(part => part.obj.Get<AnimationPlayer>()?.Controller?.Find(stateName) is not null))
        {
            part.Play(stateName);
        }
    }

    public void Play(OnAnimationComplete? callback = null) => Play("On", callback);

    public override void Stop() => animator.ForEach(static part => part.Stop());

    /// <summary>Plays a state of the model's own object.</summary>
    protected void PlayOwn(string stateName, OnAnimationComplete? callback) => base.Play(stateName, callback);

    protected void StopOwn() => base.Stop();

    /// <summary>Takes note of the parts that there are now; whatever is hung on the model later plays by itself.</summary>
    protected void CollectParts() => animator.AddRange(obj.FindAllBelow<AnimationPlayer>()
        .Where(player => player.Object != obj && player.Object.Name != "Main Camera")
        .Select(static player => player.Object.Get<ObjectWrapperComponent>()?.GetObject() ?? new ObjectWrapper(player.Object)).ToList());
}
