namespace Quorvel.Engine.Animation;

/// <summary>Plays the states of a controller on its object and what lies below.</summary>
public sealed class AnimationPlayer : Behaviour
{
    /// <summary>The states; a player without a controller finishes every state on the next frame.</summary>
    public AnimationController? Controller { get; set; }

    /// <summary>How fast states run, 1 as designed.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The current state's name on the first layer; null before the first state.</summary>
    public string? State { get; private set; }

    /// <summary>How far the first layer's state is: 1 at its end, more when it loops. Unknown states end on the next frame.</summary>
    public float NormalizedTime { get; private set; }

    /// <summary>Starts a state from a point between 0 and 1 on the first layer that has it.</summary>
    public void Play(string state, float from = 0) => throw new NotImplementedException();
}
