/*
 * Keeps three call lists, for starting, frames and late frames, and puts a component only into
 * those whose hooks its type overrides. Behaviour calls Add when a component begins to run and
 * Remove when it stops. StartNew has to come before Frame if OnStart is to precede the first
 * OnFrame, because Frame does not look at IsStarted.
 */
using System.Collections.Concurrent;

namespace Quorvel.Engine;

/// <summary>Knows which running components want which calls of a frame, in the order in which they began to run.</summary>
internal static class ComponentSchedule
{
    [Flags]
    private enum Hooks
    {
        None = 0,
        Start = 1,
        Frame = 2,
        LateFrame = 4,
    }

    /// <summary>
    /// Reflection is slow, so its answer is kept for each concrete type.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Hooks> HooksOfType = new();
    private static readonly CallList<Behaviour> Starting = new();
    private static readonly CallList<Behaviour> Framed = new();
    private static readonly CallList<Behaviour> LateFramed = new();

    /// <summary>
    /// A component that is switched off and on again joins at the end, behind those that kept
    /// running.
    /// </summary>
    public static void Add(Behaviour component) => Change(component, static (list, item) => list.Add(item));

    public static void Remove(Behaviour component) => Change(component, static (list, item) => list.Remove(item));

    /// <summary>Starts every new component, those that appear meanwhile included.</summary>
    public static void StartNew()
    {
        while (Starting.TakeFirst() is { } component)
        {
            // Set before the call, so that a component that switches itself off and on in OnStart,
            // or fails there, is not queued to start again.
            component.IsStarted = true;
            Guarded.Run(component, static c => c.OnStart());
        }
    }

    public static void Frame() => Framed.Run(static c => c.OnFrame());

    public static void LateFrame() => LateFramed.Run(static c => c.OnLateFrame());

    public static void Reset()
    {
        Starting.Clear();
        Framed.Clear();
        LateFramed.Clear();
    }

    private static void Change(Behaviour component, Action<CallList<Behaviour>, Behaviour> change)
    {
        var hooks = HooksOfType.GetOrAdd(component.GetType(), FindHooks);
        // A component that stops before its start leaves the queue unstarted, and is queued again
        // when it next runs.
        if ((hooks & Hooks.Start) != 0 && !component.IsStarted)
        {
            change(Starting, component);
        }

        if ((hooks & Hooks.Frame) != 0)
        {
            change(Framed, component);
        }

        if ((hooks & Hooks.LateFrame) != 0)
        {
            change(LateFramed, component);
        }
    }

    private static Hooks FindHooks(Type type)
    {
        var hooks = Hooks.None;
        if (Overrides(type, nameof(Behaviour.OnStart)))
        {
            hooks |= Hooks.Start;
        }

        if (Overrides(type, nameof(Behaviour.OnFrame)))
        {
            hooks |= Hooks.Frame;
        }

        if (Overrides(type, nameof(Behaviour.OnLateFrame)))
        {
            hooks |= Hooks.LateFrame;
        }

        return hooks;
    }

    /// <summary>
    /// The lookup finds the most derived version of the method, so an override in a class between
    /// Behaviour and the type counts too. Only when nobody overrides it is Behaviour the declaring
    /// type.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic
            | System.Reflection.BindingFlags.Public, Type.EmptyTypes)!.DeclaringType != typeof(Behaviour);
}
