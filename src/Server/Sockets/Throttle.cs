using System.Diagnostics;

namespace Quorvel.Server.Sockets;

/// <summary>
/// Has a flood read more slowly; nothing is dropped, since an honest sender has already acted on it. This guards processors,
/// the other players' too, so it goes by real time.
/// </summary>
public sealed class Throttle
{
    private const double Burst = 500;
    private const double FramesPerSecond = 200;

    private readonly Lock _gate = new();
    private readonly Stopwatch _sinceLast = Stopwatch.StartNew();
    private double _allowance = Burst;

    /// <summary>Counts a frame, and ends when the next one may be read.</summary>
    public Task PassAsync(CancellationToken end)
    {
        lock (_gate)
        {
            _allowance = Math.Min(Burst, _allowance + (_sinceLast.Elapsed.TotalSeconds * FramesPerSecond)) - 1;
            _sinceLast.Restart();
            return _allowance >= 0 ? Task.CompletedTask : Task.Delay(TimeSpan.FromSeconds(-_allowance / FramesPerSecond), end);
        }
    }
}
