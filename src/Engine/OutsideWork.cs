using System.Collections.Concurrent;

namespace Quorvel.Engine;

/// <summary>
/// Work on other threads (files, requests, sockets, hashing). It registers here and hands its result to the main
/// thread, so that a test can wait for it without sleeping.
/// </summary>
public static class OutsideWork
{
    private static readonly ConcurrentQueue<Action> Results = new();
    private static readonly ManualResetEventSlim Arrived = new();
    private static int _pending;

    /// <summary>How many pieces of work have not answered yet.</summary>
    public static int Pending => Volatile.Read(ref _pending);

    /// <summary>Runs work on another thread and its continuation on the main thread.</summary>
    public static void Run<T>(Func<T> work, Action<T> then, Action<Exception>? failed = null) =>
        Run(() => Task.FromResult(work()), then, failed);

    /// <summary>Runs asynchronous work on another thread and its continuation on the main thread.</summary>
    public static void Run<T>(Func<Task<T>> work, Action<T> then, Action<Exception>? failed = null)
    {
        Interlocked.Increment(ref _pending);
        _ = Task.Run(async () =>
        {
            try
            {
                var result = await work().ConfigureAwait(false);
                Finish(() => then(result));
            }
            catch (Exception fault)
            {
                Finish(() => (failed ?? GameLog.Exception)(fault));
            }
        });
    }

    /// <summary>Hands an action to the main thread; any thread may call it.</summary>
    public static void Post(Action action)
    {
        Results.Enqueue(action);
        Arrived.Set();
    }

    /// <summary>Waits in real time until some work has answered; true when there is something to deliver.</summary>
    public static bool WaitForAnswer(TimeSpan limit) => !Results.IsEmpty || (Pending > 0 && Arrived.Wait(limit));

    internal static void Deliver()
    {
        Arrived.Reset();
        for (var count = Results.Count; count > 0 && Results.TryDequeue(out var result); count--)
        {
            Guarded.Run(result);
        }
    }

    internal static void Reset()
    {
        Results.Clear();
        Arrived.Reset();
        Volatile.Write(ref _pending, 0);
    }

    private static void Finish(Action deliver) => Post(() =>
    {
        Interlocked.Decrement(ref _pending);
        deliver();
    });
}
