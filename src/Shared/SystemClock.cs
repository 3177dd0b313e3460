using System.Runtime.InteropServices;

namespace Quorvel.Shared;

/// <summary>
/// The machine's clocks. Timestamps go on while it sleeps, and nobody can set them: Windows counts them so by itself, the other
/// systems have a clock of their own for it.
/// </summary>
public class SystemClock : TimeProvider
{
    private const int BootTimeOfLinux = 7;
    private const int MonotonicOfMac = 6;

    public static readonly SystemClock Instance = new();

    private readonly int? _sleepless = FindSleepless();

    public override long TimestampFrequency => _sleepless is null ? base.TimestampFrequency : 1_000_000_000;

    public override long GetTimestamp() => _sleepless is { } clock ? Read(clock)!.Value : base.GetTimestamp();

    private static int? FindSleepless()
    {
        int? clock = OperatingSystem.IsLinux() ? BootTimeOfLinux : OperatingSystem.IsMacOS() ? MonotonicOfMac : null;
        try
        {
            return clock is { } number && Read(number) is not null ? clock : null;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    private static long? Read(int clock) =>
        clock_gettime(clock, out var time) == 0 ? (time.Seconds * 1_000_000_000L) + time.Nanoseconds : null;

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out ClockTime time);

    private readonly struct ClockTime
    {
        public readonly nint Seconds;
        public readonly nint Nanoseconds;
    }
}
