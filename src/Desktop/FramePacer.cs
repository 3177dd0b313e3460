using System.Diagnostics;
using static SDL.SDL3;

namespace Quorvel.Desktop;

/// <summary>Keeps the distance between frames that the game asks for.</summary>
internal sealed class FramePacer
{
    private long _last = Stopwatch.GetTimestamp();
    private long _due = Stopwatch.GetTimestamp();

    /// <summary>Waits until a frame is due at this many frames a second, 0 for at once; answers the seconds since the last one.</summary>
    public float Next(int framesPerSecond)
    {
        var now = Stopwatch.GetTimestamp();
        if (framesPerSecond > 0)
        {
            // Lateness is caught up within a frame's length, never by a burst of frames.
            var length = Stopwatch.Frequency / framesPerSecond;
            _due = Math.Max(_due + length, now - length);
            if (_due > now)
            {
                SDL_DelayNS((ulong)((_due - now) * (1_000_000_000 / Stopwatch.Frequency)));
                now = Stopwatch.GetTimestamp();
            }
        }

        var seconds = (float)Stopwatch.GetElapsedTime(_last, now).TotalSeconds;
        _last = now;
        return seconds;
    }
}
