namespace Quorvel.Engine;

/// <summary>Game time and real time, from one source that tests can step.</summary>
public static class Clock
{
    private const float LongestFrame = 0.1f;

    /// <summary>Seconds of game time since the start.</summary>
    public static double GameTime { get; private set; }

    /// <summary>Seconds of real time since the start.</summary>
    public static double RealTime { get; private set; }

    /// <summary>Game time that this frame covers.</summary>
    public static float GameDelta { get; private set; }

    /// <summary>Real time by which this frame moves on what the game's own time does not hold up.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>Number of the current frame, from 1.</summary>
    public static int Frame { get; private set; }

    /// <summary>How fast game time runs against real time, 0 to 4.</summary>
    public static float Scale
    {
        get;
        set => field = Math.Clamp(value, 0, 4);
    } = 1;

    internal static void Advance(float realSeconds)
    {
        Frame++;
        RealTime += realSeconds;
        // After a frame that had to load much, or a window held still, nothing may jump to its end unseen.
        RealDelta = Math.Min(realSeconds, LongestFrame);
        GameDelta = RealDelta * Scale;
        GameTime += GameDelta;
    }

    internal static void Reset()
    {
        GameTime = 0;
        RealTime = 0;
        GameDelta = 0;
        RealDelta = 0;
        Frame = 0;
        Scale = 1;
    }
}
