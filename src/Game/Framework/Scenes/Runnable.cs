using System.Collections.Concurrent;

namespace Quorvel.Game.Framework;

/// <summary>The way of all deferred work to the main thread: delays, waits, and actions from other threads.</summary>
public sealed class Runnable : Module
{
    // The queue belongs to the process: what was posted while the modules load anew still runs.
    private static readonly ConcurrentQueue<Action?> postRunnables = new();

    private static SceneObject? gameObject;

    private static SceneObject Instance =>
        gameObject ?? throw new InvalidOperationException("Nothing can be delayed before the modules have started.");

    /// <summary>
    /// Runs an action after some milliseconds of game time, never inside this call, and not at all when its owner has
    /// ended by then.
    /// </summary>
    public static Routine Delay(Action run, int msec, SceneObject? owner = null) =>
        Routines.Start(owner ?? Instance, DelaySteps(run, msec));

    /// <summary>Calls back once an operation of the engine has ended.</summary>
    public static Routine AsyncComplete(AsyncOperation operation, Action onComplete) =>
        Routines.Start(Instance, WaitSteps(operation, onComplete));

    /// <summary>Runs a routine and calls back at its end; a cancelled one never calls back.</summary>
    public static Routine Async(IEnumerator<object?> steps, Action onComplete) =>
        Routines.Start(Instance, StepsWithCallback(steps, onComplete));

    /// <summary>Stops what one of the other operations has started, so that it never calls back.</summary>
    public static void Cancel(Routine? routine) => routine?.Stop();

    /// <summary>Hands an action to the main thread; any thread may call it.</summary>
    public static void Post(Action? runnable) => postRunnables.Enqueue(runnable);

    public static new void Reset()
    {
        postRunnables.Clear();
        gameObject = null;
    }

    protected override void OnStart()
    {
        gameObject = Object;
        base.OnStart();
    }

    protected override void OnFrame()
    {
        while (postRunnables.TryDequeue(out var runnable))
        {
            runnable?.Invoke();
        }
    }

    private static IEnumerator<object?> DelaySteps(Action run, int msec)
    {
        yield return new WaitSeconds(msec * 0.001);
        run();
    }

    private static IEnumerator<object?> WaitSteps(AsyncOperation operation, Action onComplete)
    {
        yield return operation;
        onComplete();
    }

    private static IEnumerator<object?> StepsWithCallback(IEnumerator<object?> steps, Action onComplete)
    {
        while (steps.MoveNext())
        {
            yield return steps.Current;
        }

        onComplete();
    }
}
