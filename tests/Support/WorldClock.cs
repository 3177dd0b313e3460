using Microsoft.Extensions.Time.Testing;

namespace Quorvel.Support;

/// <summary>The clocks of a machine in a test. They stand until the test moves them, and its wall clock can be set.</summary>
public sealed class WorldClock(DateTimeOffset start) : FakeTimeProvider(start)
{
    private TimeSpan _shift;

    /// <inheritdoc/>
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + _shift;

    /// <inheritdoc/>
    public override long GetTimestamp() => base.GetUtcNow().Ticks;

    /// <summary>Sets the wall clock alone: no time passes.</summary>
    public void Set(DateTimeOffset now) => _shift += now - GetUtcNow();
}
