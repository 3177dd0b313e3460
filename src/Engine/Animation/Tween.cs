namespace Quorvel.Engine.Animation;

/// <summary>One running change of a value; set it up in the statement that starts it.</summary>
public sealed class Tween
{
    /// <summary>Frames rarely add up to a tween's exact length; so close to the end it is over.</summary>
    private const double Tolerance = 0.0005;

    private readonly TweenChange _change;
    private readonly float _seconds;
    private readonly int _startFrame = Clock.Frame;
    private Easing _easing;
    private int _runs = 1;
    private bool _pingPong;
    private bool _realTime;
    private bool _begun;
    private double _untilBegin;
    private double _elapsed;
    private Action<float>? _step;
    private Action? _done;

    internal Tween(int id, SceneObject? owner, float seconds, TweenChange change)
    {
        Id = id;
        Owner = owner;
        _seconds = seconds;
        _change = change;
    }

    /// <summary>Identifies the tween for <see cref="Tweens.Cancel(int, bool)"/>; never 0.</summary>
    public int Id { get; }

    internal SceneObject? Owner { get; }

    internal bool IsOver { get; private set; }

    /// <summary>Sets the curve; linear without it.</summary>
    public Tween Ease(Easing easing)
    {
        _easing = easing;
        return this;
    }

    /// <summary>Waits this many seconds first.</summary>
    public Tween Delay(float seconds)
    {
        _untilBegin = seconds;
        return this;
    }

    /// <summary>Runs this many times, -1 for ever; each second run goes backwards with ping-pong.</summary>
    public Tween Loop(int times, bool pingPong = false)
    {
        (_runs, _pingPong) = (times, pingPong);
        return this;
    }

    /// <summary>Follows real time whatever the game's clock does.</summary>
    public Tween InRealTime()
    {
        _realTime = true;
        return this;
    }

    /// <summary>Calls back after each step with the part of the change that is done, as the curve says.</summary>
    public Tween EachStep(Action<float>? step)
    {
        _step = step;
        return this;
    }

    /// <summary>Calls back once at the end.</summary>
    public Tween Then(Action? done)
    {
        _done = done;
        return this;
    }

    internal void Advance()
    {
        if (Owner is { IsDestroyed: true })
        {
            IsOver = true;
            return;
        }

        // The frame in which the tween was started lies before it.
        if (_startFrame != Clock.Frame)
        {
            _elapsed += _realTime ? Clock.RealDelta : Clock.GameDelta;
        }

        var time = _elapsed - _untilBegin;
        if (time < -Tolerance)
        {
            return;
        }

        if (!_begun)
        {
            _begun = true;
            _change.Begin();
        }

        var isEnd = _seconds <= 0 || (_runs >= 0 && time + Tolerance >= (double)_seconds * _runs);
        var part = _easing.At(isEnd ? EndOfLastRun : PartOfRun(Math.Max(time, 0) / _seconds));
        _change.Apply(part);
        _step?.Invoke(part);
        if (isEnd)
        {
            End(complete: true);
        }
    }

    internal void End(bool complete)
    {
        if (!IsOver)
        {
            IsOver = true;
            if (complete)
            {
                _done?.Invoke();
            }
        }
    }

    private float EndOfLastRun => _pingPong && _runs % 2 == 0 ? 0 : 1;

    private float PartOfRun(double runs)
    {
        var whole = Math.Floor(runs);
        var part = (float)(runs - whole);
        return _pingPong && whole % 2 == 1 ? 1 - part : part;
    }
}
