using System.Diagnostics;

namespace Quorvel.Bench;

internal static class Measure
{
    private const int Rounds = 15;

    /// <summary>Seconds that one run takes: the best of several rounds, so that a busy machine hardly matters.</summary>
    public static double Seconds(int runs, Action run)
    {
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < runs; i++)
            {
                run();
            }

            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds / runs);
        }

        return best;
    }

    /// <summary>Seconds that one run of each takes, in turns, so that a busy machine slows both alike: the median.</summary>
    public static (double One, double Other) Rivals(Action one, Action other, int rounds = 200)
    {
        var (ones, others) = (new List<double>(), new List<double>());
        for (var round = 0; round < rounds; round++)
        {
            ones.Add(Time(one));
            others.Add(Time(other));
        }

        return (Median(ones), Median(others));
    }

    /// <summary>Seconds that a single run takes.</summary>
    public static double Time(Action run)
    {
        var start = Stopwatch.GetTimestamp();
        run();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    public static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);

    /// <summary>The time that 99 of 100 stay within.</summary>
    public static double Slow(List<double> times) => times.Order().ElementAt(times.Count * 99 / 100);

    /// <summary>The anonymous resident memory of the process, in MB; where the system does not tell it, all that is resident.</summary>
    public static long OwnMemory() => OperatingSystem.IsLinux()
        ? long.Parse(File.ReadLines("/proc/self/status").First(static line => line.StartsWith("RssAnon:", StringComparison.Ordinal))[8..^2]) >> 10
        : Environment.WorkingSet >> 20;

    /// <summary>Bytes that one run allocates.</summary>
    public static long Bytes(Action run)
    {
        run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        run();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
