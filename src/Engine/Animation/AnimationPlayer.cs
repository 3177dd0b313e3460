namespace Quorvel.Engine.Animation;

/// <summary>Plays the states of a controller on its object and what lies below.</summary>
public sealed class AnimationPlayer : Behaviour
{
    [NotCopied] private readonly List<RestValue> _rests = [];
    [NotCopied] private PlayedState?[] _layers = [null];

    /// <summary>The states; a player without a controller finishes every state on the next frame.</summary>
    public AnimationController? Controller { get; set; }

    /// <summary>The state that plays as soon as the object lives.</summary>
    public string? FirstState { get; set; }

    /// <summary>How fast states run, 1 as designed.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Told of the events that running states name.</summary>
    public Action<string>? Happened { get; set; }

    /// <summary>The current state's name on the first layer; null before the first state.</summary>
    public string? State => _layers[0]?.Name;

    /// <summary>How far the first layer's state is: 1 at its end, more when it loops. Unknown states end on the next frame.</summary>
    public float NormalizedTime => _layers[0]?.NormalizedTime ?? 0;

    /// <summary>True while a layer has something to do.</summary>
    [field: NotCopied]
    internal bool IsBusy { get; set; }

    /// <summary>True while <see cref="AnimationPlayers"/> holds the player.</summary>
    [field: NotCopied]
    internal bool IsListed { get; set; }

    /// <summary>Starts a state from a point between 0 and 1 on the first layer that has it.</summary>
    public void Play(string state, float from = 0)
    {
        var found = Controller?.Find(state);
        var layer = found?.Layer ?? 0;
        if (found is null)
        {
            AnimationPlayers.NoteMissing(this, state);
        }

        if (layer >= _layers.Length)
        {
            Array.Resize(ref _layers, layer + 1);
        }

        _layers[layer] = new(this, state, found?.State, from);
        AnimationPlayers.Add(this);
    }

    internal void Advance()
    {
        IsBusy = false;
        for (var i = 0; i < _layers.Length && Enabled && !IsDestroyed; i++)
        {
            if (_layers[i] is not { } played)
            {
                continue;
            }

            var goesOn = played.Advance();
            if (_layers[i] == played && !goesOn && played.State is { Loop: false, Next: { } next })
            {
                Play(next);
            }

            // An event of the state or its end may have started another one.
            IsBusy |= goesOn || _layers[i] != played;
        }
    }

    internal RestValue RestOf(SceneObject target, AnimatedValue value)
    {
        var rest = _rests.Find(known => known.Target == target && known.Value == value);
        if (rest is null)
        {
            _rests.Add(rest = new(target, value));
        }

        return rest;
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (FirstState is not null && State is null)
        {
            Play(FirstState);
        }
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => AnimationPlayers.Add(this);
}
