namespace Quorvel.Game.Framework;

/// <summary>
/// Writes a file once nothing in it has changed for a while, or when the program ends. Other delays end with the services at a
/// return to the title; what was to be stored still is.
/// </summary>
internal sealed class DelayedWrite(Action write, int msec)
{
    private Routine? _pending;

    /// <summary>Notes a change: the time begins anew. In the program's last frame there is none left.</summary>
    public void Arm()
    {
        Cancel();
        if (App.IsQuitting)
        {
            WriteNow();
            return;
        }

        _pending = Routines.Start(null, Steps());
        App.Quitting += WriteNow;
    }

    public void Cancel()
    {
        _pending?.Stop();
        _pending = null;
        App.Quitting -= WriteNow;
    }

    /// <summary>Writes at once what waits to be written.</summary>
    public void Flush()
    {
        if (_pending is not null)
        {
            WriteNow();
        }
    }

    private IEnumerator<object?> Steps()
    {
        yield return new WaitSeconds(msec * 0.001);
        WriteNow();
    }

    private void WriteNow()
    {
        Cancel();
        SaveData.TryChange(write);
    }
}
