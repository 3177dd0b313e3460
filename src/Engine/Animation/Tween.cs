namespace Quorvel.Engine.Animation;

/// <summary>One running change of a value; set it up in the statement that starts it.</summary>
public sealed class Tween
{
    /// <summary>Identifies the tween for <see cref="Tweens.Cancel(int, bool)"/>; never 0.</summary>
    public int Id { get; internal init; }

    /// <summary>Sets the curve; linear without it.</summary>
    public Tween Ease(Easing easing) => throw new NotImplementedException(easing.ToString());

    /// <summary>Waits this many seconds first.</summary>
    public Tween Delay(float seconds) => throw new NotImplementedException(seconds.ToString());

    /// <summary>Runs this many times, -1 for ever; each second run goes backwards with ping-pong.</summary>
    public Tween Loop(int times, bool pingPong = false) => throw new NotImplementedException($"{times} {pingPong}");

    /// <summary>Follows real time whatever the game's clock does.</summary>
    public Tween InRealTime() => throw new NotImplementedException();

    /// <summary>Calls back once at the end.</summary>
    public Tween Then(Action? done) => throw new NotImplementedException(done?.ToString());
}
