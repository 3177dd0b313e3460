namespace Quorvel.Engine;

/// <summary>
/// Work on other threads (files, requests, sockets, hashing). It registers here and hands its result to the main
/// thread, so that a test can wait for it without sleeping.
/// </summary>
public static class OutsideWork
{
    private static readonly Lock Gate = new();
    private static readonly ManualResetEventSlim Answered = new();
    private static Queue<Action> _results = new();
    private static Queue<Action> _delivering = new();
    private static int _pending;
    private static int _era;

    /// <summary>How many pieces of work have not answered yet.</summary>
    public static int Pending => Volatile.Read(ref _pending);

    /// <summary>Runs work on another thread and its continuation on the main thread.</summary>
    public static void Run<T>(Func<T> work, Action<T> then, Action<Exception>? failed = null) =>
        Run(() => Task.FromResult(work()), then, failed);

    /// <summary>Runs asynchronous work on another thread and its continuation on the main thread.</summary>
    public static void Run<T>(Func<Task<T>> work, Action<T> then, Action<Exception>? failed = null)
    {
        int era;
        lock (Gate)
        {
            _pending++;
            era = _era;
        }

        _ = Task.Run(async () =>
        {
            try
            {
                var result = await work().ConfigureAwait(false);
                Finish(era, () => then(result));
            }
            catch (Exception fault)
            {
                Finish(era, () => (failed ?? GameLog.Exception)(fault));
            }
        });
    }

    /// <summary>Runs work on another thread as an operation; without a result when it fails, which is logged.</summary>
    public static AsyncOperation<T> Start<T>(Func<T?> work)
    {
        var operation = new AsyncOperation<T>();
        Run(work, operation.Complete, fault =>
        {
            GameLog.Exception(fault);
            operation.Complete(default);
        });
        return operation;
    }

    /// <summary>Hands an action to the main thread; any thread may call it.</summary>
    public static void Post(Action action)
    {
        lock (Gate)
        {
            _results.Enqueue(action);
        }
    }

    /// <summary>Waits in real time until no more than so many pieces of work are pending; false when the limit is over.</summary>
    public static bool WaitForAnswers(int pending, TimeSpan limit)
    {
        var end = DateTime.UtcNow + limit;
        while (Pending > pending)
        {
            Answered.Reset();
            var left = end - DateTime.UtcNow;
            if (Pending > pending && (left <= TimeSpan.Zero || !Answered.Wait(left)))
            {
                return false;
            }
        }

        return true;
    }

    internal static void Deliver()
    {
        lock (Gate)
        {
            (_results, _delivering) = (_delivering, _results);
        }

        while (_delivering.TryDequeue(out var result))
        {
            Guarded.Run(result);
        }
    }

    /// <summary>Forgets all work; what still runs will answer to nobody.</summary>
    internal static void Reset()
    {
        lock (Gate)
        {
            _era++;
            _pending = 0;
            _results.Clear();
            _delivering.Clear();
        }
    }

    private static void Finish(int era, Action deliver)
    {
        lock (Gate)
        {
            if (era != _era)
            {
                return;
            }

            _results.Enqueue(deliver);
            _pending--;
        }

        Answered.Set();
    }
}
