namespace Quorvel.Game.Master;

/// <summary>A row that is open only at certain times.</summary>
public abstract class DatedRow
{
    private readonly ValidityWindow _window;

    private protected DatedRow(JSONObject row) => _window = new(row.Date("start"), row.Date("end"), row.Int("w"));

    public long start => _window.Start;

    public long end => _window.End;

    public int week => _window.Week;

    public virtual bool IsValid(long time) => _window.Contains(time);

    /// <summary>Seconds until the row closes; -1 when it is closed or has no end.</summary>
    public long GetRemainTime(long time) => end != 0 && IsValid(time) ? end - time : -1;

    /// <summary>Seconds until the row opens for the first time; -1 when that is over.</summary>
    [Vocabulary]
    public long GetRestartTime(long time) => time < start ? start - time : -1;
}
