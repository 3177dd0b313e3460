namespace Quorvel.Server.Tests;

/// <summary>Stands still until a test moves it.</summary>
public sealed class SteppedClock : TimeProvider
{
    // A Monday, 10:00 in Japan.
    private DateTimeOffset _now = new(2026, 6, 1, 1, 0, 0, TimeSpan.Zero);

    public long Now => _now.ToUnixTimeSeconds();

    public override DateTimeOffset GetUtcNow() => _now;

    public void Advance(TimeSpan time) => _now += time;
}
