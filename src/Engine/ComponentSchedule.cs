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

    private static readonly ConcurrentDictionary<Type, Hooks> HooksOfType = new();
    private static readonly CallList Starting = new();
    private static readonly CallList Framed = new();
    private static readonly CallList LateFramed = new();

    public static void Add(Behaviour component)
    {
        var hooks = HooksOfType.GetOrAdd(component.GetType(), FindHooks);
        if (hooks.HasFlag(Hooks.Start) && !component.IsStarted)
        {
            Starting.Add(component);
        }

        if (hooks.HasFlag(Hooks.Frame))
        {
            Framed.Add(component);
        }

        if (hooks.HasFlag(Hooks.LateFrame))
        {
            LateFramed.Add(component);
        }
    }

    public static void Remove(Behaviour component)
    {
        var hooks = HooksOfType.GetOrAdd(component.GetType(), FindHooks);
        if (hooks.HasFlag(Hooks.Start) && !component.IsStarted)
        {
            Starting.Remove(component);
        }

        if (hooks.HasFlag(Hooks.Frame))
        {
            Framed.Remove(component);
        }

        if (hooks.HasFlag(Hooks.LateFrame))
        {
            LateFramed.Remove(component);
        }
    }

    /// <summary>Starts every new component, those that appear meanwhile included.</summary>
    public static void StartNew()
    {
        while (Starting.TakeFirst() is { } component)
        {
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

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic
            | System.Reflection.BindingFlags.Public, Type.EmptyTypes)!.DeclaringType != typeof(Behaviour);

    /// <summary>A list that may change while it is walked: what is added meanwhile waits for the next walk.</summary>
    private sealed class CallList
    {
        private readonly List<Behaviour?> _items = [];
        private int _gaps;

        public void Add(Behaviour component) => _items.Add(component);

        public void Remove(Behaviour component)
        {
            var index = _items.IndexOf(component);
            if (index >= 0)
            {
                _items[index] = null;
                _gaps++;
            }
        }

        public Behaviour? TakeFirst()
        {
            for (var i = 0; i < _items.Count; i++)
            {
                if (_items[i] is { } component)
                {
                    _items[i] = null;
                    _gaps++;
                    return component;
                }
            }

            Clear();
            return null;
        }

        public void Run(Action<Behaviour> call)
        {
            var count = _items.Count;
            for (var i = 0; i < count; i++)
            {
                if (_items[i] is { } component)
                {
                    Guarded.Run(component, call);
                }
            }

            if (_gaps > 0)
            {
                _items.RemoveAll(static item => item is null);
                _gaps = 0;
            }
        }

        public void Clear()
        {
            _items.Clear();
            _gaps = 0;
        }
    }
}
