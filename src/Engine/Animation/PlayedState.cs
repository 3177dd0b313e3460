namespace Quorvel.Engine.Animation;

/// <summary>A state on its way on one layer of a player.</summary>
internal sealed class PlayedState(AnimationPlayer player, string name, AnimationState? state, float from)
{
    /// <summary>Frames rarely add up to a state's exact length; so close to the end it is over.</summary>
    private const double Tolerance = 0.0005;

    private readonly int _startFrame = Clock.Frame;
    private readonly double _seconds = state?.Seconds ?? 0;
    private double _elapsed = from * (state?.Seconds ?? 0);
    private float _shown = -1;
    private TrackRun[]? _runs;

    public string Name { get; } = name;

    public AnimationState? State { get; } = state;

    public float NormalizedTime { get; private set; } = from;

    private bool Loops => State is { Loop: true, Seconds: > 0 };

    /// <summary>Moves the state on; false once it has come to rest.</summary>
    public bool Advance()
    {
        if (NormalizedTime >= 1 && !Loops)
        {
            return false;
        }

        if (_startFrame == Clock.Frame)
        {
            // The frame in which the state was started lies before it.
            Show(_elapsed);
            return true;
        }

        if (!player.Object.IsActive)
        {
            FinishUnseen();
            return false;
        }

        var before = _elapsed;
        _elapsed += Clock.GameDelta * player.Speed * (State?.Speed ?? 1);
        if (Loops)
        {
            GoRound(before);
            return true;
        }

        var isEnd = _elapsed + Tolerance >= _seconds;
        NormalizedTime = isEnd ? 1 : (float)(_elapsed / _seconds);
        Show(isEnd ? _seconds : _elapsed);
        return !isEnd;
    }

    private void GoRound(double before)
    {
        if (Math.Floor(_elapsed / _seconds) > Math.Floor(before / _seconds))
        {
            Show(_seconds);
            _shown = -1;
        }

        Show(_elapsed % _seconds);
        NormalizedTime = (float)(_elapsed / _seconds);
    }

    /// <summary>Callers wait for the end, and an object that is not seen has nothing to show on the way there.</summary>
    private void FinishUnseen()
    {
        NormalizedTime = 1;

        // A loop goes on when the object appears.
        if (!Loops)
        {
            Show(_seconds);
        }
    }

    private void Show(double seconds)
    {
        var (before, now) = (_shown, (float)seconds);
        _shown = now;
        foreach (var run in _runs ??= Begin())
        {
            run.Go(before, now);
        }
    }

    private TrackRun[] Begin()
    {
        var runs = new List<TrackRun>();
        foreach (var track in State?.Tracks ?? [])
        {
            var target = track.Target.Length == 0 ? player.Object : player.Transform.FindBelow(track.Target);
            if (target is not null && track.Begin(player, target) is { } run)
            {
                runs.Add(run);
            }
            else
            {
                AnimationPlayers.Warn($"{Name} of {player.Object} has nothing to animate at \"{track.Target}\".");
            }
        }

        return [.. runs];
    }
}
