namespace Quorvel.Engine.Animation;

/// <summary>A named piece of animation.</summary>
public sealed record AnimationState(string Name, float Seconds)
{
    /// <summary>Starts over at the end.</summary>
    public bool Loop { get; init; }

    /// <summary>How fast the state runs, 1 as designed.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>The state that follows at the end; null to stay there.</summary>
    public string? Next { get; init; }

    /// <summary>What the state does.</summary>
    public IReadOnlyList<AnimationTrack> Tracks { get; init; } = [];
}
