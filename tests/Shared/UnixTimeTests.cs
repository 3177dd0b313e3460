/*
 * Checks that dates in tables are read as Japan time, nine hours ahead of UTC, and that the system
 * clock's timestamps include sleep.
 */
using System.Globalization;

namespace Quorvel.SharedTests;

public sealed class UnixTimeTests
{
    [Fact]
    public void Table_dates_are_Japan_time()
    {
        var time = UnixTime.Parse("2017/01/01 00:00:00");

        Assert.Equal(new DateTime(2016, 12, 31, 15, 0, 0), UnixTime.FromUTCUnixTime(time));
        Assert.Equal(new DateTime(2017, 1, 1), UnixTime.FromUnixTime(time));
        Assert.Equal(time, UnixTime.FromDateTime(UnixTime.FromUTCUnixTime(time)));
    }

    [Fact]
    public void Timestamps_count_the_time_for_which_the_machine_slept()
    {
        // Linux also tells that time in a file.
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        var withSleep = double.Parse(File.ReadAllText("/proc/uptime").Split(' ')[0], CultureInfo.InvariantCulture);
        // The file is read first, so the clock can only be ahead; five seconds allow for a slow
        // machine.
        Assert.InRange(SystemClock.Instance.GetElapsedTime(0).TotalSeconds - withSleep, 0, 5);
    }
}
