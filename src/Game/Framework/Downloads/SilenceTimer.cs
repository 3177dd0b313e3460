namespace Quorvel.Game.Framework;

/// <summary>Acts when a transfer has shown no sign of progress for a while. Signs may come from any thread.</summary>
public sealed class SilenceTimer : IDisposable
{
    private Action? _expired;
    private int _limit;
    private Routine? _pending;
    private double _heardAt;

    /// <summary>Waits for this many milliseconds of silence; a limit below 1 waits for nothing.</summary>
    public void Set(int msec, Action? onExpired)
    {
        Runnable.Cancel(_pending);
        (_limit, _expired) = (msec, onExpired);
        Hear();
        _pending = msec < 1 ? null : Runnable.Delay(Check, msec);
    }

    /// <summary>Notes a sign of progress.</summary>
    public void Hear() => Volatile.Write(ref _heardAt, Clock.GameTime);

    public void Dispose() => Runnable.Cancel(_pending);

    private void Check()
    {
        var left = _limit - (int)((Clock.GameTime - Volatile.Read(ref _heardAt)) * 1000);
        if (left > 0)
        {
            _pending = Runnable.Delay(Check, left);
        }
        else
        {
            _expired?.Invoke();
        }
    }
}
