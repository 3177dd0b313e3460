namespace Quorvel.Engine;

/// <summary>Runs game code so that one fault is logged and the frame goes on.</summary>
internal static class Guarded
{
    /// <summary>When set, faults are thrown on instead of logged; tests want to see them.</summary>
    public static bool Rethrow { get; set; }

    /// <summary>Runs a call; false when it failed.</summary>
    public static bool Run<T>(T target, Action<T> call) => Run(target, call, static (t, c) => c(t));

    /// <summary>Runs a call with something to hand over; false when it failed.</summary>
    public static bool Run<T, TArgument>(T target, TArgument argument, Action<T, TArgument> call)
    {
        try
        {
            call(target, argument);
            return true;
        }
        catch (Exception fault) when (!Rethrow)
        {
            GameLog.Exception(fault);
            return false;
        }
    }

    public static bool Run(Action call) => Run(call, static c => c());

    public static void Reset() => Rethrow = false;
}
