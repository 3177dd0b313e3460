using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Animation;

/// <summary>Switches an object on and off at moments of a state.</summary>
public sealed class ActiveTrack(params IReadOnlyList<(float Seconds, bool Value)> keys) : AnimationTrack
{
    /// <inheritdoc/>
    public override float End => keys[^1].Seconds;

    internal override TrackRun Begin(AnimationPlayer player, SceneObject target) =>
        new StepRun<bool>(keys, target.SetActive);
}

/// <summary>Changes the sprite of an image at moments of a state.</summary>
public sealed class SpriteTrack(params IReadOnlyList<(float Seconds, Sprite? Value)> keys) : AnimationTrack
{
    /// <inheritdoc/>
    public override float End => keys[^1].Seconds;

    internal override TrackRun? Begin(AnimationPlayer player, SceneObject target) =>
        target.Get<ImageGraphic>() is { } image ? new StepRun<Sprite?>(keys, sprite => image.Sprite = sprite) : null;
}

/// <summary>Tells <see cref="AnimationPlayer.Happened"/> of moments of a state.</summary>
public sealed class EventTrack(params IReadOnlyList<(float Seconds, string Value)> keys) : AnimationTrack
{
    /// <inheritdoc/>
    public override float End => keys[^1].Seconds;

    internal override TrackRun Begin(AnimationPlayer player, SceneObject target) =>
        new StepRun<string>(keys, name => player.Happened?.Invoke(name));
}

/// <summary>Takes each key when its moment comes.</summary>
internal sealed class StepRun<T>(IReadOnlyList<(float Seconds, T Value)> keys, Action<T> take) : TrackRun
{
    public override void Go(float from, float to)
    {
        for (var i = 0; i < keys.Count; i++)
        {
            if (keys[i].Seconds > from && keys[i].Seconds <= to)
            {
                take(keys[i].Value);
            }
        }
    }
}
