namespace Quorvel.Game.Framework;

/// <summary>Acts when a transfer has shown no sign of progress for a while. Signs may come from any thread.</summary>
public sealed class SilenceTimer : IDisposable
{
    private Action? expired;
    private int limit;
    private Routine? pending;
    private double heardAt;

    /// <summary>Waits for this many milliseconds of silence; a limit below 1 waits for nothing.</summary>
    public void Set(int msec, Action? onExpired)
    {
        Runnable.Cancel(pending);
        (limit, expired) = (msec, onExpired);
        Hear();
        pending = msec < 1 ? null : Runnable.Delay(Check, msec);
    }

    /// <summary>Notes a sign of progress.</summary>
    public void Hear() => Volatile.Write(ref heardAt, Clock.GameTime);

    public void Dispose() => Runnable.Cancel(pending);

    private void Check()
    {
        var left = limit - (int)((Clock.GameTime - Volatile.Read(ref heardAt)) * 1000);
        if (left > 0)
        {
            pending = Runnable.Delay(Check, left);
        }
        else
        {
            expired?.Invoke();
        }
    }
}
