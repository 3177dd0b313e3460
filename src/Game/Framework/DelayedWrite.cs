using Quorvel.Engine;

namespace Quorvel.Game.Framework;

/// <summary>
/// Writes something once it has not changed for a while. Other delays end with the services at a return to the title; what
/// was to be stored still is.
/// </summary>
internal sealed class DelayedWrite(Action write, int msec)
{
    private Routine? _pending;

    /// <summary>Notes a change: the time begins anew.</summary>
    public void Arm()
    {
        Cancel();
        _pending = Routines.Start(null, Steps());
    }

    public void Cancel() => _pending?.Stop();

    private IEnumerator<object?> Steps()
    {
        yield return new WaitSeconds(msec * 0.001);
        write();
    }
}
