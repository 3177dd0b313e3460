namespace Quorvel.Engine;

/// <summary>Runs routines: yield null for the next frame, a <see cref="WaitSeconds"/>, an operation or another routine.</summary>
public static class Routines
{
    private static readonly List<Routine> Running = [];

    /// <summary>Starts a routine, which takes its first step at once and dies with its owner.</summary>
    public static Routine Start(SceneObject? owner, IEnumerator<object?> steps)
    {
        var routine = new Routine(owner, steps);
        Running.Add(routine);
        Guarded.Run(routine, static r => r.Advance());
        return routine;
    }

    internal static void Step()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = Running[i];
            if (!routine.IsDone && routine.LastFrame != Clock.Frame
                && !Guarded.Run(routine, static r => r.Advance()))
            {
                routine.Stop();
            }
        }

        Running.RemoveAll(static routine => routine.IsDone);
    }

    internal static void Reset() => Running.Clear();
}
