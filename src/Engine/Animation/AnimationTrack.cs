namespace Quorvel.Engine.Animation;

/// <summary>What a state does to one object over time.</summary>
public abstract class AnimationTrack
{
    /// <summary>The object: a name or a path of names below the player; empty for the player's own object.</summary>
    public string Target { get; init; } = "";

    /// <summary>When its last change is done, in seconds.</summary>
    public abstract float End { get; }

    /// <summary>Begins the track on an object; null when the object cannot carry it.</summary>
    internal abstract TrackRun? Begin(AnimationPlayer player, SceneObject target);
}

/// <summary>A track at work on one object.</summary>
internal abstract class TrackRun
{
    /// <summary>Goes from one moment of the state to another, in seconds; each round comes from -1.</summary>
    public abstract void Go(float from, float to);
}
