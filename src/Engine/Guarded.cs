namespace Quorvel.Engine;

/// <summary>Runs game code so that one fault is logged and the frame goes on.</summary>
internal static class Guarded
{
    /// <summary>When set, faults are thrown on instead of logged; tests want to see them.</summary>
    public static bool Rethrow { get; set; }

    public static void Run<T>(T target, Action<T> call)
    {
        try
        {
            call(target);
        }
        catch (Exception fault) when (!Rethrow)
        {
            GameLog.Exception(fault);
        }
    }

    public static void Run(Action call) => Run(call, static c => c());
}
