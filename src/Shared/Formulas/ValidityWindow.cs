namespace Quorvel.Shared;

/// <summary>
/// When a row of a table is open: from its start up to its end, which is already outside, on one weekday of Japan time
/// (0 Sunday to 6 Saturday) or on all. A start or end of 0 is open on that side.
/// </summary>
public readonly record struct ValidityWindow(long Start, long End, int Week)
{
    public const int EveryDay = -1;

    public bool Contains(long time) =>
        (Start == 0 || Start <= time)
        && (End == 0 || time < End)
        && (Week == EveryDay || Week == (int)UnixTime.FromUnixTime(time).DayOfWeek);
}
