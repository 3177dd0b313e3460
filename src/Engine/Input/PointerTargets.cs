namespace Quorvel.Engine.Input;

/// <summary>Finds the objects that want an event and delivers it to their running components.</summary>
internal static class PointerTargets
{
    /// <summary>The nearest object, from here upward, with a running component of that kind.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var node = from?.Transform; node is not null; node = node.Parent)
        {
            var components = node.Object.Components;
            for (var i = 1; i < components.Count; i++)
            {
                if (components[i] is T && components[i] is Behaviour { IsRunning: true })
                {
                    return node.Object;
                }
            }
        }

        return null;
    }

    /// <summary>Tells every running component of that kind on an object.</summary>
    public static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (target is null)
        {
            return;
        }

        var components = target.Components;
        for (var i = 1; i < components.Count;)
        {
            var component = components[i];
            if (component is T handler && component is Behaviour { IsRunning: true })
            {
                Guarded.Run(handler, pointer, call);
            }

            // A handler may remove its component; then the next one has taken its place.
            if (i < components.Count && components[i] == component)
            {
                i++;
            }
        }
    }
}
