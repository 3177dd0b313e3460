using System.Globalization;

namespace Quorvel.Shared;

/// <summary>The wall clock in Unix time. Calendar readings are Japan time, in which all schedules are written.</summary>
public static class UnixTime
{
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    private static readonly TimeSpan JapanOffset = TimeSpan.FromHours(9);

    private static TimeProvider _clock = SystemClock.Instance;
    private static MonotonicClock _monotonic = new(_clock);

    /// <summary>The source of every clock reading of the game; tests put one here that they can step.</summary>
    public static TimeProvider TimeProvider
    {
        get => _clock;
        set
        {
            (_clock, _monotonic) = (value, new(value));
        }
    }

    /// <summary>Milliseconds to measure time with, see <see cref="MonotonicClock"/>.</summary>
    public static long MSec() => _monotonic.GetUtcNow().ToUnixTimeMilliseconds();

    public static long Now() => _clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>The same in microseconds.</summary>
    public static long USec() => (_monotonic.GetUtcNow().Ticks - UNIX_EPOCH.Ticks) / TimeSpan.TicksPerMicrosecond;

    /// <summary>The whole seconds since a reading of <see cref="MSec"/>.</summary>
    public static long SecondsSince(long msec) => (MSec() - msec) / 1000;

    public static long FromDateTime(DateTime dateTime) => (long)(dateTime.ToUniversalTime() - UNIX_EPOCH).TotalSeconds;

    public static DateTime FromUnixTime(long unixTime) => FromUTCUnixTime(unixTime) + JapanOffset;

    public static DateTime FromUTCUnixTime(long unixTime) => UNIX_EPOCH.AddSeconds(unixTime);

    /// <summary>Reads a date such as 2026/01/01 00:00:00 as Japan time.</summary>
    public static long Parse(string date) =>
        DateTimeOffset.Parse(date + " +09:00", CultureInfo.InvariantCulture).ToUnixTimeSeconds();

    public static void Reset() => TimeProvider = SystemClock.Instance;
}
