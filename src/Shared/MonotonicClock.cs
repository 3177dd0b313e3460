namespace Quorvel.Shared;

/// <summary>
/// For whatever measures time rather than telling the date: begins with a machine's wall clock and goes on evenly, also while
/// the machine sleeps, whoever sets that clock.
/// </summary>
public sealed class MonotonicClock(TimeProvider machine) : TimeProvider
{
    private readonly DateTimeOffset _start = machine.GetUtcNow();
    private readonly long _started = machine.GetTimestamp();

    public override DateTimeOffset GetUtcNow() => _start + machine.GetElapsedTime(_started);
}
