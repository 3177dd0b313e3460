namespace Quorvel.Engine;

/// <summary>A sequence of steps that the frame loop takes one by one.</summary>
public sealed class Routine
{
    private readonly IEnumerator<object?> _steps;
    private double _dueTime;

    internal Routine(SceneObject? owner, IEnumerator<object?> steps)
    {
        Owner = owner;
        _steps = steps;
    }

    /// <summary>True once the routine has ended or was stopped.</summary>
    public bool IsDone { get; private set; }

    internal SceneObject? Owner { get; }

    internal int LastFrame { get; set; }

    /// <summary>Ends the routine where it stands; nothing that follows runs.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Takes steps until one has to wait.</summary>
    internal void Advance()
    {
        LastFrame = Clock.Frame;
        if (Owner is { IsDestroyed: true })
        {
            Stop();
        }

        if (IsDone || !IsDue())
        {
            return;
        }

        if (!_steps.MoveNext())
        {
            Stop();
        }
        else if (_steps.Current is WaitSeconds wait)
        {
            _dueTime = Clock.GameTime + wait.Seconds;
        }
    }

    private bool IsDue() => _steps.Current switch
    {
        WaitSeconds => Clock.GameTime >= _dueTime,
        AsyncOperation operation => operation.IsDone,
        Routine other => other.IsDone,
        _ => true,
    };
}

/// <summary>Yielded by a routine that goes on after some seconds of game time.</summary>
public sealed record WaitSeconds(double Seconds);
